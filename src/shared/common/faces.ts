/** Browsers may take a face from any font that has one: these draw it in colour. */
export const faces = ', "Apple Color Emoji", "Segoe UI Emoji", "Noto Color Emoji"';
