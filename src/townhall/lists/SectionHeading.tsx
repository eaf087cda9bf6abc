import { Text } from '#/shared/common/Text';
import { useSay, type Wording } from '#/shared/language';
import { palette } from '#/shared/style/palette';

export function SectionHeading({ value }: { value: Wording }) {
  const say = useSay();
  return (
    <Text size={11} color={palette.slate} role="heading" style={{ paddingTop: 12, paddingHorizontal: 16 }}>
      {say(...value)}
    </Text>
  );
}
