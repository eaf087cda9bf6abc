import type { Tables } from './record';

export const tables: Tables = { en: { day: { singular: 'day', plural: 'days' } } } as unknown as Tables;
