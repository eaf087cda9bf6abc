import { categories } from '.';

/** Relative luminance from 0 to 1, as defined by WCAG 2. */
const luminance = (colour: string) => {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5]
    .map((at) => Number.parseInt(colour.slice(at, at + 2), 16) / 255)
    .map((value) => (value <= 0.04045 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4));
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
};

test('white text has enough contrast on the colours of each category', () => {
  const tooLight = categories.flatMap(({ name, colors }) =>
    colors.filter((colour) => 1.05 / (luminance(colour) + 0.05) < 4).map((colour) => `${name} ${colour}`),
  );
  expect(tooLight).toEqual([]);
});
