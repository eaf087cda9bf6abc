import { personalCoaches } from './coaches';
import { dailyQuestions } from './dailyQuestions';
import type { Feature } from './feature';
import { greetings } from './greetings';
import { feedbackThreads } from './feedbackThreads';
import { participation } from './participation';
import { peerQueued, peerRequests } from './peerRequests';
import { history } from './history';
import { languageModel } from './languageModel';
import { companyPeople } from './people';
import { pictures } from './pictures';
import { powerSkillQueued, powerSkills } from './powerSkills';
import { prizeWheel, wheelQueued } from './prizeWheel';
import { profileLatest, profileQueued, profileSingle } from './profileRequests';
import { recognition } from './recognition';
import { requests } from './requests';
import { rewardApprovals } from './rewardApprovals';
import { runningTrack } from './runningTrack';
import { signInByCode } from './signIn';
import { singleSignOn } from './singleSignOn';
import { skillPlans } from './skillPlans';
import { translation } from './translation';

export const features: Feature[] = [
  pictures,
  companyPeople,
  greetings,
  history,
  signInByCode,
  singleSignOn,
  requests({
    queued: { ...profileQueued, ...powerSkillQueued, ...peerQueued, ...wheelQueued },
    latest: profileLatest,
    single: profileSingle,
  }),
  dailyQuestions,
  participation,
  powerSkills,
  prizeWheel,
  recognition,
  rewardApprovals,
  feedbackThreads,
  peerRequests,
  skillPlans,
  personalCoaches,
  languageModel,
  translation,
  runningTrack,
];
