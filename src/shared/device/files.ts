import { getDocumentAsync } from 'expo-document-picker';
import {
  type ImagePickerAsset,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import { cutSquare } from './cutSquare';

export interface PickedFile {
  /** Shows the file on this device; `contentOf` reads it. */
  uri: string;
  name: string;
  type: string;
  size: number;
}

const pictureFile = ({ uri, fileName, mimeType, fileSize }: ImagePickerAsset): PickedFile => ({
  uri,
  name: fileName ?? uri.slice(uri.lastIndexOf('/') + 1),
  type: mimeType ?? 'image/jpeg',
  size: fileSize ?? 0,
});

/** A square picture; undefined when none was chosen. */
export async function pickSquarePicture(from: 'library' | 'camera'): Promise<PickedFile | undefined> {
  if (from === 'camera' && !(await requestCameraPermissionsAsync()).granted) return undefined;
  const launch = from === 'camera' ? launchCameraAsync : launchImageLibraryAsync;
  const { assets } = await launch({ mediaTypes: 'images', allowsEditing: true, aspect: [1, 1] });
  const [picked] = assets?.map(pictureFile) ?? [];
  return picked && { ...picked, ...(await cutSquare(picked.uri)) };
}

/** Files of these types, such as "image/*" or "application/pdf"; none when the user changed their mind. */
export async function pickFiles(types: string[], multiple: boolean): Promise<PickedFile[]> {
  const { assets } = await getDocumentAsync({ type: types, multiple, base64: false });
  return (assets ?? []).map(({ uri, name, mimeType = '', size = 0 }) => ({ uri, name, type: mimeType, size }));
}

/** What `uploadFile` stores. */
export const contentOf = async ({ uri }: Pick<PickedFile, 'uri'>): Promise<Blob> => (await fetch(uri)).blob();
