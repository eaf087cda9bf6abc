/** Background that keeps small white text readable on the sky and its clouds, at every time of day. */
export const skyPill = { backgroundColor: 'rgba(0, 0, 0, 0.45)' } as const;
