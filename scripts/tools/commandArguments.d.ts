export function unknownArgument(name: string, args: readonly string[]): string | undefined;
export function helpText(name: string): string;
