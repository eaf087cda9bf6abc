export const documentsHost = (hostname: string): string => hostname;
