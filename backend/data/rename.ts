/** Returns a function that rewrites a data set's name in document references and in URLs of its files and services. */
export function referenceRenamer(from: string, to: string): <Content>(content: Content) => Content {
  if (from === to) return (content) => content;
  const mention = new RegExp(`((?:^projects|/services|/v0/b)/)${from}(?![\\w-])`, 'g');
  return <Content>(content: Content) => mapStrings(content, (text) => text.replace(mention, `$1${to}`)) as Content;
}

/** Returns a copy with all strings changed. Parts without a change are shared. */
function mapStrings(content: unknown, change: (text: string) => string): unknown {
  if (typeof content === 'string') return change(content);
  if (typeof content !== 'object' || content === null) return content;
  if (Array.isArray(content)) {
    const list = content.map((item) => mapStrings(item, change));
    return list.every((item, i) => item === content[i]) ? content : list;
  }
  let copy: Record<string, unknown> | undefined;
  for (const key of Object.keys(content)) {
    const value = (content as Record<string, unknown>)[key];
    const next = mapStrings(value, change);
    if (next === value) continue;
    copy ??= Object.assign(Object.create(null) as Record<string, unknown>, content);
    copy[key] = next;
  }
  return copy ?? content;
}
