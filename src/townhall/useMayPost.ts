import { readCompany } from '#/shared/company';
import { useRecord } from '#/shared/reading';
import { useUser } from '#/shared/user';
import { mayPost } from './rules';

/** Whether the user may create posts. False until the company's settings have loaded. */
export function useMayPost(): boolean {
  const user = useUser();
  const { record: company } = useRecord(readCompany);
  return Boolean(company && user && mayPost(company, user));
}
