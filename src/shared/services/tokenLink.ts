import { tokenPages } from '#/app/settings';

/**
 * Returns the URL of a web page about a person, whose e-mail address it contains encrypted: `openLink(await
 * tokenLink('performanceSummary', email))`. Empty if the page has none.
 */
export async function tokenLink(page: keyof typeof tokenPages, about: string): Promise<string> {
  const { address, passPhrase } = tokenPages[page];
  if (!address) return '';
  const { encrypt } = await import('./encrypt');
  return address + encodeURIComponent(encrypt(about, passPhrase));
}
