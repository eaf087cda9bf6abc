/** A PNG of one pixel, in base64. */
export const tinyPng =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

const photo = {
  uri: 'file:///photos/photo.jpg',
  fileName: 'photo.jpg',
  mimeType: 'image/jpeg',
  fileSize: 200_000,
  width: 1200,
  height: 900,
};

/** How the user answers permission prompts and pickers. Tests can change it at any time. */
export const defaultAnswers = () => ({
  /** Whether the user grants each permission. */
  location: true,
  camera: true,
  notifications: true,
  health: true,
  /** Files that the user picks; none cancels the picker. */
  photos: [photo],
  documents: [{ uri: 'file:///documents/plan.pdf', name: 'plan.pdf', mimeType: 'application/pdf', size: 90_000 }],
  position: { latitude: 13.75, longitude: 100.5 },
  reduceMotion: false,
  screenReader: false,
});

export type Answers = ReturnType<typeof defaultAnswers>;
