import { resizePicture } from './resizePicture';

const mockHeld = new Set<string>();

jest.mock('expo-file-system', () => ({
  File: class {
    size = 9;
  },
}));
jest.mock('expo-image-manipulator', () => {
  const hold = <T extends object>(name: string, rest: T) => {
    mockHeld.add(name);
    return { ...rest, release: () => mockHeld.delete(name) };
  };
  const picture = (name: string, width: number) =>
    hold(name, { name, width, height: 10, saveAsync: async () => ({ uri: `file:///${name}`, width, height: 10 }) });
  const manipulate = (source: string | { name: string }) => {
    const name = typeof source === 'string' ? source : `smaller ${source.name}`;
    const step = hold(`step to ${name}`, {
      renderAsync: async () => picture(name, typeof source === 'string' ? 4000 : 640),
      resize: () => step,
    });
    return step;
  };
  return { ImageManipulator: { manipulate }, SaveFormat: { JPEG: 'jpeg' } };
});

test.each([
  ['a large picture', 640, 'file:///smaller photo'],
  ['a small picture', 5000, 'file:///photo'],
])('all native objects are released after %s', async (_, most, uri) => {
  expect(await resizePicture('photo', most)).toMatchObject({ uri });
  expect([...mockHeld]).toEqual([]);
});
