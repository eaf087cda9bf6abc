import { skill } from '#/shared/style/palette';

/** The six skills that answers train, by their key in the records. */
export const powerSkills = {
  ps_critical_thinking: {
    name: 'Critical Thinking',
    thai: 'การคิดวิเคราะห์',
    colour: skill.critical_thinking,
    icon: require('#/images/power_skill_tone_icon/ic_critical_thinking.png'),
    milestone: require('#/images/power_skill/milestone_critical_thinking.png'),
  },
  ps_empathy: {
    name: 'Empathy',
    thai: 'ความเห็นอกเห็นใจ',
    colour: skill.empathy,
    icon: require('#/images/power_skill_tone_icon/ic_empathy.png'),
    milestone: require('#/images/power_skill/milestone_empathy.png'),
  },
  ps_self_awareness: {
    name: 'Self-awareness',
    thai: 'การตระหนักรู้ในตนเอง',
    colour: skill.self_awareness,
    icon: require('#/images/power_skill_tone_icon/ic_self_awareness.png'),
    milestone: require('#/images/power_skill/milestone_self_awareness.png'),
  },
  ps_leadership: {
    name: 'Leadership',
    thai: 'ภาวะผู้นำ',
    colour: skill.leadership,
    icon: require('#/images/power_skill_tone_icon/ic_leadership.png'),
    milestone: require('#/images/power_skill/milestone_leadership.png'),
  },
  ps_initiative_making: {
    name: 'Initiative-making',
    thai: 'การคิดริเริ่ม',
    colour: skill.initiative_making,
    icon: require('#/images/power_skill_tone_icon/ic_initiative_making.png'),
    milestone: require('#/images/power_skill/milestone_initiative_making.png'),
  },
  ps_optimism: {
    name: 'Optimism',
    thai: 'การมองโลกในแง่ดี',
    colour: skill.optimism,
    icon: require('#/images/power_skill_tone_icon/ic_optimism.png'),
    milestone: require('#/images/power_skill/milestone_optimism.png'),
  },
} as const;

export type PowerSkillKey = keyof typeof powerSkills;

/** Returns a skill by its key in a record; undefined if it is none of the six. */
export const powerSkill = (key: string | null | undefined) =>
  key && Object.hasOwn(powerSkills, key) ? powerSkills[key as PowerSkillKey] : undefined;
