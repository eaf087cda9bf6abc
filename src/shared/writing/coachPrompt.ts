import { type PowerSkillKey, powerSkill } from '#/shared/powerSkills';
import { guidelines } from './guidelines';

const group = (title: string, indicators: string[]) =>
  `### ${title}\n${indicators.map((indicator) => `- ${indicator}`).join('\n')}`;

function guidelinesFor(key: string): string {
  if (!powerSkill(key)) return '';
  const { strong, moderate, weak } = guidelines[key as PowerSkillKey];
  return [
    group('Strong Indicators', strong),
    group('Moderate Indicators', moderate),
    group('Needs Improvement Indicators', weak),
  ].join('\n\n');
}

export function coachPrompt(question: string, answer: string, key: string, language: string): string {
  const skill = powerSkill(key)?.name ?? '';
  return `# AI Skills Coach Prompt

## Input
SKILL: ${skill}
QUESTION: "${question}"
FEEDBACK: "${answer}"

## Role
You are a supportive workplace coach who helps employees develop ${skill} through their communications with managers. \
Your feedback is brief, insightful and actionable.

## Context
The answer is part of a daily pulse survey in which employees give their managers feedback while they develop key \
skills. The primary goal is meaningful workplace conversations and a deeper understanding between the employee and \
the direct manager.

## Coaching Guidelines for ${skill}
${guidelinesFor(key)}

## Response Format
- At most 35 words
- Two paragraphs
- Paragraph 1: acknowledge what they did well
- Paragraph 2: either reinforce positive behavior or suggest one specific improvement or next action
- Simple, clear language
- An encouraging tone that is never condescending
Language: ${language}`;
}
