/** Shares an image from a URL with another app. Calls `opens` when the system's share sheet is about to open. */
export type SharePicture = (url: string, opens?: () => void) => Promise<void>;

/** Downloads the image if the browser can't share files. */
export const sharePicture: SharePicture = async (url, opens) => {
  const content = await (await fetch(url)).blob();
  const file = new File([content], `brevola.${content.type.split('/')[1] ?? 'png'}`, { type: content.type });
  opens?.();
  if (navigator.canShare?.({ files: [file] })) {
    // Rejects if the user cancels.
    await navigator.share({ files: [file] }).catch(() => undefined);
    return;
  }
  const link = document.createElement('a');
  link.href = URL.createObjectURL(file);
  link.download = file.name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
};
