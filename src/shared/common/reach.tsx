import type { ViewStyle } from 'react-native';

/** The smallest area that a finger hits with ease. */
export const FINGER = 44;

interface Reach {
  /** For the control itself. */
  props: object;
  style?: ViewStyle;
  /** Drawn first inside it. */
  layer?: React.ReactNode;
}

// Under everything that is drawn around the control: a neighbour keeps its own taps.
const lowest = { zIndex: 'auto' } as unknown as ViewStyle;
// A plain element, as nearly every control has one: a view would cost as much as the control's own.
const layer = (
  <div
    style={{
      position: 'absolute',
      zIndex: -1,
      left: '50%',
      top: '50%',
      width: '100%',
      height: '100%',
      minWidth: FINGER,
      minHeight: FINGER,
      transform: 'translate(-50%, -50%)',
    }}
  />
);

/** Lets a small control be hit as if it were as large as a fingertip. What is drawn stays as it is. */
export const useReach = (): Reach => ({ props: {}, style: lowest, layer });
