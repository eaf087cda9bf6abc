import { models } from '#/app/models';
import { type ConfigName, isConfigName, readConfig, saveConfig } from '#/app/models/config';
import { type DeviceKey, deviceKeys } from '#/shared/device/keys';
import { parseJson } from '#/shared/parseJson';
import { deviceTime } from '#/shared/time';

/** A schema with one row for each e-mail address that the fetcher is called with. */
type PersonalRows = 'ConversationMessages';

/** Where the device stores a result: in a row, which can be read synchronously, or under a device key. */
export type PersistKey = ConfigName | DeviceKey | PersonalRows;

export interface PersistedResult {
  /** The fetcher's arguments, as JSON. */
  about: string;
  answer: unknown;
}

/** One stored result. */
interface PersistedEntry {
  name: string;
  read(): PersistedResult | undefined | Promise<PersistedResult | undefined>;
  save(result: PersistedResult): Promise<void>;
}

export const argsKeyOf = (args: readonly unknown[]): string => JSON.stringify(args);

/** Older versions of the app stored results without their arguments. */
function parseResult(text: string | null | undefined): PersistedResult | undefined {
  const result = parseJson<Partial<PersistedResult>>(text);
  return typeof result?.about === 'string' && result.answer !== undefined ? (result as PersistedResult) : undefined;
}

/** The row's key contains the fetcher's argument. */
function personalEntry(schema: PersonalRows, args: readonly unknown[]): PersistedEntry {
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

export function persistedEntryOf(key: PersistKey, args: readonly unknown[]): PersistedEntry {
  if (key === 'ConversationMessages') return personalEntry(key, args);
  if (isConfigName(key)) {
    return {
      name: key,
      read: () => parseResult(readConfig(key)?.valuestring),
      save: async (result) => saveConfig(key, { valuestring: JSON.stringify(result) }),
    };
  }
  return {
    name: key,
    read: () => deviceKeys.read(key).then(parseResult),
    save: (result) => deviceKeys.save(key, JSON.stringify(result)),
  };
}
