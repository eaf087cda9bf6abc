import { storedFiles } from '#/app/settings';

/** Stores a file and returns the address under which everybody can load it. The signal ends it before that. */
export async function uploadFile(path: string, content: Blob, signal?: AbortSignal): Promise<string> {
  const { files, filesSdk: sdk } = await import('./sdk');
  const place = sdk.ref(files, path);
  const upload = sdk.uploadBytesResumable(place, content);
  const cancel = () => void upload.cancel();
  if (signal?.aborted) cancel();
  signal?.addEventListener('abort', cancel);
  await upload;
  return sdk.getDownloadURL(place);
}

/** The download address of a stored file. */
export async function fileAddress(path: string): Promise<string> {
  const { files, filesSdk: sdk } = await import('./sdk');
  return sdk.getDownloadURL(sdk.ref(files, path));
}

/** The same for a file that everybody may load, without asking the cloud. */
export const openFileAddress = (path: string): string => `${storedFiles}/o/${encodeURIComponent(path)}?alt=media`;
