/** The phone's own picker has let the user cut the picture. */
export const cutSquare = async (uri: string) => ({ uri });
