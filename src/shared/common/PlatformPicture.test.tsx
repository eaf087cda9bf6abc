import { render, screen } from '@testing-library/react-native';
import { Image as PlainImage, Platform } from 'react-native';
import { PlatformPicture } from './PlatformPicture';

const stored = 'https://storage.test/v0/b/brevola/o/townhall%2Fdemo%2Fcat';

test.each([
  ['android', `${stored}.gif?alt=media&token=1`, true],
  ['android', 'file:///cache/CAT.GIF', true],
  ['android', `${stored}.jpg?alt=media&token=.gif`, false],
  ['ios', `${stored}.gif?alt=media&token=1`, false],
] as const)("%s shows %s with React Native's own `Image`: %s", (platform, uri, own) => {
  jest.replaceProperty(Platform, 'OS', platform);
  render(<PlatformPicture source={uri} fit="cover" label="Cat" style={{ width: 40 }} />);
  expect(screen.getByLabelText('Cat')).toBeOnTheScreen();
  expect(screen.UNSAFE_queryAllByType(PlainImage)).toHaveLength(own ? 1 : 0);
});
