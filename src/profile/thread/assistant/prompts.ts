import { type Entry, questionOf, type Thread } from '../thread';

const joined = (...lines: string[]) => lines.join('\n');
const onOneLine = (text: string) => text.replaceAll(/[\r\n]+/g, '');

/**
 * Returns the thread's messages, one per line. The author of the first one is the employee, everyone else the manager.
 */
function conversation({ answers }: Thread, employee: string): string {
  const speaker = ({ user }: Entry) => (user === answers[0]?.user ? employee : 'Manager');
  return answers.map((entry) => `${speaker(entry)}:${onOneLine(entry.message)}`).join('\n');
}

const voice = `The following is a conversation between an employee and their manager. Use the messages of the thread to gather context, such as the preferred communication style, priorities and sentiment. Design the individual's reply so that it captures the nuances (choice of words, nicknames, how one person addresses the other) and matches their unique voice.`;

const nextOne = (language: string) =>
  `Generate a reply that is no more than 2-3 sentences in ${language}. Produce the text without prefacing the role.`;

const coach = `You are a leadership coach who helps a manager to engage and support a direct report. Write one feedback reply to the conversation, in a natural and friendly tone without needless pleasantries. Give expert guidance, reinforcement or feedback. Propose a meeting only for a critical conversation that should be face to face: the manager is very busy. Offer non-generic, technical guidance or resources. Use the past conversations to gather context and to match the manager's voice and the way the manager addresses this person.`;

/** Earlier answers of the same employee, so that the reply can refer to them. */
const pastOnes = (earlier: readonly Thread[], employee: string) =>
  earlier
    .filter(({ answers }) => answers[0]?.message)
    .map((thread) =>
      joined('', `Manager: "${questionOf(thread, 'en')}"`, `${employee}: "${thread.answers[0]?.message}"`),
    )
    .join('\n');

interface Asked {
  thread: Thread;
  /** E-mail address of the user who will send the reply. */
  email: string;
  question: string;
  /** English name of the reply's language. */
  language: string;
  earlier: readonly Thread[];
}

/** Returns a prompt for the next message of a thread, written for the user with this `email`. */
export function replyPrompt({ thread, email, question, language, earlier }: Asked): string {
  const first = thread.answers[0];
  const employee = thread.send_anonymous ? 'Anonymous' : 'Employee';
  if (first?.user === email) {
    return joined(
      voice,
      `Manager: ${question}`,
      conversation(thread, employee),
      `${employee}:[reply to generate in ${language}]`,
      '',
      nextOne(language),
    );
  }
  if (thread.answers.length > 1) {
    return joined(
      voice,
      `Manager:${question}`,
      conversation(thread, employee),
      `Manager: [reply to generate in ${language}]`,
      '',
      nextOne(language),
    );
  }
  const name = thread.send_anonymous ? 'Anonymous' : (first?.firstname ?? 'Employee');
  return joined(
    coach,
    '<Past Conversations>',
    pastOnes(earlier, name),
    '</Past Conversations>',
    '<Current Conversation>',
    'Create one reply for this latest conversation:',
    `Manager:${question}`,
    conversation(thread, name),
    'Manager:  [Generate a reply]',
    '</Current Conversation>',
    'Avoid suggesting additional meetings unless absolutely necessary. Give actionable feedback or resources that need no extra face time.',
    `Structure the single reply as a JSON array of one object: [{"context": "one short sentence fragment that gives context from recent conversations, in ${language}", "manager_reply": "a concise reply of 2-3 sentences in the tone, style and language of past conversations, in ${language}"}]`,
  );
}

const factors = `Evaluate the manager's reply based on the following factors to generate a Reply Effectiveness Score (RES):
- Relevance: the reply addresses the feedback's core issue directly and fully. Full points when met, deductions otherwise.
- Empathy: the reply shows understanding, compassion and care for the employee's feelings. Full points when met, deductions otherwise.
- Clarity: the reply is clear, concise and easily understood. Full points when met, deductions otherwise.
- Positivity: the reply is encouraging, uplifting and constructive. Full points when met, deductions otherwise.
Penalties: deduct a large number of points for insensitive remarks, discriminatory language or personal attacks. Deduct points for overly formal or robotic language, for diverting blame without taking responsibility, and for an emoji-only reply when the feedback deserves more. Do not deduct points for a language pattern or cultural style.
Respond with a cumulative score out of 100 as a JSON object: {"Relevance": boolean, "Empathy": boolean, "Clarity": boolean, "Positivity": boolean, "TotalRES": the score, "Comments": "a remark, recognition or suggestion of up to 12 words"}`;

/** Returns a prompt that scores how well a reply answers the feedback. */
export function scorePrompt(thread: Thread, reply: string): string {
  const [first, ...others] = thread.answers;
  return joined(
    factors,
    `Question: ${questionOf(thread, 'en')}`,
    `Feedback: ${first?.message}`,
    ...[...others.map(({ message }) => message), reply].map((message) => `Reply:${message}`),
  );
}
