import { createContext } from 'react';

/** Tells a scene its own place in the stack. */
export const SceneId = createContext('');
