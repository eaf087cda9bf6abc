/** The running track: runners and signs. */
import { palette } from '../../src/shared/style/palette';
import { icon, picture } from '../kit/catalogue';
import { at } from '../kit/svg';
import { runner, stages } from '../pieces/runners';

for (const stage of stages) {
  picture(`avatar_booster/${stage}.png`, 120, 140, () => at(0, 14, runner(stage), 0.6));
  picture(`avatar_booster/Side/${stage}.png`, 90, 105, () => at(2, 10, runner(stage, 'side'), 0.42));
}
icon('running_track/ic_lock.png', 18, 'lock-simple-fill', palette.white);
