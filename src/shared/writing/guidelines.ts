import type { PowerSkillKey } from '#/shared/powerSkills';

/** What a coach looks for in an answer, by the skill that it trains. */
export const guidelines: Record<PowerSkillKey, { strong: string[]; moderate: string[]; weak: string[] }> = {
  ps_critical_thinking: {
    strong: [
      'Questions assumptions and tests validity',
      'Evaluates information from multiple sources',
      'Distinguishes facts from biases',
      'Presents well-reasoned conclusions',
    ],
    moderate: [
      'Performs basic analysis with limited depth',
      'Relies on a narrow set of data or sources',
      'Draws conclusions with moderate evidence',
    ],
    weak: [
      'Jumps to conclusions without support',
      'Overlooks biases or conflicting information',
      'Ignores alternative perspectives',
    ],
  },
  ps_empathy: {
    strong: [
      "Recognizes others' efforts and challenges",
      'Shows genuine appreciation',
      'Acknowledges impact on others',
      "Takes others' perspectives",
      'Provides specific examples',
    ],
    moderate: ['Basic appreciation without depth', 'Limited perspective-taking'],
    weak: ['Self-focused only', 'Lacks recognition of others', 'Missing emotional awareness'],
  },
  ps_self_awareness: {
    strong: [
      'Identifies personal strengths and weaknesses',
      'Learns from mistakes and adjusts behavior',
      'Aligns actions with values',
      'Expresses feelings constructively',
    ],
    moderate: [
      'Acknowledges some limitations but lacks detail',
      'Shows partial reflection on past behavior',
      'Occasionally misaligns actions and stated values',
    ],
    weak: [
      'Deflects blame or avoids responsibility',
      'Shows little reflection',
      'Ignores feedback and external perspectives',
    ],
  },
  ps_leadership: {
    strong: [
      'Articulates clear goals and vision',
      'Empowers and supports team members',
      'Takes responsibility for outcomes',
      'Makes decisive, well-informed decisions',
    ],
    moderate: [
      'Sets goals but with limited clarity',
      'Provides partial support to their team',
      'Demonstrates partial accountability',
    ],
    weak: ['Avoids or delays difficult decisions', 'Fails to support team growth', 'Blames others for setbacks'],
  },
  ps_initiative_making: {
    strong: [
      'Identifies and addresses issues proactively',
      'Suggests new ideas or processes without prompting',
      'Takes measured risks to drive progress',
      'Follows through on self-directed actions',
    ],
    moderate: [
      'Acts mostly when directed',
      'Shows partial follow-through',
      'Demonstrates caution that limits innovation',
    ],
    weak: ['Waits for explicit instructions', 'Avoids responsibility', 'Does not propose improvements'],
  },
  ps_optimism: {
    strong: [
      'Maintains hope during setbacks',
      'Focuses on finding solutions',
      'Encourages others with realistic positivity',
      'Treats failures as learning opportunities',
    ],
    moderate: [
      'Expresses general positivity but wavers under stress',
      'Shifts between hope and doubt',
      'Encourages others inconsistently',
    ],
    weak: [
      'Frequent negativity or defeatism',
      'Dismisses potential solutions prematurely',
      'Does not inspire confidence or hope',
    ],
  },
};
