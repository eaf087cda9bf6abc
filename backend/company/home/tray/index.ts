import type { Feature } from '../../feature';
import { trayAnswers } from './answering';
import { trayRequests } from './asking';
import { skillCatalogue } from './skills';
import { trayThreads } from './threads';

/** Requests that wait in the tray of the home scene, and what becomes of their answers. */
export const tray: Feature[] = [skillCatalogue, trayRequests, trayAnswers, trayThreads];
