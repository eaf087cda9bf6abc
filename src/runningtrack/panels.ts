import type { ComponentType } from 'react';
import type { Period } from '#/shared/running/records';
import { Growth } from './growth/Growth';
import { Health } from './health/Health';
import { ThisMonth } from './month/ThisMonth';
import { Notices } from './notices/Notices';
import { LastMonth } from './results/LastMonth';
import { StagePanel } from './stages/StagePanel';

/** Props of every panel. */
export interface PanelProps {
  /** The selected period. */
  period: Period;
  /** Opens the avatar picker at this avatar. */
  showAvatar: (avatar: string) => void;
}

type Panels = Readonly<Record<string, ComponentType<PanelProps>>>;

/*
 * To add a panel, create a folder beside this file and list the component here. It has its own state and dialogs, and
 * fetches its own records. Hooks for records that several panels watch are in `./race`.
 */

/** The cards below the track, from top to bottom. */
export const cards: Panels = { ThisMonth, Growth, StagePanel, LastMonth };

/** Components that open dialogs above the scene by themselves. Later ones render on top. */
export const overlays: Panels = { Notices, Health };
