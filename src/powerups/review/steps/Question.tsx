import { Text, useTextLanguage } from '#/shared/common/Text';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';

type Parts = readonly [before: string, about: string, after: string];

interface Props {
  /** What stands around the name; the middle part is underlined. */
  parts: { english: Parts; thai: Parts };
  name: string;
}

/** A question about somebody. After the name some languages need a word that English lacks. */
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
