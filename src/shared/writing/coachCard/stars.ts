import type { PowerSkillKey } from '#/shared/powerSkills';

interface Stars {
  full: number;
  half: number;
  empty: number;
}

const stars: Record<PowerSkillKey, Stars> = {
  ps_critical_thinking: {
    full: require('#/images/profile/star_power_skills/star_criticalthinking.png'),
    half: require('#/images/profile/star_power_skills/star_criticalthinking_half.png'),
    empty: require('#/images/profile/star_power_skills/star_criticalthinking_empty.png'),
  },
  ps_empathy: {
    full: require('#/images/profile/star_power_skills/star_empathy.png'),
    half: require('#/images/profile/star_power_skills/star_empathy_half.png'),
    empty: require('#/images/profile/star_power_skills/star_empathy_empty.png'),
  },
  ps_self_awareness: {
    full: require('#/images/profile/star_power_skills/star_selfawareness.png'),
    half: require('#/images/profile/star_power_skills/star_selfawareness_half.png'),
    empty: require('#/images/profile/star_power_skills/star_selfawareness_empty.png'),
  },
  ps_leadership: {
    full: require('#/images/profile/star_power_skills/star_leadership.png'),
    half: require('#/images/profile/star_power_skills/star_leadership_half.png'),
    empty: require('#/images/profile/star_power_skills/star_leadership_empty.png'),
  },
  ps_initiative_making: {
    full: require('#/images/profile/star_power_skills/star_initiativemaking.png'),
    half: require('#/images/profile/star_power_skills/star_initiativemaking_half.png'),
    empty: require('#/images/profile/star_power_skills/star_initiativemaking_empty.png'),
  },
  ps_optimism: {
    full: require('#/images/profile/star_power_skills/star_optimism.png'),
    half: require('#/images/profile/star_power_skills/star_optimism_half.png'),
    empty: require('#/images/profile/star_power_skills/star_optimism_empty.png'),
  },
};

/** Returns the picture of a skill's star by its index from 0 to 4. A fraction of 0.5 or more shows half a star. */
export function skillStar(skill: PowerSkillKey, score: number, place: number): number {
  const { full, half, empty } = stars[skill];
  if (!(place < Math.round(score))) return empty;
  return place === Math.trunc(score) ? half : full;
}
