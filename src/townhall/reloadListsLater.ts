import { store } from '#/app/store';
import { townhallReload } from '#/shared/actions';

/** Milliseconds that the back end may take to update a post's counters. */
const COUNTED = 3000;

/** Makes the lists refetch then, even if the post has been closed. */
export const reloadListsLater = (): void => void setTimeout(() => store.dispatch(townhallReload(true)), COUNTED);
