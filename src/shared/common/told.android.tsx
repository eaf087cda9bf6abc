import { Text, type TextProps, View, type ViewProps } from 'react-native';

const live = (role: string | undefined) => (role === 'alert' ? 'assertive' : 'polite');

/** React Native reads neither role by itself. */
export const ToldView = (props: ViewProps) => <View aria-live={live(props.role)} {...props} />;
export const ToldText = (props: TextProps) => <Text aria-live={live(props.role)} {...props} />;
