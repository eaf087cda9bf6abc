/** Whether a picture has one size for all screens, as those of the village's map do. All others have three. */
export const hasOneSize = (file: string) => /\/village\/(?!btn|ic_|round)/.test(file);
