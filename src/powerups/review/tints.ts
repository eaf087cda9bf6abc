/** Text and background colours for good, fair and poor results. */
export const tints = {
  good: { color: '#2E7D32', backgroundColor: 'rgba(102, 187, 106, 0.1)' },
  fair: { color: '#8A6100', backgroundColor: 'rgba(251, 192, 45, 0.1)' },
  poor: { color: '#C62828', backgroundColor: 'rgba(244, 67, 54, 0.1)' },
} as const;
