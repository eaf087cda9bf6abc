import { useEffect } from 'react';
import { AppRegistry, Text } from 'react-native';

/** One text: nothing made of React Native can be there sooner. */
function Empty() {
  useEffect(() => {
    document.documentElement.dataset.scene = 'empty';
  }, []);
  return <Text>Empty</Text>;
}

AppRegistry.registerComponent('empty', () => Empty);
AppRegistry.runApplication('empty', { rootTag: document.querySelector('#root') });
