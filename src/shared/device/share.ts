/** Gives a picture of the web to another app. Tells when that is about to ask the user for the app. */
export type SharePicture = (address: string, opens?: () => void) => Promise<void>;

/** A browser that cannot share keeps the picture among its downloads. */
export const sharePicture: SharePicture = async (address, opens) => {
  const content = await (await fetch(address)).blob();
  const file = new File([content], `brevola.${content.type.split('/')[1] ?? 'png'}`, { type: content.type });
  opens?.();
  if (navigator.canShare?.({ files: [file] })) {
    // Rejects when the user changes their mind.
    await navigator.share({ files: [file] }).catch(() => undefined);
    return;
  }
  const link = document.createElement('a');
  link.href = URL.createObjectURL(file);
  link.download = file.name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
};
