import { models } from '#/app/models';
import { type ConfigName, isConfigName, readConfig, saveConfig } from '#/app/models/config';
import { type DeviceKey, deviceKeys } from '#/shared/device/keys';
import { parseJson } from '#/shared/parseJson';
import { deviceTime } from '#/shared/time';

/** A schema with a row for each person, by the address that the reader takes. */
type PersonalRows = 'ConversationMessages';

/** Where the phone has the copy of an answer: in a row, which is there at once, or under a device key. */
export type PersistKey = ConfigName | DeviceKey | PersonalRows;

export interface PersistedResult {
  /** The arguments that it answers. */
  about: string;
  answer: unknown;
}

/** What holds one copy. */
interface PersistedEntry {
  name: string;
  read(): PersistedResult | undefined | Promise<PersistedResult | undefined>;
  save(copy: PersistedResult): Promise<void>;
}

export const argsKeyOf = (args: readonly unknown[]): string => JSON.stringify(args);

/** An older app has kept answers without what they are about. */
function copyIn(text: string | null | undefined): PersistedResult | undefined {
  const copy = parseJson<Partial<PersistedResult>>(text);
  return typeof copy?.about === 'string' && copy.answer !== undefined ? (copy as PersistedResult) : undefined;
}

/** The row's key tells already what the answer is about. */
function rowOfPerson(schema: PersonalRows, args: readonly unknown[]): PersistedEntry {
  const email = String(args[0]);
  return {
    name: `${schema}/${email}`,
    read() {
      const answer = parseJson(models.get(schema, email)?.value);
      return answer === undefined ? undefined : { about: argsKeyOf(args), answer };
    },
    async save({ answer }) {
      const row = { email, date: deviceTime(), value: JSON.stringify(answer) };
      models.write(() => models.upsert(schema, row));
    },
  };
}

export function persistedEntryOf(place: PersistKey, args: readonly unknown[]): PersistedEntry {
  if (place === 'ConversationMessages') return rowOfPerson(place, args);
  if (isConfigName(place)) {
    return {
      name: place,
      read: () => copyIn(readConfig(place)?.valuestring),
      save: async (copy) => saveConfig(place, { valuestring: JSON.stringify(copy) }),
    };
  }
  return {
    name: place,
    read: () => deviceKeys.read(place).then(copyIn),
    save: (copy) => deviceKeys.save(place, JSON.stringify(copy)),
  };
}
