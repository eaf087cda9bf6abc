import type { ComponentProps } from 'react';
import { useSay } from '#/shared/language';
import { Touch } from './Touch';

/** Around the cross that puts something away: it has no words of its own. */
export const CloseTouch = (touch: Omit<ComponentProps<typeof Touch>, 'label'>) => (
  <Touch {...touch} label={useSay()('Close', 'ปิด')} />
);
