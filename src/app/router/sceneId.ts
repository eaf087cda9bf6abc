import { createContext } from 'react';

/** Tells a scene its own place in the stack. */
export const SceneId = createContext('');

/** Tells the parts of a scene whether it is the current one. */
export const SceneIsCurrent = createContext(true);
