import type { ComponentProps } from 'react';
import { composeMail, openPage } from '#/shared/device/links';
import { textOr } from '#/shared/records/textOr';
import { palette } from '#/shared/style/palette';
import { Text } from './Text';

/** Kinds of links and what a tap on them opens. The first match counts. */
const links: readonly (readonly [RegExp, (text: string) => void])[] = [
  [/^(?:https?:\/\/|www\.)/i, (text) => openPage(text.replace(/^www\./i, 'https://$&'))],
  [/^[^@\s]+@/, (text) => composeMail(text)],
  [/^#/, (text) => openPage(`https://www.instagram.com/explore/tags/${encodeURIComponent(text.slice(1))}/`)],
  [/^@/, (text) => openPage(`https://twitter.com/${encodeURIComponent(text.slice(1))}`)],
  [/^[+\d]/, (text) => openPage(`tel:${text.replaceAll(/[^+\d]/g, '')}`)],
];

const urlPattern = String.raw`(?:https?:\/\/|www\.)[^\s<]*[^\s<.,;:!?)]`;
const emailPattern = String.raw`[\w.+-]+@[\w-]+(?:\.[\w-]+)+`;
const tagPattern = String.raw`(?<![\p{L}\p{M}\p{N}_])[#@][\p{L}\p{M}\p{N}_]+`;
const phonePattern = String.raw`(?<![\w.,])(?:\+\d|0\d)[\d -]{6,}\d`;
const linked = new RegExp(`(${[urlPattern, emailPattern, tagPattern, phonePattern].join('|')})`, 'gu');

/** `split` with a capturing group returns the links at odd indexes. */
const partsOf = (text: unknown): string[] => textOr('', text).split(linked);

type Props = Omit<ComponentProps<typeof Text>, 'children'> & { children: string | null | undefined };

/** Text in which URLs, e-mail addresses, phone numbers, #tags and @names can be tapped. */
export const LinkedText = ({ children, ...rest }: Props) => (
  <Text {...rest}>
    {partsOf(children).map((part, index) => {
      const open = index % 2 === 1 ? links.find(([fits]) => fits.test(part))?.[1] : undefined;
      return open ? (
        <Text key={index} role="link" color={palette.lagoon} onPress={() => open(part)}>
          {part}
        </Text>
      ) : (
        part
      );
    })}
  </Text>
);
