import type { Feature } from '../feature';
import { runningTrack } from './runningTrack';

export const runningtrack: Feature[] = [runningTrack];
