import type { Outboxes } from '#/shared/records/leftOver';

/** Whatever may have been left over when the app was closed, and who knows how to bring it. */
export const outboxes: Outboxes = {
  answer: () => import('#/shared/questions/closeQuestion').then(({ answers }) => answers),
  judgement: () => import('#/battlemode/judgements').then(({ judgements }) => judgements),
  tray: () => import('#/home/tray/endings').then(({ endings }) => endings),
};
