import { StyleSheet, View } from 'react-native';
import { QuizHeader } from '#/questions/header/QuizHeader';

/** Who is signed in and what they own. `coin` is a balance that the scene before this one knew of. */
export function Header({ coin }: { coin?: number }) {
  return (
    <View style={styles.header} pointerEvents="box-none">
      <QuizHeader type="end" coin={coin} />
    </View>
  );
}

const styles = StyleSheet.create({ header: { position: 'absolute', top: 0, left: 0, right: 0, height: 150 } });
