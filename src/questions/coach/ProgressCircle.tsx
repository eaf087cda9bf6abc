import { Component, type ReactNode } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

const animations = { timing: Animated.timing, spring: Animated.spring, decay: Animated.decay };

interface Props {
  /** Share of the ring that is filled, 0 to 1, or an animated value that the ring follows. One kind for its whole life. */
  value?: number | Animated.Value;
  size?: number;
  /** Changes nothing: the band is what the middle leaves free. */
  thickness?: number;
  color?: string;
  unfilledColor?: string;
  /** How the ring moves to a new value; without it the ring jumps there. */
  animationMethod?: keyof typeof animations;
  animationConfig?: object;
  /** Grows from 0 to its first value. */
  shouldAnimateFirstValue?: boolean;
  onChange?(): void;
  onChangeAnimationEnd?: Animated.EndCallback;
  style?: StyleProp<ViewStyle>;
  /** Stands in the middle. */
  children?: ReactNode;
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
    const { value, animationMethod, animationConfig = { duration: 200 }, onChangeAnimationEnd } = this.props;
    if (value instanceof Animated.Value) return;
    if (!animationMethod) return this.own.setValue(this.number);
    const config = { toValue: this.number, velocity: 0, useNativeDriver: true, ...animationConfig };
    animations[animationMethod](this.own, config).start(onChangeAnimationEnd);
  }

  /** Half a disc of colour turns out from behind the edge that clips it. */
  private renderHalfCircle(half: 'left' | 'right') {
    const { value, size = 64, color = '#4c90ff', style } = this.props;
    const turned = value instanceof Animated.Value ? value : this.own;
    const rotate = turned.interpolate({
      inputRange: half === 'left' ? [0.5, 1] : [0, 0.5],
      outputRange: half === 'left' ? ['-180deg', '0deg'] : ['180deg', '0deg'],
      extrapolate: 'clamp',
    });
    const container = [styles.half, { width: size / 2, height: size }];
    return (
      <View pointerEvents="none" style={[container, style, half === 'right' && styles.flipped]}>
        <Animated.View style={{ width: size, height: size, transform: [{ rotate }] }}>
          <View style={container}>
            <View style={[circle(size), { backgroundColor: color }]} />
          </View>
        </Animated.View>
      </View>
    );
  }

  override render() {
    const { size = 64, unfilledColor = 'transparent', style, children } = this.props;
    return (
      <View style={[styles.row, circle(size), style]}>
        <View pointerEvents="box-none" style={[circle(size), { backgroundColor: unfilledColor }]}>
          <View pointerEvents="none" style={styles.row}>
            {this.renderHalfCircle('left')}
            {this.renderHalfCircle('right')}
          </View>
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
  row: { flexDirection: 'row' },
  half: { overflow: 'hidden' },
  flipped: { transform: [{ scaleX: -1 }] },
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
