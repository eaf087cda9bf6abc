import { Component } from 'react';
import { Animated, StyleSheet, View, type ViewStyle } from 'react-native';
import { CircularProgress } from '#/shared/common/CircularProgress';
import { animateProgress, type RingProps } from '#/shared/common/ring';

/** `thickness` has no effect: the ring is what the circle in the middle leaves visible. */
interface Props extends RingProps {
  animationConfig?: object;
}

/** A ring that fills clockwise from the top: how much effort a text shows. */
export class ProgressCircle extends Component<Props> {
  private readonly own = new Animated.Value(this.props.shouldAnimateFirstValue ? 0 : this.number);

  private get number(): number {
    return typeof this.props.value === 'number' ? this.props.value : 0;
  }

  override componentDidMount(): void {
    if (this.props.shouldAnimateFirstValue && this.props.animationMethod) this.follow();
  }

  override componentDidUpdate(): void {
    this.props.onChange?.();
    this.follow();
  }

  private follow(): void {
    const { animationConfig = { duration: 200 }, ...manner } = this.props;
    if (!(this.props.value instanceof Animated.Value)) animateProgress(this.own, this.number, manner, animationConfig);
  }

  override render() {
    const { value, size = 64, color = '#4c90ff', unfilledColor = 'transparent', style, children } = this.props;
    return (
      <View style={[circle(size), style]}>
        <View pointerEvents="box-none" style={[circle(size), { backgroundColor: unfilledColor }]}>
          <CircularProgress
            fraction={value instanceof Animated.Value ? value : this.own}
            size={size}
            circle={{ backgroundColor: color }}
          />
          <View style={[StyleSheet.absoluteFill, styles.centred]}>
            <View style={styles.middle}>{children}</View>
          </View>
        </View>
      </View>
    );
  }
}

const circle = (size: number): ViewStyle => ({ width: size, height: size, borderRadius: size / 2 });

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  middle: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#351EA8',
  },
});
