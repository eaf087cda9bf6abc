export function useSceneMark(_id: string): void {}
