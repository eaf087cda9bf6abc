/** What somebody has done in a month, and how often the three levels ask for it. */
export interface ActivityProgress {
  reached: number;
  steps: readonly number[];
}

/** Where the levels stand on the bar. */
const marks = [30, 60, 85];

const levelOf = ({ reached, steps }: ActivityProgress): number => steps.filter((step) => reached >= step).length;

function placeOf(deed: ActivityProgress): number {
  const level = levelOf(deed);
  const [from, to] = [deed.steps[level - 1] ?? 0, deed.steps[level]];
  if (to === undefined) return 100;
  const [below, above] = [marks[level - 1] ?? 0, marks[level] ?? 100];
  return Math.floor(below + ((above - below) * (deed.reached - from)) / (to - from));
}

/** How one deed stands on the way to the level above: what still lacks, and its colour. */
function standingOf({ reached, steps }: ActivityProgress, level: number): { color: string; missing: number } {
  const missing = Math.max(0, (steps[level] ?? 0) - reached);
  if (missing === 0) return { color: 'green', missing };
  return { color: reached >= missing ? 'yellow' : 'red', missing };
}

/** Somebody is as far as with what they do least. Once all is done that the next level asks for, it is reached. */
export function engagementOf(deeds: Readonly<Record<string, ActivityProgress>>): Record<string, number | string> {
  const all = Object.values(deeds);
  const star = Math.min(...all.map(levelOf));
  const standings = Object.entries(deeds).flatMap(([name, deed]) => {
    const { color, missing } = standingOf(deed, star);
    return [
      [`${name}_color`, color],
      [`${name}_next_level`, missing],
    ];
  });
  return {
    progress: Math.min(...all.map(placeOf)),
    progress_color: ['red', 'yellow', 'green', 'green'][star] ?? 'red',
    star,
    fixed_mark: marks[star] ?? 100,
    ...Object.fromEntries(standings),
  };
}
