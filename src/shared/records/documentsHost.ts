/**
 * A browser opens six connections to a host, and every tab keeps two: from three tabs on, requests would hang.
 * So each tab calls the local cloud by a name of its own.
 */
export const documentsHost = (hostname: string): string =>
  hostname === 'localhost' ? `t${Math.random().toString(36).slice(2, 10)}.localhost` : hostname;
