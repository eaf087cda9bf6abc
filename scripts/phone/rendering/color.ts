/** Converts a colour to CSS. Native props have colours as ARGB numbers. */
export function colorOf(value: unknown): string {
  if (typeof value !== 'number') return typeof value === 'string' ? value : 'transparent';
  return `rgba(${(value >> 16) & 255},${(value >> 8) & 255},${value & 255},${((value >>> 24) & 255) / 255})`;
}
