export function missingSettings(env: Record<string, string | undefined>): string | undefined;
