import { Component, type ReactNode } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HalfTurns } from '#/shared/common/HalfTurns';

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

  override render() {
    const { value, size = 64, color = '#4c90ff', unfilledColor = 'transparent', style, children } = this.props;
    return (
      <View style={[circle(size), style]}>
        <View pointerEvents="box-none" style={[circle(size), { backgroundColor: unfilledColor }]}>
          <HalfTurns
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
