import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { registerRootComponent } from 'expo';
import { useEffect } from 'react';
import { Text } from 'react-native';

const Stack = createNativeStackNavigator();

/** What the libraries cost before the app has done anything. */
const Empty = () => {
  useEffect(() => {
    document.documentElement.dataset.scene = 'empty';
  }, []);
  return <Text>Empty</Text>;
};

registerRootComponent(() => (
  <NavigationContainer>
    <Stack.Navigator>
      <Stack.Screen name="empty" component={Empty} />
    </Stack.Navigator>
  </NavigationContainer>
));
