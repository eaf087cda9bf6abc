import type { ComponentType } from 'react';
import type { Period } from '#/shared/running/records';
import { Growth } from './growth/Growth';
import { Health } from './health/Health';
import { ThisMonth } from './month/ThisMonth';
import { Notices } from './notices/Notices';
import { LastMonth } from './results/LastMonth';
import { StagePanel } from './stages/StagePanel';

/** All that the scene tells a panel. */
export interface PanelProps {
  /** The period that is chosen above the track. */
  period: Period;
  /** Opens the avatar picker on an avatar. */
  showAvatar: (avatar: string) => void;
}

type Panels = Readonly<Record<string, ComponentType<PanelProps>>>;

/*
 * To add a panel: give it a folder of its own beside this file, and name it here. It keeps its own state, opens its own
 * dialogs and reads for itself what it shows; records that several panels follow have their hooks in `./race`.
 */

/** The cards below the track, from top to bottom. */
export const cards: Panels = { ThisMonth, Growth, StagePanel, LastMonth };

/** What comes over the scene by itself. The later lies above the earlier. */
export const overlays: Panels = { Notices, Health };
