import type { Stage } from '#/shared/running/records';
import { type NumberedStage, stagesAt } from '#/shared/running/stages';

/** Greys on which white text is readable. */
const locked = { light_color: '#757575', dark_color: '#4A4A4A' };

/** Returns the stages for the list, numbered from 1. Locked ones are grey. */
export const listedStages = (stages: readonly { id: string; data: Stage }[], metres: number): NumberedStage[] =>
  stagesAt(stages, metres)
    .filter(({ status }) => status === 'Y')
    .map((stage, index) => ({ ...stage, no: index + 1, ...(stage.lock && locked) }));
