import { StatusBar } from 'expo-status-bar';
import { againstWhite, palette } from '#/shared/style/palette';

interface Props {
  /** The colour behind them. Those of the scene above count, and what was drawn last in it. */
  on?: string;
  hidden?: boolean;
}

/** Clock, battery and signal, in the letters that can be read. Every scene begins with white ones. */
export const PhoneSigns = ({ on = palette.violet, hidden }: Props) => (
  <StatusBar style={againstWhite(on) < 3 ? 'dark' : 'light'} hidden={hidden} />
);
