type Pictures = readonly [unknown, unknown, unknown, unknown, unknown];

const gems: Pictures = [
  require('#/images/gems_x1.png'),
  require('#/images/gems_x2.png'),
  require('#/images/gems_x3.png'),
  require('#/images/gems_x4.png'),
  require('#/images/gems_x5.png'),
];
const coins: Pictures = [
  require('#/images/coins_x1.png'),
  require('#/images/coins_x2.png'),
  require('#/images/coins_x3.png'),
  require('#/images/coins_x4.png'),
  require('#/images/coins_x5.png'),
];

/**
 * Picture of the points that a question earns: none for 0, up to five coins or gems, a single one for all other values.
 */
export function getImagePoint(pointType: unknown, pointVal: unknown): number | undefined {
  const points = Number.parseInt(String(pointVal), 10);
  if (points === 0) return undefined;
  const pictures = pointType === 'gems' ? gems : coins;
  return (pictures[points - 1] ?? pictures[0]) as number;
}
