import { userTime } from '#/shared/time';
import { shiftDay } from '../calendar';
import { beginPlan } from '../checkin/skillPlans';
import { companies } from '../companies';
import type { Cloud, Feature, Fields } from '../feature';
import { notePeerFeedback } from '../news';
import { keepReview, reviewThread } from '../powerups/reviews';
import { dayOf, fullName, timezoneOf, userOf } from '../records';
import { detectLanguage } from '../services/detectLanguage';
import { type Conversation, conversations, type Line } from './conversations';
import { notePraise } from './praise';

const HOUR = 3_600_000;

interface People {
  from: Fields;
  to: Fields;
}

const skillsOf = (skills: readonly (readonly [string, string, number, string])[]) =>
  skills.map(([name, name_th, signs, detail]) => ({
    key: name,
    name,
    name_th,
    detail,
    selected: Array.from({ length: signs }, (_, sign) => sign),
  }));

const reviewOf = ({ goal, culture, notes, focus }: Conversation & { kind: 'review' }): Fields => ({
  goal: goal[0],
  goal_value: goal[1],
  culture: culture[0],
  culture_value: culture[1],
  notes_value: notes,
  focus_value: focus,
});

/** What each kind tells beside its replies. */
function opening(cloud: Cloud, id: string, talk: Conversation, { from, to }: People): Fields {
  const names = { from_name: from.firstname, to_name: to.firstname };
  switch (talk.kind) {
    case 'peerfeedback': {
      const { rating, detail, excels, improves } = talk;
      const suggest = companies.demo?.suggest[rating];
      const skills = { excels: skillsOf(excels), improves: skillsOf(improves) };
      return { peerfeedback: 'Y', newversion: true, ...names, suggest, suggest_detail: detail, ...skills };
    }
    case 'quickfeedback': {
      const excels = talk.excels.map(([name, name_th]) => ({ key: name, name, name_th }));
      const { great, improve, rating } = talk;
      return { peerfeedback: 'Y', ...names, suggest: companies.demo?.suggest[rating], great, improve, excels };
    }
    case 'checkin': {
      const [questions_name_en, questions_name] = talk.asked;
      return { checkinfeedback: 'Y', questions_name, questions_name_en };
    }
    case 'welcome': {
      const [val_introduce, val_welcome_msg, val_welcome_help] = talk.paragraphs;
      const team_name = cloud.get(`team/${from.team}/name`);
      return { newemployeefeedback: 'Y', team_name, val_introduce, val_welcome_msg, val_welcome_help };
    }
    case 'session':
      return {
        sessionfeedback: 'Y',
        title: talk.title,
        coin: (talk.lines ?? []).reduce((sum, { coin = 0 }) => sum + coin, 0),
      };
    case 'review':
      return reviewThread(cloud, id, from, to, reviewOf(talk));
  }
}

/** Who else takes part keeps a document too, and sees the thread once it was answered. */
function write(cloud: Cloud, talk: Conversation, place: number): void {
  const [from, to] = [userOf(cloud, talk.from), userOf(cloud, talk.to)];
  if (!from || !to) return;
  const id = `earlier-${place + 1}`;
  const began =
    Date.parse(`${shiftDay(dayOf(cloud, from), -talk.daysAgo)}T${talk.time}Z`) - timezoneOf(cloud, from) * HOUR;
  const at = (person: Fields, after = 0) => userTime(timezoneOf(cloud, person), new Date(began + after * HOUR));
  const entry = ({ by, after, text: [message], coin }: Line) => {
    const person = userOf(cloud, by) ?? {};
    const { firstname, lastname } = person;
    const lang = detectLanguage(message);
    return { user: by, firstname, lastname, date: at(person, after), message, lang, ...(coin && { coin }) };
  };
  const lines = talk.lines ?? [];
  const first = talk.kind === 'checkin' ? [entry({ by: talk.from, after: 0, text: talk.answer })] : [];
  const answered = talk.kind !== 'session' && lines.length > 0;
  const thread = {
    id,
    user_create: from.email,
    email: from.email,
    email_to: to.email,
    email_name: fullName(from),
    createdate: at(from),
    updatedate: at(from, lines.at(-1)?.after),
    replied: answered,
    answers: [...first, ...lines.map(entry)],
    ...opening(cloud, id, talk, { from, to }),
  };
  cloud.put(`messages/${id}-${to.email}`, { ...thread, user: to.email, type: 'Y' });
  if (talk.kind === 'session') return;
  cloud.put(`messages/${id}-${from.email}`, { ...thread, user: from.email, type: answered ? 'Y' : 'N' });

  // Reviews quote what colleagues gave, and the inbox names them; everything was paid long ago.
  const { email, email_to, createdate } = thread;
  const given = { company: from.company, email, email_to, createdate, date: createdate.slice(0, 10), paid: 0 };
  if (talk.kind === 'peerfeedback' || talk.kind === 'quickfeedback') {
    const feedback: Fields = { ...given, ...opening(cloud, id, talk, { from, to }) };
    cloud.put(`peerfeedback/${id}`, feedback);
    notePraise(cloud, feedback);
    notePeerFeedback(cloud, from, to, feedback.suggest, new Date(began));
  }
  if (talk.kind === 'checkin')
    cloud.put(`userscheckin/${id}`, { email_initiator: email_to, email_recipient: email, createdate, paid: 0 });
  if (talk.kind !== 'review') return;
  keepReview(cloud, id, from, to, { ...reviewOf(talk), createdate });
  if (talk.learned !== undefined) beginPlan(cloud, to, { id, skill: talk.focus, read: talk.learned, review_id: id });
}

/** What people wrote to each other before today. */
export const earlierConversations: Feature = {
  name: 'earlierConversations',
  seed(cloud) {
    conversations.forEach((talk, place) => write(cloud, talk, place));
  },
};
