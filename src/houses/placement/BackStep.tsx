import { FlatButton } from '#/shared/common/FlatButton';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';

export function BackStep({ onPress }: { onPress: () => void }) {
  const say = useSay();
  return (
    <FlatButton framed font="black" color={palette.white} onPress={onPress}>
      {say('BACK', 'กลับ')}
    </FlatButton>
  );
}
