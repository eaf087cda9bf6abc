/** Keeps white text readable on the lanes. */
export const laneTextShadow = {
  textShadowColor: 'rgba(60, 10, 10, 0.7)',
  textShadowOffset: { width: 0, height: 1 },
  textShadowRadius: 3,
} as const;
