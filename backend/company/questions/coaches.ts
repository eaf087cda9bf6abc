import type { Feature } from '../feature';
import { uploadPicture } from '../pictures';

/** Coaches whom users without a manager can choose as readers of their answers. */
const coaches = [
  {
    name: 'Maya',
    title: 'The Encourager',
    impact: 'Helps you see what already works',
    philosophy: 'Progress grows where we notice it. Maya looks for the strength in what you write and builds on it.',
    style: 'Warm and patient, with a question at the right moment',
    focus_areas: ['Confidence', 'Wellbeing', 'Relationships'],
  },
  {
    name: 'Theo',
    title: 'The Straight Talker',
    impact: 'Gets you from thinking to doing',
    philosophy:
      'A clear next step beats a perfect plan. Theo tells you what he sees and asks what you will do tomorrow.',
    style: 'Direct, practical and fair',
    focus_areas: ['Focus', 'Decisions', 'Priorities'],
  },
  {
    name: 'Anya',
    title: 'The Explorer',
    impact: 'Shows you the other side of the question',
    philosophy: 'Most problems have a second answer. Anya turns them round until you find yours.',
    style: 'Curious and playful, never in a hurry',
    focus_areas: ['Creativity', 'Learning', 'Problem solving'],
  },
];

export const personalCoaches: Feature = {
  name: 'personalCoaches',
  seed(cloud) {
    for (const [index, coach] of coaches.entries()) {
      const profile_image = uploadPicture(cloud, `coach-${index + 1}.png`);
      cloud.set(`personal_coach/coach-${index + 1}`, { ...coach, profile_image });
    }
  },
};
