import { questionPages } from '#/shared/questionPages';
import { userDay } from '#/shared/time';
import type { Answers, Cloud, Feature, Fields } from '../feature';
import { onClosed } from './closed';
import { childrenOf, emailKey, fullName, numberOf, userOf, userPath } from '../records';

/** A colleague with two requests in a month is fully booked. */
const MOST = 2;

const trayOf = (user: Fields): Fields[] => Object.values(user.usersfeedback ?? {});

function ask(cloud: Cloud, asker: Fields, reviewer: Fields): void {
  const tray = trayOf(reviewer);
  const booked = `users_company/${reviewer.company}/${emailKey(reviewer.email)}/feedback`;
  const requests = cloud.get<number>(booked);
  if (requests === null || requests >= MOST || tray.some(({ email }) => email === asker.email)) return;
  const request = {
    email: asker.email,
    name: fullName(asker),
    firstname: asker.firstname,
    image: asker.profilepic_small,
    version: asker.version,
    language: asker.language,
  };
  cloud.set(`${userPath(reviewer.email)}/usersfeedback`, [...tray, request]);
  cloud.set(booked, numberOf(requests) + 1);
}

/** Answered or dismissed, a request leaves the tray. */
const queued: Answers = {
  usersfeedback: ({ peeruser }, user) => ({ usersfeedback: trayOf(user).filter(({ email }) => email !== peeruser) }),
};

/** Everybody can be asked again in a new month. */
function startMonth(cloud: Cloud): void {
  for (const [company, { timezone }] of childrenOf(cloud, 'company')) {
    const month = userDay(timezone, cloud.now()).slice(0, 7);
    if (cloud.get<string>(`months/${company}`) === month) continue;
    cloud.set(`months/${company}`, month);
    const people = childrenOf(cloud, `users_company/${company}`);
    const asked = people.filter(([, { feedback }]) => feedback > 0).map(([key]) => [`${key}/feedback`, 0]);
    cloud.update(`users_company/${company}`, Object.fromEntries(asked));
  }
}

export const peerRequests: Feature = {
  name: 'peerRequests',
  queued,
  reactions(on) {
    onClosed(on, ({ cloud, question, user: asker }) => {
      if (Number(question.pages) !== questionPages.peers || !Array.isArray(question.answer)) return;
      for (const { email } of question.answer.slice(0, MOST)) {
        const reviewer = userOf(cloud, email);
        if (reviewer && reviewer.company === asker.company && reviewer.email !== asker.email)
          ask(cloud, asker, reviewer);
      }
    });
    on.onMinute(startMonth);
  },
};
