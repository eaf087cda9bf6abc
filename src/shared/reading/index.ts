export { type Change, Changes, useAllLatest, useLatest, useLatestOf } from './Changes';
export { pagesOf } from './pagesOf';
export { kept, type Reader } from './question';
export type { Reading } from './reading';
export { remembered } from './remembered';
export { together } from './together';
export { type Follower, useFollowed } from './useFollowed';
export { type Page, usePages } from './usePages';
export { useRecord } from './useRecord';
