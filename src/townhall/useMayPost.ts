import { readCompany } from '#/shared/company';
import { useRecord } from '#/shared/reading';
import { useUser } from '#/shared/user';
import { mayPost } from './rules';

/** Whether the user may begin something. Not before the company's word is here. */
export function useMayPost(): boolean {
  const user = useUser();
  const { record: company } = useRecord(readCompany);
  return Boolean(company && user && mayPost(company, user));
}
