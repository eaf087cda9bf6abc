import type { Feature } from '../../feature';
import { trayAnswers } from './answering';
import { trayRequests } from './asking';
import { skillCatalogue } from './skills';
import { trayThreads } from './threads';

/** Requests in the tray of the home scene, and the threads that their answers create. */
export const tray: Feature[] = [skillCatalogue, trayRequests, trayAnswers, trayThreads];
