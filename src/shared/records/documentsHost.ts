/**
 * Returns the host for Firestore requests. Browsers allow six connections per host, and every tab keeps two open: from
 * three tabs on, requests would hang. So each tab uses its own subdomain of the local cloud.
 */
export const documentsHost = (hostname: string): string =>
  hostname === 'localhost' ? `t${Math.random().toString(36).slice(2, 10)}.localhost` : hostname;
