import type { TimeOfDay } from '#/shared/sky/timeOfDay';

/** The device stores the time of day as its position in this list, from 1. So the order must stay. */
export const timesOfDay: readonly TimeOfDay[] = ['morning', 'day', 'sunset', 'night'];

interface Surroundings {
  ground: number;
  cloud: number;
  track: number;
}

export const skies: Readonly<Record<TimeOfDay, Surroundings>> = {
  morning: {
    ground: require('#/images/running_track/bg_morning.jpg'),
    cloud: require('#/images/running_track/cloud_morning.png'),
    track: require('#/images/running_track/track_morning.jpg'),
  },
  day: {
    ground: require('#/images/running_track/bg_day.jpg'),
    cloud: require('#/images/running_track/cloud_morning.png'),
    track: require('#/images/running_track/track_day.jpg'),
  },
  sunset: {
    ground: require('#/images/running_track/bg_sunset.jpg'),
    cloud: require('#/images/running_track/cloud_sunset.png'),
    track: require('#/images/running_track/track_sunset.jpg'),
  },
  night: {
    ground: require('#/images/running_track/bg_night.jpg'),
    cloud: require('#/images/running_track/cloud_night.png'),
    track: require('#/images/running_track/track_night.jpg'),
  },
};
