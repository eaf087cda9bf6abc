import type { Call, Change, Cloud, Feature, Fields, Reactions, Reply } from './feature';

type React = (change: Change) => void | Promise<void>;

/** A data set in memory for unit tests of features: plain values, a clock that tests move, reactions at once. */
export class TestCloud implements Cloud {
  readonly name = 'test';
  readonly services = 'http://cloud.test/services';
  readonly mails: { to: string; subject: string; text: string }[] = [];
  readonly #documents = new Map<string, Fields>();
  readonly #values: { pattern: string; react: React }[] = [];
  readonly #watchers: { pattern: string; react: React }[] = [];
  readonly #calls: { method: string; path: string; answer: (call: Call) => Reply | Promise<Reply> }[] = [];
  readonly #minutes: ((cloud: Cloud) => void | Promise<void>)[] = [];
  #tree: Fields = {};
  #ids = 0;
  #work: Promise<unknown>[] = [];

  constructor(
    features: Feature[],
    private time = '2026-03-04T05:00:00Z',
  ) {
    const reactions: Reactions = {
      onValue: (pattern, react) => void this.#values.push({ pattern, react }),
      onDocument: (pattern, react) => void this.#watchers.push({ pattern, react }),
      onCall: (method, path, answer) => void this.#calls.push({ method, path, answer }),
      onMinute: (react) => void this.#minutes.push(react),
    };
    for (const feature of features) feature.seed?.(this);
    for (const feature of features) feature.reactions?.(reactions);
  }

  /** Lets everything that the writes set off come to its end. */
  async settled(): Promise<void> {
    while (this.#work.length > 0) await Promise.all(this.#work.splice(0));
  }

  async moveTo(time: string): Promise<void> {
    this.time = time;
    for (const react of this.#minutes) await react(this);
    await this.settled();
  }

  async call(method: string, address: string, body: Fields = {}): Promise<Reply> {
    const url = new URL(address, 'http://cloud.test/');
    for (const { method: known, path, answer } of this.#calls) {
      const params = match(path, url.pathname.slice(1));
      if (known === method && params) {
        return answer({ cloud: this, method, params, query: url.searchParams, headers: {}, body });
      }
    }
    throw new Error(`No service answers ${method} ${address}`);
  }

  now = () => new Date(this.time);

  get<T = Fields>(path: string): T | null {
    return (structuredClone(nodeAt(this.#tree, path.split('/'))) as T | undefined) ?? null;
  }

  set(path: string, value: unknown): void {
    this.update('', { [path]: value });
  }

  update(path: string, values: Fields): void {
    const before = this.#tree;
    for (const [key, value] of Object.entries(values)) {
      this.#tree = written(this.#tree, [path, key].filter(Boolean).join('/').split('/'), value);
    }
    for (const { pattern, react } of this.#values) {
      for (const [changed, params] of places(pattern.split('/'), before, this.#tree)) {
        const [old, value] = [nodeAt(before, changed), nodeAt(this.#tree, changed)];
        if (old !== value)
          this.#react(react, { path: changed.join('/'), params, before: old ?? null, after: value ?? null });
      }
    }
  }

  push(path: string, value: unknown): string {
    const key = this.#id();
    this.set(`${path}/${key}`, value);
    return key;
  }

  remove(path: string): void {
    this.set(path, null);
  }

  add(path: string, by: number): void {
    this.set(path, (this.get<number>(path) ?? 0) + by);
  }

  document<T = Fields>(path: string): T | null {
    return (structuredClone(this.#documents.get(path)) as T | undefined) ?? null;
  }

  documents<T = Fields>(collection: string, equal: Fields = {}): { id: string; data: T }[] {
    return [...this.#documents]
      .filter(([path]) => path.slice(0, path.lastIndexOf('/')) === collection)
      .filter(([, data]) => Object.entries(equal).every(([field, value]) => data[field] === value))
      .map(([path, data]) => ({ id: path.slice(collection.length + 1), data: structuredClone(data) as T }));
  }

  put(path: string, data: Fields): void {
    this.#store(path, JSON.parse(JSON.stringify(data)));
  }

  change(path: string, data: Fields): void {
    const document = this.document(path);
    if (!document) throw new Error(`No document ${path}`);
    this.#store(
      path,
      Object.entries(data).reduce((it, [key, value]) => written(it, key.split('.'), value), document),
    );
  }

  insert(collection: string, data: Fields): string {
    const id = this.#id();
    this.put(`${collection}/${id}`, data);
    return id;
  }

  erase(path: string): void {
    this.#store(path, null);
  }

  file(path: string): string {
    return `http://cloud.test/files/${path}`;
  }

  mail(to: string, subject: string, text: string): void {
    this.mails.unshift({ to, subject, text });
  }

  #id(): string {
    this.#ids += 1;
    return `-id${String(this.#ids).padStart(6, '0')}`;
  }

  #store(path: string, after: Fields | null): void {
    const before = this.#documents.get(path) ?? null;
    if (after) this.#documents.set(path, after);
    else this.#documents.delete(path);
    for (const { pattern, react } of this.#watchers) {
      const params = match(pattern, path);
      if (params) this.#react(react, { path, params, before, after });
    }
  }

  #react(react: React, change: Omit<Change, 'cloud'>): void {
    const seen = structuredClone(change);
    this.#work.push(Promise.resolve().then(() => react({ cloud: this, ...seen })));
  }
}

function match(pattern: string, path: string): Record<string, string> | null {
  const [wanted, parts] = [pattern.split('/'), path.split('/')];
  if (wanted.length !== parts.length) return null;
  const params: Record<string, string> = {};
  for (const [index, part] of wanted.entries()) {
    if (part.startsWith('{')) params[part.slice(1, -1)] = parts[index] ?? '';
    else if (part !== parts[index]) return null;
  }
  return params;
}

function nodeAt(tree: Fields, path: string[]): any {
  return path.reduce((at: any, part) => at?.[part], tree);
}

/** Copies what lies on the way, so that the old tree stays as it was. */
function written(tree: Fields | undefined, [key = '', ...rest]: string[], value: unknown): Fields {
  const { [key]: old, ...others } = tree ?? {};
  const now = rest.length > 0 ? written(old, rest, value) : value && JSON.parse(JSON.stringify(value));
  return now === null || now === undefined ? others : { ...tree, [key]: now };
}

/** Every place of the pattern that exists before or after. */
function places(pattern: string[], ...trees: Fields[]): [string[], Record<string, string>][] {
  const [part, ...rest] = pattern;
  if (part === undefined) return [[[], {}]];
  const keys = part.startsWith('{') ? [...new Set(trees.flatMap((tree) => Object.keys(tree ?? {})))] : [part];
  return keys.flatMap((key) =>
    places(rest, ...trees.map((tree) => tree?.[key] ?? {})).map(
      ([path, params]): [string[], Record<string, string>] => [
        [key, ...path],
        part.startsWith('{') ? { [part.slice(1, -1)]: key, ...params } : params,
      ],
    ),
  );
}
