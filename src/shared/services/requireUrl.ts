/** Throws if an optional service has no URL: a browser would send what the user has typed to the web host instead. */
export function requireUrl(url: string): string {
  if (!url) throw new Error('The service has no URL');
  return url;
}
