import type { Pages } from '#/shared/common/List';
import type { Reading } from './reading';

/** A list that comes in one piece, for the list control: `<List rows={pagesOf(useRecord(readTeams, company))} pull …>`. */
export const pagesOf = <Row>({ record, loading, failed, again }: Reading<readonly Row[]>): Pages<Row> => ({
  rows: record ?? [],
  loading,
  failed,
  refreshing: false,
  more: () => undefined,
  refresh: again,
  again,
});
