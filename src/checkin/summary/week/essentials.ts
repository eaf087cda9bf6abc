import { type PowerSkillKey, powerSkill } from '#/shared/powerSkills';
import { checkInId } from '#/shared/questions/checkIn';
import type { HealthDay } from '../health/healthDays';

/** The fields of a question that the essentials need. */
export interface Answered {
  date: string;
  quest_id: string;
  answer?: number | string;
  status?: string;
  power_tag?: string;
  effort?: number;
  power_skill_rating?: number;
  updated?: string;
}

/** Mood of a day: "g" green, "y" yellow, "r" red, "h" holiday, "" unknown. */
export type Reflection = 'g' | 'y' | 'r' | 'h' | '';
export type Skill = PowerSkillKey | 'skip' | '';
/** "1" reached, "0" not reached, "" health data not connected. */
type Reached = '1' | '0' | '';

/** The four essentials of a day (reflection, skill, movement, sleep) with their details. */
export interface Day {
  reflection: Reflection;
  /** The chosen mood, from 0 (best) to 4. */
  reflection_answered?: number;
  /** When the mood was chosen, "2030-05-01 09:05:00". */
  answeredAt?: string;
  skill: Skill;
  /** The question that trained the skill, answered or not. */
  practice?: Answered;
  movement: Reached;
  sleep: Reached;
  health: HealthDay;
}

const GOALS = { steps: 5000, sleep: 7 * 60 };

const isGiven = (answer: Answered['answer']) => answer !== undefined && answer !== null && answer !== '';

function reflectionOf(mood: number): Reflection {
  if (mood >= 3) return 'r';
  return mood === 2 ? 'y' : 'g';
}

/** Empty while the question is open. */
function skillOf({ answer, power_tag, status }: Answered): Skill {
  if (isGiven(answer)) return power_tag as PowerSkillKey;
  return status === 'close' ? 'skip' : '';
}

interface Known {
  questions: readonly Answered[];
  isHoliday: boolean;
  health?: HealthDay;
  isConnected: boolean;
}

/** Returns the essentials of a day from its questions and health data. */
export function getDataOfDay({ questions, isHoliday, health = { steps: 0, sleep: 0 }, isConnected }: Known): Day {
  const reached = (name: keyof HealthDay): Reached => {
    if (!isConnected) return '';
    return health[name] >= GOALS[name] ? '1' : '0';
  };
  const day: Day = { reflection: '', skill: '', movement: reached('steps'), sleep: reached('sleep'), health };
  for (const question of questions) {
    if (question.quest_id === checkInId) {
      if (!isGiven(question.answer)) continue;
      day.reflection_answered = Number(question.answer);
      day.reflection = reflectionOf(day.reflection_answered);
      day.answeredAt = question.updated;
    } else if (powerSkill(question.power_tag)) {
      const skill = skillOf(question);
      if (skill || !day.practice) day.practice = question;
      day.skill = skill || day.skill;
    }
  }
  if (isHoliday) day.reflection = 'h';
  return day;
}

export const isTrained = (skill: Skill): skill is PowerSkillKey => skill !== '' && skill !== 'skip';

/** How many essentials there were that day, and how many were met. */
export function countEssentials({ reflection, skill, practice, movement, sleep }: Day) {
  const met = [reflection !== '', isTrained(skill), movement === '1', sleep === '1'];
  return { essentials: met.filter(Boolean).length, all_essentials: practice ? 4 : 3 };
}

const letters: Record<PowerSkillKey, string> = {
  ps_empathy: 'e',
  ps_self_awareness: 's',
  ps_critical_thinking: 'c',
  ps_leadership: 'l',
  ps_initiative_making: 'i',
  ps_optimism: 'o',
};

/** Name of the ring's picture. Undefined for combinations without a picture. */
export function ringName({ reflection, skill, movement, sleep }: Omit<Day, 'health'>): string | undefined {
  const letter = isTrained(skill) ? letters[skill] : skill || '0';
  const health = `${movement || 'null'}_${sleep || 'null'}`;
  if (reflection === 'h') return skill ? undefined : `0_0_${health}`;
  if (reflection === '') return isTrained(skill) ? undefined : `skip_${letter}_${health}`;
  return `${reflection}_${letter}_${health}`;
}
