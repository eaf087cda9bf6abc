import { readValue } from '#/shared/records/realtimeDatabase';

/** The settings in the database that the tests need. */
const settings: Record<string, unknown> = {
  model: { insights_reply: 'small', highlighttextv2: 'small', coachv2: 'large', coach_response: 'text' },
  'model/toneanalyze': { 0: 'small', '0_response': 'json_object', 1: 'large' },
  'model/assistance': { env3: 'manager', th3: 'thread', th3_response: 'text' },
  'model/reviewgem/highlights': { model: 'large' },
  'model/reviewgem/goals': { model: 'small' },
  'model/personalfeedbacksummary': { model: 'large', response: 'json_object' },
  'language/th/name': 'Thai',
};

export const request = jest.fn<Promise<unknown>, [string, { body: string; signal: AbortSignal }]>();

export const sentBody = () => JSON.parse(request.mock.lastCall?.[1].body ?? '{}');

/** Makes the language model answer with this text, or without any. */
export const modelReply = (content?: string) =>
  request.mockResolvedValue({ json: async () => (content === undefined ? { error: {} } : chat(content)) });

const chat = (content: string) => ({ choices: [{ message: { content } }] });

/** To be called before each test of a file that mocks the records. */
export function resetLanguageModel(): void {
  request.mockReset();
  global.fetch = request as unknown as typeof fetch;
  jest.spyOn(console, 'debug').mockImplementation();
  jest.mocked(readValue).mockImplementation(async (path) => settings[path] ?? null);
}

export const failSettingsRead = () => jest.mocked(readValue).mockRejectedValue(new Error('offline'));
