import { store } from '#/app/store';
import { townhallReload } from '#/shared/actions';

/** Milliseconds in which the back end counts what was written. */
const COUNTED = 3000;

/** Asks the lists to read again, also once the post is closed. */
export const reloadListsLater = (): void => void setTimeout(() => store.dispatch(townhallReload(true)), COUNTED);
