import { houseOfColour } from '#/shared/houses';
import { levelBadge } from '#/shared/houses/levelBadge';
import { useSay } from '#/shared/language';
import { BadgedFace, RankedPerson } from '#/shared/people/RankedPerson';
import { type Users, userIn } from '#/shared/people/users';
import { numberOr } from '#/shared/records/numberOr';
import type { RankedRunner } from '#/shared/running/records';
import { palette } from '#/shared/style/palette';
import { kilometres } from '../race/format';

/** Returns the runner's badge. The house comes from the row, level and role from the company's users. */
export function badgeOf({ color, email }: Pick<RankedRunner, 'color' | 'email'>, people: Users): number {
  const { engagement, powerup } = userIn(people, email) ?? {};
  const star = numberOr(0, engagement?.past30days?.star);
  return levelBadge(houseOfColour(color)?.house_id ?? '', star, Boolean(powerup?.onegem));
}

/** Colour of the booster's text: positive or negative effect. */
export function boosterColour({ pastself, booster_color }: RankedRunner): string {
  if (pastself || !booster_color) return palette.slate;
  return booster_color === 'positive' ? '#8900FF' : '#C43E00';
}

interface Props {
  row: RankedRunner;
  people: Users;
  /** Shows the effect of today's booster. */
  boosters: boolean;
  onPress?: (row: RankedRunner) => void;
}

/** A row of a leaderboard: a runner, or a past self. */
export function StandingRow({ row, people, boosters, onPress }: Props) {
  const say = useSay();
  const { pastself, name, rank, distance, booster_desc } = row;
  const picture = pastself ? row.profilepic_gray : row.profilepic;
  return (
    <RankedPerson
      rank={rank}
      face={<BadgedFace picture={picture} badge={badgeOf(row, people)} size={36} />}
      name={name}
      mark={pastself ? say('(Past Self)', '(ตัวฉันในอดีต)') : undefined}
      nameColor={pastself ? palette.slate : palette.ink}
      note={boosters ? booster_desc : undefined}
      noteColor={boosterColour(row)}
      figure={`${kilometres(distance)} km`}
      onPress={onPress && (() => onPress(row))}
    />
  );
}
