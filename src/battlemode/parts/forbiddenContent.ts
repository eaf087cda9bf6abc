/** Content that entries must not show. */
export const forbiddenContent = [
  '• Nudity or other sexually suggestive content.',
  '• Hate speech, credible threats or direct attacks on an individual or group.',
  '• Content that contains self-harm or excessive violence.',
  '• Content that are not relevant to the task.',
  '• Spam.',
];
