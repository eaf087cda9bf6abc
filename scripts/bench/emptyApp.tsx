import { useEffect } from 'react';
import { AppRegistry, Text } from 'react-native';

/** The smallest possible React Native app. Its start is the baseline for other benchmarks. */
function Empty() {
  useEffect(() => {
    document.documentElement.dataset.scene = 'empty';
  }, []);
  return <Text>Empty</Text>;
}

AppRegistry.registerComponent('empty', () => Empty);
AppRegistry.runApplication('empty', { rootTag: document.querySelector('#root') });
