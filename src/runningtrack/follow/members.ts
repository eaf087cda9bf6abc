import { Changes, type Page } from '#/shared/reading';
import { findDocuments, type PageEnd, readDocumentPage, removeDocument, setDocument } from '#/shared/records/documents';
import type { Runner } from '#/shared/running/records';

const ownPath = (email: string) => `running_track_users/${email}`;
const membersPath = (email: string) => `${ownPath(email)}/members`;
const PAGE = 10;

/** The addresses of those whom somebody follows on the older track. */
export const readMembers = async (email: string): Promise<string[]> =>
  (await findDocuments(membersPath(email))).map(({ id }) => id);

/** Whom users follow there, by their address. */
export const members = new Changes<readonly string[]>();

export const addMember = (email: string, company: string, runner: string): Promise<void> =>
  members.change(
    email,
    (known) => (known.includes(runner) ? known : [...known, runner]),
    async () => {
      await setDocument(ownPath(email), { company, email });
      await setDocument(`${membersPath(email)}/${runner}`, { email: runner });
    },
  );

export const removeMember = (email: string, runner: string): Promise<void> =>
  members.change(
    email,
    (known) => known.filter((one) => one !== runner),
    () => removeDocument(`${membersPath(email)}/${runner}`),
  );

/** Runners by name; with a word only those whose names begin with it. */
export async function readRunnerPage(
  next: PageEnd | undefined,
  company: string,
  word: string,
): Promise<Page<Runner, PageEnd>> {
  const { rows, next: end } = await readDocumentPage<Runner>(
    'users_running',
    {
      where: [['company', '==', company], ...(word ? [['search', 'array-contains', word] as const] : [])],
      orderBy: ['name'],
      limit: PAGE,
    },
    next,
  );
  return { rows: rows.map(({ data }) => data), next: end };
}
