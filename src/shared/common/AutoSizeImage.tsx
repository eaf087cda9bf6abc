import { Image } from 'react-native';
import { kept, useRecord } from '#/shared/reading';
import { Picture } from './Picture';

const SECONDS = 86_400;

/** How wide a picture is for its height. */
const readShape = kept(SECONDS, async (uri: string) => {
  const [width, height] = await new Promise<[number, number]>((resolve, reject) =>
    Image.getSize(uri, (...size) => resolve(size), reject),
  );
  return width && height ? width / height : 1;
});

interface Props {
  uri: string;
  width?: number;
  height?: number;
}

/** A picture as a whole, as wide as its place or as given. It takes no room until its shape is known. */
export function AutoSizeImage({ uri, width, height }: Props) {
  const { record: shape } = useRecord(readShape, uri);
  if (!shape) return null;
  return (
    <Picture
      source={uri}
      width={width ?? (height ? undefined : '100%')}
      height={height}
      style={{ aspectRatio: shape }}
    />
  );
}
