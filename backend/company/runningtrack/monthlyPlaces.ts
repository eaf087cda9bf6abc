import { shiftDay } from '../calendar';
import type { Feature } from '../feature';
import { noteActivity } from '../news';
import { dayOf, userOf } from '../records';

const PLACES = 3;

/** The last month whose winners know of it. */
const told = 'running_track_told';

/** When a month is over, those who ran furthest find their place among their activities. */
export const monthlyPlaces: Feature = {
  name: 'monthlyPlaces',
  reactions(on) {
    on.onMinute((cloud) => {
      const month = shiftDay(`${dayOf(cloud, { company: 'demo' }).slice(0, 7)}-01`, -1).slice(0, 7);
      if (cloud.get<string>(told) === month) return;
      for (const { data } of cloud.documents('running_track_month', { date: month })) {
        const runner = userOf(cloud, data.email);
        if (runner && data.no <= PLACES)
          noteActivity(cloud, runner, { type: 'running', point: data.no, distance: data.distance });
      }
      cloud.set(told, month);
    });
  },
};
