/** Pictures of the village's map are drawn once, large enough for every screen; all others in three sizes. */
export const hasOneSize = (file: string) => /\/village\/(?!btn|ic_|round)/.test(file);
