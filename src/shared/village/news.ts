/** Counts of what is new in the village since the last check. */
export interface Figures {
  /** Kilometres walked today that the running track does not have yet. */
  kilometres: number;
  discussions: number;
  sessions: number;
  missionEntries: number;
  /** Votes for the user's own entry. */
  missionVotes: number;
  /** Experience that the user's house has gained. */
  xp: number;
}

export interface VillageNews {
  value: string;
  color: string;
  icon: number;
}

const many = (count: number, one: string, more = `${one}s`) => `+${count} ${count > 1 ? more : one}`;

type Kind = Omit<VillageNews, 'value'> & { label: (figure: number) => string };

/** In the order in which they are shown. */
const kinds: Record<keyof Figures, Kind> = {
  kilometres: {
    label: (distance) => `+${distance.toFixed(1)} km`,
    color: '#DE6B0C',
    icon: require('#/images/ic_noti_running_track.png'),
  },
  discussions: {
    label: (count) => many(count, 'Discussion'),
    color: '#291A83',
    icon: require('#/images/ic_noti_discussion_topic.png'),
  },
  sessions: {
    label: (count) => many(count, 'session'),
    color: '#481065',
    icon: require('#/images/ic_noti_discussion_topic.png'),
  },
  missionEntries: {
    label: (count) => many(count, 'mission entry', 'mission entries'),
    color: '#BE3B23',
    icon: require('#/images/ic_noti_mission_entry.png'),
  },
  missionVotes: {
    label: (count) => many(count, 'mission vote'),
    color: '#C7AD1F',
    icon: require('#/images/ic_noti_mission_votes.png'),
  },
  xp: { label: (gained) => `+${gained} XP`, color: '#2FBE98', icon: require('#/images/ic_noti_xp.png') },
};

export const newsOf = (figures: Figures): VillageNews[] =>
  (Object.keys(kinds) as (keyof Figures)[])
    .filter((kind) => figures[kind] > 0)
    .map((kind) => {
      const { label, color, icon } = kinds[kind];
      return { value: label(figures[kind]), color, icon };
    });

/** Returns today's distance that the running track does not have yet, in kilometres rounded to a tenth. */
export const newKilometres = (walked: number, counted: number): number =>
  Math.max(0, Math.round((walked - counted) / 100) / 10);

/** Returns the experience gained since the last check; 0 if the house was never checked. */
export const gainedXp = (xp: number, seen: number): number => (seen > 0 && xp > seen ? xp - seen : 0);
