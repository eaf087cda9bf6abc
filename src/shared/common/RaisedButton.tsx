import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { darker, palette } from '#/shared/style/palette';
import { Picture } from './Picture';
import { getImagePoint } from './points';
import { type Font, Text, TextLanguage } from './Text';
import { Touch, useSinking } from './Touch';

interface Press {
  onPress?: () => void;
}
interface Colours {
  backgroundColor: string;
  borderColor: string;
}
interface Points {
  /** "gems"; anything else means coins. */
  pointType?: string;
  pointVal?: number | string;
}
interface Caption {
  children?: ReactNode;
}

interface BaseProps extends Press, Colours, Caption {
  style?: StyleProp<ViewStyle>;
}

/** Button with a raised edge in another colour. A press pushes it down. */
function RaisedButton({ onPress, backgroundColor, borderColor, style, children }: BaseProps) {
  const [sunk, press] = useSinking(2);
  return (
    <Touch onPress={onPress} {...press} style={[styles.button, style]}>
      <View style={[styles.lip, { backgroundColor: borderColor }]} />
      <View style={[styles.face, { backgroundColor }, sunk]}>{children}</View>
    </Touch>
  );
}

interface LabelProps extends Caption {
  font?: Font;
  size?: number;
  color?: string;
  fixed?: boolean;
}

const Label = ({ font = 'black', size = 16, color = palette.ink, fixed, children }: LabelProps) => (
  <Text font={font} size={size} color={color} fixed={fixed} maxFontSizeMultiplier={1.5} style={styles.label}>
    {children}
  </Text>
);

const PointPicture = ({ pointType, pointVal }: Points) => (
  <View style={styles.point}>
    <Picture source={getImagePoint(pointType, pointVal)} width={32} height={32} />
  </View>
);

const white = { backgroundColor: palette.white, borderColor: palette.fog };

/** Captions of three lines are too high for the button, so they get a smaller font. */
const isLong = (caption: ReactNode) => typeof caption === 'string' && caption.length > 34;

/** Answer of a multiple-choice question, with a picture of the points that it earns. */
export function CardQuiz({
  onPress,
  language,
  pointType,
  pointVal,
  children,
}: Press & Points & Caption & { language?: string }) {
  const thai = language === 'th';
  return (
    <TextLanguage.Provider value={language}>
      <RaisedButton {...white} onPress={onPress} style={styles.answer}>
        <View style={styles.counterweight} />
        <Label font={thai ? 'regular' : 'black'} size={isLong(children) ? 13 : 16}>
          {' '}
          {children}
          {thai && ' '}
        </Label>
        <PointPicture pointType={pointType} pointVal={pointVal} />
      </RaisedButton>
    </TextLanguage.Provider>
  );
}

export const SkipButton = ({ onPress, children }: Press & Caption) => (
  <RaisedButton onPress={onPress} backgroundColor={palette.slate} borderColor={darker(palette.slate, 0.45)}>
    <Label color={palette.white}>{children}</Label>
  </RaisedButton>
);

export const SubmitButton = ({ onPress, ...points }: Press & Points) => (
  <RaisedButton {...white} onPress={onPress}>
    <Label> SUBMIT </Label>
    <PointPicture {...points} />
  </RaisedButton>
);

/** Button that continues. With points, their picture shows at its end. */
export const WhiteButton = ({ onPress, children, ...points }: Press & Points & Caption) => (
  <RaisedButton {...white} onPress={onPress}>
    {points.pointVal !== undefined && <View style={styles.counterweight} />}
    <Label fixed>{children}</Label>
    {points.pointVal !== undefined && <PointPicture {...points} />}
  </RaisedButton>
);

export const SubmitButton2 = ({ onPress }: Press) => (
  <RaisedButton {...white} onPress={onPress}>
    <Label> SUBMIT </Label>
  </RaisedButton>
);

export const SubmitButtonTH = ({ onPress, ...points }: Press & Points) => (
  <TextLanguage.Provider value="th">
    <RaisedButton {...white} onPress={onPress}>
      <Label> ส่ง </Label>
      <PointPicture {...points} />
    </RaisedButton>
  </TextLanguage.Provider>
);

export const CardSendGift = ({ children, ...rest }: Press & Colours & Caption) => (
  <RaisedButton {...rest}>
    <Label color={palette.white} fixed>
      {' '}
      {children}{' '}
    </Label>
  </RaisedButton>
);

const styles = StyleSheet.create({
  button: { minHeight: 52, paddingBottom: 2 },
  answer: { marginHorizontal: 40, marginBottom: 9 },
  lip: {
    position: 'absolute',
    left: 2,
    right: 2,
    bottom: 0,
    height: 13,
    borderBottomLeftRadius: 6,
    borderBottomRightRadius: 6,
  },
  face: { minHeight: 50, borderRadius: 6, flexDirection: 'row', alignItems: 'center' },
  label: { flex: 1, textAlign: 'center' },
  point: { width: 32, height: 32, marginLeft: 8, marginRight: 20 },
  counterweight: { width: 32, marginLeft: 20, marginRight: 8 },
});
