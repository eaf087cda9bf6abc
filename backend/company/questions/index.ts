import type { Feature } from '../feature';
import { personalCoaches } from './coaches';
import { dailyQuestions } from './dailyQuestions';
import { earlierAnswers } from './earlierAnswers';
import { feedbackThreads } from './feedbackThreads';
import { mornings } from './mornings';
import { participation } from './participation';
import { peerRequests } from './peerRequests';
import { powerSkills } from './powerSkills';
import { recognition } from './recognition';

export const questions: Feature[] = [
  participation,
  powerSkills,
  earlierAnswers,
  dailyQuestions,
  mornings,
  recognition,
  feedbackThreads,
  peerRequests,
  personalCoaches,
];
