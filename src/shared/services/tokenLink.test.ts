import { tokenLink } from './tokenLink';

jest.mock('expo-crypto', () => ({ getRandomBytes: () => Uint8Array.of(1, 2, 3, 4, 5, 6, 7, 8) }));
jest.mock('#/app/settings', () => ({
  tokenPages: {
    relationshipMap: { address: 'https://x.com/map?code=', passPhrase: 'open sesame' },
    rewardMessage: { address: '', passPhrase: 'open sesame' },
  },
}));

test('the URL contains the encrypted e-mail address', async () => {
  const link = await tokenLink('relationshipMap', 'demo===ploy.สุข@demo.test');
  // openssl enc -aes-256-cbc -md md5 -base64 -A -S 0102030405060708 -pass 'pass:open sesame'
  const sealed = 'U2FsdGVkX18BAgMEBQYHCNnuDChBmOEeHQcQe4T+ZxzAjtW8K/kwqKdvFsyoMtBN';
  expect(link).toBe(`https://x.com/map?code=${encodeURIComponent(sealed)}`);
});

test('without a web site there is no URL', async () => {
  expect(await tokenLink('rewardMessage', 'ploy@demo.test')).toBe('');
});
