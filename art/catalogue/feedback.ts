/** Open-text questions: effort, power skills, coaches, coins and gems for colleagues. */
import { palette, skill } from '../../src/shared/style/palette';
import { icon, picture } from '../kit/catalogue';
import { ratingStar } from '../pieces/badges';

for (const [name, color] of Object.entries(skill))
  for (const [end, share] of [
    ['', 1],
    ['_half', 0.5],
    ['_empty', 0],
  ] as const)
    picture(`profile/star_power_skills/star_${name.replace('_', '')}${end}.png`, 16, 16, () =>
      ratingStar(color, share),
    );

icon('nav_before.png', 24, 'caret-left-bold');
icon('nav_next.png', 24, 'caret-right-bold');
icon('round_help.png', 24, 'question-fill', palette.smoke);
