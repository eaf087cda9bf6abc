import { findDocuments } from '#/shared/records/documents';

/** Key of the house whose members have come farthest in a month ("YYYY-MM"); empty without a race. */
export async function getLeadingHousesInRunningTrack(company: string, month: string): Promise<string> {
  const [first] = await findDocuments('running_track_month_house', {
    where: [
      ['company', '==', company],
      ['date', '==', month],
    ],
    orderBy: [['distance', 'desc']],
    limit: 1,
  });
  return first?.data.house || '';
}
