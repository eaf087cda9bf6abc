import { Linking } from 'react-native';
import { composeMail, openPage } from './links';

test.each([
  ['an empty mail', ['a@x.test'], 'mailto:a@x.test'],
  ['several recipients', [['a@x.test', 'b@x.test']], 'mailto:a@x.test,b@x.test'],
  [
    'characters that need encoding',
    ['a@x.test', { subject: 'Re: Q&A #1?', body: 'Hi,\n50% done' }],
    'mailto:a@x.test?subject=Re%3A%20Q%26A%20%231%3F&body=Hi%2C%0A50%25%20done',
  ],
  ['no parameters from an e-mail address', ['a@x.test?bcc=b@x.test'], 'mailto:a@x.test%3Fbcc%3Db%40x.test'],
])('an e-mail opens with %s', (_, args, address) => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  composeMail(...(args as Parameters<typeof composeMail>));
  expect(open).toHaveBeenLastCalledWith(address);
});

test('a page that is not configured does not crash the app', () => {
  jest.spyOn(Linking, 'openURL').mockImplementation(() => {
    throw new Error('Invalid URL: should not be empty');
  });
  expect(() => openPage('')).not.toThrow();
});
