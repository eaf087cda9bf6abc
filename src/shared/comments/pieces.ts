import type { Comment } from './comment';

/** A part of a text; an address or a named colleague can be tapped. */
export interface Piece {
  text: string;
  page?: string;
  /** Whose profile it leads to. */
  email?: string;
}

const address = /((?:https?:\/\/|www\.)[^\s<>"']*[^\s<>"'.,;:!?)\]])/iu;
const tag = /((?<![\p{L}\p{M}\p{N}_/&])[#@][\p{L}\p{M}\p{N}_]+)/u;

/** Between two parts of a cut text stands what was sought. */
const isFound = (place: number) => place % 2 === 1;

const cut = (text: string, sought: RegExp, pageOf: (found: string) => string): Piece[] =>
  text.split(sought).map((part, place) => (isFound(place) ? { text: part, page: pageOf(part) } : { text: part }));

const withPages = (text: string): Piece[] =>
  cut(text, address, (found) => (/^www/i.test(found) ? `https://${found}` : found));

const withNames = (piece: Piece, name: string, email: string): Piece[] =>
  piece.page || piece.email
    ? [piece]
    : piece.text.split(name).flatMap((text, place) => (place ? [{ text: name, email }, { text }] : [{ text }]));

/** Finds addresses, and those whom the writer has named, in a text. */
export function piecesOf(text: string, named: Comment['notifications'] = []): Piece[] {
  // "@Anna" is not "@Ann".
  const longestFirst = named.toSorted((a, b) => b.name.length - a.name.length);
  return longestFirst
    .reduce((pieces, { name, email }) => pieces.flatMap((piece) => withNames(piece, name, email)), withPages(text))
    .filter((piece) => piece.text);
}

const tagPage = (found: string): string =>
  found.startsWith('#')
    ? `https://www.instagram.com/explore/tags/${encodeURIComponent(found.slice(1))}`
    : `https://twitter.com/${encodeURIComponent(found.slice(1))}`;

/** Finds addresses in a text for everybody, where hashtags and names lead out into the world. */
export const publicPiecesOf = (text: string): Piece[] =>
  withPages(text)
    .flatMap((piece) => (piece.page ? [piece] : cut(piece.text, tag, tagPage)))
    .filter((piece) => piece.text);
