export function fontsOf(root: string): { name: string; path: string }[];
