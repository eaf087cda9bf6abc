/** Everybody but some, or nobody but some: whoever is read late is chosen or not like all others. */
export interface Selection {
  everybody: boolean;
  but: ReadonlySet<string>;
}

export const all: Selection = { everybody: true, but: new Set() };
export const none: Selection = { everybody: false, but: new Set() };

export const isSelected = ({ everybody, but }: Selection, email: string): boolean => everybody !== but.has(email);

export function toggled({ everybody, but }: Selection, email: string): Selection {
  const others = new Set(but);
  if (!others.delete(email)) others.add(email);
  return { everybody, but: others };
}
