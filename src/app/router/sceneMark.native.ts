import type { SceneKey } from './scenes';

export function noteScene(_key: SceneKey | undefined): void {}
