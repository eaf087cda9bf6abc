import type { Stored } from '#/shared/records/omitUndefined';

/** Thanks from a colleague, which bring contributors, a translation, and the administrators' report. */
export const isRecognition = ({ statusrow, type2 }: Stored): boolean => statusrow === 'sendcoin' || type2 === 'coin';
