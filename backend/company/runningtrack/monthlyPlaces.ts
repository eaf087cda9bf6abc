import type { Cloud, Feature } from '../feature';
import { noteActivity } from '../news';
import { dayOf, userOf } from '../records';
import { monthBefore, monthOf } from './periods';

const PLACES = 3;

/** The last month whose winners know of it. */
const told = 'running_track_told';

const lastMonth = (cloud: Cloud) => monthBefore(monthOf(dayOf(cloud, { company: 'demo' })));

/** When a month is over, those who ran furthest find their place among their activities. */
export const monthlyPlaces: Feature = {
  name: 'monthlyPlaces',
  /** The months before the company's first day are not news. */
  seed: (cloud) => cloud.set(told, lastMonth(cloud)),
  reactions(on) {
    on.onMinute((cloud) => {
      const month = lastMonth(cloud);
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
