import { fetchedLater } from '#/shared/scene/fetchedLater';
import type { PanZoomProps } from './PanZoom';

export type { PanZoomControls } from './PanZoom';
export type { Place } from './place';

/** It brings the library of gestures, which would otherwise come with what all scenes share. */
export const PanZoom = fetchedLater<PanZoomProps>(() => import('./PanZoom').then((module) => module.PanZoom));
