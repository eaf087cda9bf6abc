/** Home: the day's essentials, power-ups, the activity feed. */
import { palette } from '../../src/shared/style/palette';
import { icon, picture } from '../kit/catalogue';
import { at, sign } from '../kit/svg';
import { noRing, ring, tile } from '../pieces/badges';

const reflections = ['g', 'y', 'r'];
const skills = ['0', 'e', 's', 'c', 'l', 'i', 'o', 'skip'];
const days: [reflection: string, skill: string][] = [
  ...reflections.flatMap((reflection) => skills.map((skill): [string, string] => [reflection, skill])),
  ['0', '0'],
  ['skip', '0'],
  ['skip', 'skip'],
];
const health = ['null_null', '0_0', '0_1', '1_0', '1_1'];
for (const [name, size] of [
  ['ring/', 30],
  ['lg_ring/lg_', 64],
] as const) {
  for (const [reflection, skill] of days)
    for (const moved of health)
      picture(`spark/${name}ring_${reflection}_${skill}_${moved}.png`, size, size, () =>
        ring(size, reflection, skill, ...(moved.split('_') as [string, string])),
      );
  picture(`spark/${name}no_ring.png`, size, size, () => noRing(size));
}

for (const [name, kind, steps] of [
  ['3coins', 'coin3', 7],
  ['5coins', 'coin5', 14],
  ['1gem', 'gem', 30],
] as const) {
  for (let step = 1; step <= steps; step++)
    picture(`power_up/${name}${step}.png`, 65, 75, () => tile(kind, (step - 1) / steps));
  picture(`power_up/${name}full.png`, 65, 75, () => tile(kind, 1));
}
for (const [name, what] of [
  ['pending', 'hourglass-not-done'],
  ['overdue', 'alarm-clock'],
] as const)
  picture(`power_up_gem/${name}.png`, 65, 75, () => tile('gem', 1) + at(0, 0, sign(what, 50, 57, 25)));

icon('power_up_gem/ic_history.png', 24, 'clock-counter-clockwise-bold', palette.smoke);
icon('power_up_gem/trending_up_16dp.png', 16, 'trend-up-bold', palette.leaf);
icon('filter_message/ic_filter_dark.png', 24, 'funnel-simple-bold');
