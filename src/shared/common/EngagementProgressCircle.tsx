import { Component } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { CircularProgress } from './CircularProgress';
import { animateProgress, type RingProps } from './ring';

interface Props extends RingProps {
  /** Duration of the animation in milliseconds. */
  _duration?: number;
}

const faint = '#00000029';

/** Ring that shows a user's engagement. */
export class EngagementProgressCircle extends Component<Props> {
  private readonly fraction = new Animated.Value(typeof this.props.value === 'number' ? this.props.value : 0);

  override componentDidMount(): void {
    if (this.props.shouldAnimateFirstValue && this.props.animationMethod) this.moveAs(this.props);
  }

  override componentDidUpdate(before: Props): void {
    before.onChange?.();
    // Re-renders with the same value must not start an animation.
    if (before.value !== this.props.value) this.moveAs(before);
  }

  /**
   * Animates to the current value with the previous props' animation: a changed one applies from the next update on.
   */
  private moveAs({ _duration, ...manner }: Props): void {
    const { value = 0 } = this.props;
    if (typeof value === 'number') animateProgress(this.fraction, value, manner, { duration: _duration });
  }

  override render() {
    const { value, size = 42, thickness = 3, color = faint, unfilledColor = faint, style, children } = this.props;
    const track = { width: size, height: size, borderRadius: size / 2, borderWidth: thickness };
    return (
      <View style={[{ width: size, height: size }, style]}>
        <View style={[styles.over, track, { borderColor: unfilledColor }]} />
        <CircularProgress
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
