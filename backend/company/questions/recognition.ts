import { questionPages } from '../../../src/shared/questionPages';
import type { Cloud, Feature, Fields } from '../feature';
import { onClosed } from './closed';
import { fullName, numberOf, pay, userOf, userPath, timeOf } from '../records';

interface Thanks {
  giver: Fields;
  receiver: Fields;
  currency: 'coin' | 'gem';
  point: number;
  reason: string;
}

/** Balance first: the receiver's app lowers it by the card's points until the award is collected. */
export function recognise(cloud: Cloud, { giver, receiver, currency, point, reason }: Thanks): void {
  const date = timeOf(cloud, giver);
  pay(cloud, receiver.email, currency, point);
  if (currency === 'gem') cloud.set(`${userPath(receiver.email)}/got_gem_lastdate`, date);
  cloud.insert('here_point', {
    type: currency,
    point,
    reason,
    company: giver.company,
    date,
    actpage: 'show',
    status: 'N',
    sender_email: giver.email,
    send_anony_name: fullName(giver),
    send_to_email: receiver.email,
    send_to_name: fullName(receiver),
  });
  const count = `${userPath(giver.email)}/recog_count`;
  cloud.set(count, numberOf(cloud.get(count)) + 1);
}

export const recognition: Feature = {
  name: 'recognition',
  reactions(on) {
    onClosed(on, ({ cloud, question, user: giver }) => {
      const point = numberOf(question.points);
      const colleague = (email: unknown) => {
        const found = userOf(cloud, email);
        return found && found.company === giver.company && found.email !== giver.email ? found : null;
      };
      if (point <= 0) return;

      const page = Number(question.pages);
      const thanked = page === questionPages.coins ? colleague(question.send_to_email) : null;
      if (thanked)
        recognise(cloud, { giver, receiver: thanked, currency: 'coin', point, reason: question.reason ?? '' });

      const reports: unknown[] = page === questionPages.gems && Array.isArray(question.emails) ? question.emails : [];
      for (const [index, email] of reports.entries()) {
        const receiver = reports.indexOf(email) === index ? colleague(email) : null;
        if (!receiver || receiver.boss !== giver.email) continue;
        recognise(cloud, { giver, receiver, currency: 'gem', point, reason: question.reason?.[index] ?? '' });
      }
    });
  },
};
