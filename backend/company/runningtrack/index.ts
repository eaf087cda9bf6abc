import type { Feature } from '../feature';
import { monthlyPlaces } from './monthlyPlaces';
import { runningTrack } from './runningTrack';

export const runningtrack: Feature[] = [runningTrack, monthlyPlaces];
