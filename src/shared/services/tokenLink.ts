import { tokenPages } from '#/app/settings';

/**
 * The address of a web page that shows something about a person, whom only the page can read from it:
 * `openLink(await tokenLink('performanceSummary', email))`.
 */
export async function tokenLink(page: keyof typeof tokenPages, about: string): Promise<string> {
  const { address, passPhrase } = tokenPages[page];
  const { encrypt } = await import('./encrypt');
  return address + encodeURIComponent(encrypt(about, passPhrase));
}
