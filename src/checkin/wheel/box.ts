import { StyleSheet } from 'react-native';

/** The box in the middle of the scene: first the milestone, then the prize. */
export const box = StyleSheet.create({
  frame: {
    minHeight: 250,
    marginHorizontal: 24,
    paddingVertical: 16,
    paddingHorizontal: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: 'rgba(41, 26, 131, 0.45)',
  },
  text: { textAlign: 'center', marginTop: 4 },
});
