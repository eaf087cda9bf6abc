export function useSceneMark(_id: string, _arrived: boolean): void {}
