import { Component, type ReactNode } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HalfTurns } from './HalfTurns';

const ANIMATION_TYPES = ['timing', 'spring', 'decay'] as const;

interface Props {
  /** The filled share, from 0 to 1, or an animated one that the caller moves. */
  value?: number | Animated.Value;
  size?: number;
  thickness?: number;
  color?: string;
  /** Colour of the track under the arc. */
  unfilledColor?: string;
  /** How the arc moves to a new value; it jumps without it. */
  animationMethod?: (typeof ANIMATION_TYPES)[number];
  _duration?: number;
  /** Reports the end of a move also for the value that the ring is first shown with. */
  shouldAnimateFirstValue?: boolean;
  /** Called at every update. */
  onChange?: () => void;
  onChangeAnimationEnd?: Animated.EndCallback;
  style?: StyleProp<ViewStyle>;
  /** Stands in the middle. */
  children?: ReactNode;
}

const faint = '#00000029';

/** A ring that shows how much somebody takes part. */
export class EngagementProgressCircle extends Component<Props> {
  private readonly fraction = new Animated.Value(typeof this.props.value === 'number' ? this.props.value : 0);

  override componentDidMount(): void {
    if (this.props.shouldAnimateFirstValue && this.props.animationMethod) this.moveAs(this.props);
  }

  override componentDidUpdate(before: Props): void {
    before.onChange?.();
    this.moveAs(before);
  }

  /** Moves to the present value in the manner of these props: a new manner holds from the next update on. */
  private moveAs({ animationMethod, _duration, onChangeAnimationEnd }: Props): void {
    const { value = 0 } = this.props;
    if (typeof value !== 'number') return;
    if (!animationMethod || !ANIMATION_TYPES.includes(animationMethod)) return this.fraction.setValue(value);
    const config = { toValue: value, duration: _duration, velocity: 0, useNativeDriver: true };
    Animated[animationMethod](this.fraction, config).start(onChangeAnimationEnd);
  }

  override render() {
    const { value, size = 42, thickness = 3, color = faint, unfilledColor = faint, style, children } = this.props;
    const track = { width: size, height: size, borderRadius: size / 2, borderWidth: thickness };
    return (
      <View style={[{ width: size, height: size }, style]}>
        <View style={[styles.over, track, { borderColor: unfilledColor }]} />
        <HalfTurns
          fraction={typeof value === 'object' ? value : this.fraction}
          size={size}
          circle={{ borderWidth: thickness, borderColor: color }}
        />
        <View style={[StyleSheet.absoluteFill, styles.content]}>{children}</View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  over: { position: 'absolute', pointerEvents: 'none' },
  content: { alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
});
