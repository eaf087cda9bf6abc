import { dayjs } from './index';

/** The English names of the months, for lists to choose from. */
export const months = Array.from({ length: 12 }, (_, month) => dayjs(new Date(2024, month)).format('MMMM'));
