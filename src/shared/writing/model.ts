import { services } from '#/app/settings';
import { readValue, type Stored } from '#/shared/records/database';

/** Which model answers, and in which form. */
export interface Model {
  model: string;
  response?: string;
}

interface Question extends Model {
  content: string | { type: 'text'; text: string }[];
  /** Tells the model first that it is a skills coach. */
  coach?: boolean;
  temperature: number;
  max_tokens: number;
}

/** Read anew each time, so that another model takes effect at once. */
export async function readSettings(path: string): Promise<Stored> {
  const settings = await readValue(path);
  if (!settings) throw new Error(`No settings at ${path}`);
  return settings;
}

export const modelOf = (settings: Stored, name: string): Model => ({
  model: settings[name],
  response: settings[`${name}_response`],
});

export async function post(path: string, body: object, signal: AbortSignal): Promise<Stored> {
  const response = await fetch(`${services.languageModel}/${path}`, {
    method: 'POST',
    headers: { Authorization: `Bearer ${services.languageModelToken}`, 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
    signal,
  });
  return response.json();
}

/** The model's answer; undefined when the service replies without one. */
export async function ask(question: Question, signal: AbortSignal): Promise<string | undefined> {
  const { model, response, content, coach, temperature, max_tokens } = question;
  const system = { role: 'system', content: 'You are a skills coach.' };
  const body = {
    model,
    messages: [...(coach ? [system] : []), { role: 'user', content }],
    temperature,
    max_tokens,
    top_p: 1,
    frequency_penalty: 0,
    presence_penalty: 0,
    ...(response && { response_format: { type: response } }),
  };
  const reply = await post('chat/completions', body, signal);
  return reply.choices?.[0]?.message?.content || undefined;
}

/** Nobody needs the model's help to go on: a failure is logged, and gives what the caller names. */
export async function helpOr<T, F>(otherwise: F, help: () => Promise<T>): Promise<T | F> {
  try {
    return await help();
  } catch (error) {
    console.debug('The language model did not help:', error);
    return otherwise;
  }
}
