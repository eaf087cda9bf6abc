import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type NavigationProp,
  type ParamListBase,
  type StackNavigationState,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import type { createNativeStackNavigator } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';
import { palette } from '#/shared/style/palette';

type Options = DefaultNavigatorOptions<
  ParamListBase,
  string | undefined,
  StackNavigationState<ParamListBase>,
  object,
  Record<never, never>,
  NavigationProp<ParamListBase>
>;

/**
 * The scenes, one above the other. What phones use brings headers, buttons and fields along for the browser, which no
 * scene shows and everybody would wait for.
 */
function Scenes(options: Options) {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, options);
  return render(
    <>
      {state.routes.map(({ key }, place) => (
        <View key={key} aria-hidden={place !== state.index} style={styles.scene}>
          {descriptors[key]?.render()}
        </View>
      ))}
    </>,
  );
}

export const createStack: typeof createNativeStackNavigator = createNavigatorFactory(Scenes);

const styles = StyleSheet.create({
  scene: { ...StyleSheet.absoluteFill, backgroundColor: palette.violet },
});
