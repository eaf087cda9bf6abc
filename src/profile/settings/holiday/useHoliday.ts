import { useEffect } from 'react';
import { store, useAppSelector } from '#/app/store';
import { setDateRangeHolidays } from '#/shared/actions';
import { useOptimisticRecord, useRecord } from '#/shared/reading';
import { readHoliday } from '../records';
import { changedHolidays } from './changeHoliday';
import type { Holiday } from './holiday';

/** The user's holiday; undefined until it has loaded. */
export const useHoliday = (): Holiday | undefined =>
  useAppSelector(({ main: { dateRange } }) => ('startDate' in dateRange ? (dateRange as Holiday) : undefined));

/** Loads the holiday into the store, for the settings tab and its dialogs. */
export function useStoredHoliday(email: string | undefined, manager: string | undefined): void {
  const { record } = useRecord(readHoliday, email, manager);
  const holiday = useOptimisticRecord(changedHolidays, email ?? '', record);
  useEffect(() => {
    if (holiday) store.dispatch(setDateRangeHolidays({ ...holiday }));
  }, [holiday]);
}
