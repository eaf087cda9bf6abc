/** "All except" or "none except" `except`, so that guests who load later get the same default. */
export interface Selection {
  byDefault: boolean;
  except: ReadonlySet<string>;
}

export const allSelected: Selection = { byDefault: true, except: new Set() };
export const noneSelected: Selection = { byDefault: false, except: new Set() };

export const isSelected = ({ byDefault, except }: Selection, email: string): boolean => byDefault !== except.has(email);

export function toggled({ byDefault, except }: Selection, email: string): Selection {
  const others = new Set(except);
  if (!others.delete(email)) others.add(email);
  return { byDefault, except: others };
}
