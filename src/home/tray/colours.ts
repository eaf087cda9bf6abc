import { darker, palette } from '#/shared/style/palette';

/** For strengths, and for all submit buttons. */
export const strength = palette.lagoon;
export const strengthEdge = darker(palette.lagoon, 0.4);
/** For areas to improve. */
export const growth = '#C84600';
/** Background of a panel. */
export const sheet = '#F8F8F8';
export const frame = '#EBEBEB';
