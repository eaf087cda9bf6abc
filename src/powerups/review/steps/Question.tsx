import { Text, useTextLanguage } from '#/shared/common/Text';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';

type Parts = readonly [before: string, about: string, after: string];

interface Props {
  /** Texts around the name. The middle part is underlined. */
  parts: { english: Parts; thai: Parts };
  name: string;
}

/** A question about a person. In some languages the name is followed by an extra word, which is empty in English. */
export function Question({ parts, name }: Props) {
  const say = useSay();
  const thai = useTextLanguage() === 'th';
  const [before, about, after] = thai ? parts.thai : parts.english.map((part) => say(part));
  const start = [before, name, thai ? '' : say('has')].filter(Boolean).join(' ');
  return (
    <Text font="bold" size={16} color={palette.ink} role="heading" style={{ lineHeight: 23 }}>
      {start}{' '}
      <Text font="bold" style={{ textDecorationLine: 'underline' }}>
        {about}
      </Text>{' '}
      {after}
    </Text>
  );
}
