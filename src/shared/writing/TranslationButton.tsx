import type { ComponentProps } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';

interface Props extends Pick<ComponentProps<typeof Text>, 'font' | 'color'> {
  shown: boolean;
  onChange: (shown: boolean) => void;
  style?: StyleProp<ViewStyle>;
}

/** Shows or hides the translation of the text above it. */
export function TranslationButton({ shown, onChange, style, ...text }: Props) {
  const say = useSay();
  return (
    <Touch onPress={() => onChange(!shown)} style={[{ alignSelf: 'flex-start' }, style]}>
      <Text size={12} {...text}>
        {shown ? say('Hide Translation', 'ซ่อนแปลภาษา') : say('Translate', 'แปลภาษา')}
      </Text>
    </Touch>
  );
}
