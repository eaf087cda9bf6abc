import { replyTo } from './answers';

const json = (prompt: string) => JSON.parse(replyTo(prompt));

const check = (rating: string, example: string) =>
  'Evaluate the effectiveness in which a manager provides a simple example to support their rating for the following performance review question: "How well has Ploy met their goals in the past month?"\n\n' +
  `Rating given: ${rating}.\n\nProvided example supporting this rating: "${example}"\n\nEvaluate the example based on the following cases:\n0: Irrelevant`;

test.each([
  ['Met Goals', 'ok', 0],
  ['Did Not Meet Goals', 'Great job, I am so proud of her work this month', 1],
  ['Met Goals', 'She did the report well', 2],
  ['Met Goals', 'She finished the report and helped the whole team with theirs', 3],
  [
    'Exceeded Goals',
    'She closed 14 deals in May, three more than planned, because she called every lead on the same day',
    4,
  ],
  ['Exceeded Goals', 'พลอยปิดการขายได้ 14 ราย มากกว่าเป้าหมายสามราย เพราะโทรหาลูกค้าทุกคนภายในวันเดียวกัน', 4],
])('an example for "%s": %s', (rating, example, grade) => {
  expect(json(check(rating, example))).toEqual([{ case: grade }]);
});

test('adds placeholders to the manager’s own sentence, within 25 words', () => {
  const prompt = (example: string) =>
    `Improve the following performance feedback based on the question "How well?" that supports the "Met Goals" rating to be more specific (use details and real-world examples where possible): "${example}"\n\nUse this information`;
  expect(replyTo(prompt('She did the report well.'))).toMatch(/^She did the report well, such as \[/);
  expect(replyTo(prompt('word '.repeat(60))).split(' ').length).toBeLessThanOrEqual(25);
  expect(replyTo(prompt('ทำรายงานได้ดี'))).toMatch(/^ทำรายงานได้ดี เช่น \[/);
});

test('a recognition is rated higher for the company values that it mentions', () => {
  const prompt = (text: string) =>
    `Evaluate the following peer recognition on how aligned it is to the core value (core_value_ID = 0) "Teamwork" (We help each other) and (core_value_ID = 1) "Curiosity" with a rating out of 10. Recognition: "${text}"  Only respond with a JSON object {"{core_value_ID}": {"rating": Integer}}`;
  const rich =
    'Yesterday Ploy helped our team to finish the release because two of us were ill, and the teamwork was a joy to see.';
  const ratings = json(prompt(rich));
  expect(ratings['0'].rating).toBeGreaterThan(5);
  expect(ratings['0'].rating).toBeGreaterThan(ratings['1'].rating);
  expect(json(prompt('nice one'))).toEqual({ 0: { rating: 0 }, 1: { rating: 0 } });
});

test.each([
  ['English', /^Peers say that Ploy .* Focus\.\n\nRecently recognized for: “Thank you/],
  ['Thai', /^เพื่อนร่วมงาน.*Focus\n\nได้รับคำชื่นชม/],
  ['Malay', /^Rakan sekerja/],
  ['Bahasa Melayu', /^Rakan sekerja/],
  ['Português (Brasil)', /^Os colegas/],
])('summarises peer feedback in %s', (language, summary) => {
  const prompt = `Summarize an employee's (Ploy) highlights based on …\n\nPeer Recognition:\n"Thank you for the help #Teamwork"\n\n"Great"\n...\n\nPeer Feedback:\nPloy excel at Focus:always there\n\nSummary: [Limit to 2 short 25 word paragraphs. Generate in ${language} language with less than 100 characters.]`;
  expect(replyTo(prompt)).toMatch(summary);
});

const thread = (message: string, language: string) =>
  `You are a leadership coach.\n<Past Conversations>\n\nManager: "How are you?"\nEmployee: "Fine"\n</Past Conversations>\n<Current Conversation>\nCreate one reply for this latest conversation:\nManager:How was the week?\nEmployee:${message}\nManager:  [Generate a reply]\n</Current Conversation>\n\nStructure the reply as a JSON array: [{"context": "in ${language}", "manager_reply": "in ${language}"}]`;

test('answers the first message according to its mood, in the manager’s language', () => {
  const [tired] = json(thread('I am tired and overwhelmed', 'English'));
  expect(tired).toEqual({
    context: 'They wrote: “I am tired and overwhelmed”',
    manager_reply: expect.stringContaining('this week'),
  });
  expect(json(thread('เหนื่อยมาก', 'Thai'))[0].manager_reply).toMatch(/^ขอบคุณที่บอก/);
});

test.each(['Thank you for asking. My father died on Sunday.', 'I loved my dog, and lost him', 'It was fun'])(
  'is neither glad nor asks for anything after a text that can be bad news: %s',
  (message) => expect(json(thread(message, 'English'))[0].manager_reply).toMatch(/^Thank you for telling me\.[^?]+$/),
);

test('continues a thread as the manager or as the employee', () => {
  const prompt = (next: string) =>
    `The following is a conversation between an employee and their manager.\nManager:How was it?\nEmployee:Too much stress\n${next}[reply to generate in English]\n\nGenerate a reply`;
  expect(replyTo(prompt('Manager: '))).toContain('off your shoulders');
  expect(replyTo(prompt('Employee:'))).toContain('That helps');
});

test('a caring reply scores higher than a short or rude one', () => {
  const score = (reply: string) =>
    json(`Generate a score with the keys TotalRES …\nQuestion: How are you?\nFeedback: Tired\nReply:${reply}`).TotalRES;
  const caring = score(
    'Thank you for telling me. I understand, and together we will find a lighter plan for next week.',
  );
  expect(caring).toBeGreaterThanOrEqual(80);
  expect(score('Ok')).toBeLessThan(caring);
  expect(score('Stop it, that is stupid')).toBeLessThanOrEqual(50);
});

test.each([
  ['{"overview": [""], "highlights": [""], "action_item": ""}', ['overview', 'highlights', 'action_item']],
  ['{"summary": ["in Thai"], "highlights": [""], "analysis": ""}', ['summary', 'highlights', 'analysis']],
])('summarises conversations as %s', (form, parts) => {
  const log =
    'Manager:How was the week?\nKim:I am tired because two releases came at once\nManager:Take Friday off\n\n\n';
  const summary = json(`Summarise\n<Conversation Log>\n${log}</Conversation Log>\nRespond as a JSON object [${form}]`);
  expect(Object.keys(summary)).toEqual(parts);
  expect(summary.highlights).toEqual(['I am tired because two releases came at once']);
});
