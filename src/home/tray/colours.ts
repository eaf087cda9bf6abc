import { darker, palette } from '#/shared/style/palette';

/** What somebody is good at, and everything that sends an answer. */
export const strength = palette.lagoon;
export const strengthEdge = darker(palette.lagoon, 0.4);
/** What somebody can still learn. */
export const growth = '#C84600';
/** The ground of a panel. */
export const sheet = '#F8F8F8';
export const frame = '#EBEBEB';
