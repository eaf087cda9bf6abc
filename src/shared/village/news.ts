/** What is new in the village since the last look. */
export interface Figures {
  /** Walked today and not yet on the running track. */
  kilometres: number;
  discussions: number;
  sessions: number;
  missionEntries: number;
  /** For the user's own entry. */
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

/** In the order in which they show. */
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
      const { label: tell, color, icon } = kinds[kind];
      return { value: tell(figures[kind]), color, icon };
    });

/** What of today's metres the running track does not know, to a tenth of a kilometre. */
export const newKilometres = (walked: number, counted: number): number =>
  Math.max(0, Math.round((walked - counted) / 100) / 10);

/** A house that was never looked at has gained nothing yet. */
export const gainedXp = (xp: number, seen: number): number => (seen > 0 && xp > seen ? xp - seen : 0);
