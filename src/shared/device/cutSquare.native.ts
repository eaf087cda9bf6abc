import type { PickedFile } from './files';

/** The phone's own picker lets the user cut the picture. */
export const cutSquare = async (picture: PickedFile): Promise<PickedFile> => picture;
