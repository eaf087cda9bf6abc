/** Rewrites what names the data set: document references, addresses of its files and of its services. */
export function referenceRenamer(from: string, to: string): <Content>(content: Content) => Content {
  if (from === to) return (content) => content;
  const mention = new RegExp(`((?:^projects|/services|/v0/b)/)${from}(?![\\w-])`, 'g');
  return <Content>(content: Content) => withTexts(content, (text) => text.replace(mention, `$1${to}`)) as Content;
}

/** A copy with every text changed; parts without a change are shared. */
function withTexts(content: unknown, change: (text: string) => string): unknown {
  if (typeof content === 'string') return change(content);
  if (typeof content !== 'object' || content === null) return content;
  if (Array.isArray(content)) {
    const list = content.map((item) => withTexts(item, change));
    return list.every((item, i) => item === content[i]) ? content : list;
  }
  let copy: Record<string, unknown> | undefined;
  for (const key of Object.keys(content)) {
    const value = (content as Record<string, unknown>)[key];
    const next = withTexts(value, change);
    if (next === value) continue;
    copy ??= Object.assign(Object.create(null) as Record<string, unknown>, content);
    copy[key] = next;
  }
  return copy ?? content;
}
