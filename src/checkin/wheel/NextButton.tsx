import { WhiteButton } from '#/shared/common/RaisedButton';
import { useSay } from '#/shared/language';

/** Button that opens the wheel (`spins`) or continues the check-in. */
export function NextButton({ spins = false, onPress }: { spins?: boolean; onPress: () => void }) {
  const say = useSay();
  return (
    <WhiteButton onPress={onPress}>{spins ? say('SPIN THE WHEEL', 'หมุนวงล้อ') : say('CONTINUE', 'ใช้งานต่อ')}</WhiteButton>
  );
}
