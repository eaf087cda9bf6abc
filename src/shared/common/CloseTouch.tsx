import type { ComponentProps } from 'react';
import { useSay } from '#/shared/language';
import { Touch } from './Touch';

/** Wraps a close icon, which has no text, and labels it for screen readers. */
export const CloseTouch = (touch: Omit<ComponentProps<typeof Touch>, 'label'>) => (
  <Touch {...touch} label={useSay()('Close', 'ปิด')} />
);
