import type { Stage } from '#/shared/running/records';
import { type NumberedStage, stagesAt } from '#/shared/running/stages';

/** White words can still be read on these. */
const locked = { light_color: '#757575', dark_color: '#4A4A4A' };

/** The stages that the list shows, counted from 1. Those to come are grey. */
export const listedStages = (stages: readonly { id: string; data: Stage }[], metres: number): NumberedStage[] =>
  stagesAt(stages, metres)
    .filter(({ status }) => status === 'Y')
    .map((stage, index) => ({ ...stage, no: index + 1, ...(stage.lock && locked) }));
