import { store } from '#/app/store';
import { setUserRunning } from '#/shared/actions';
import { TrackPage } from '../TrackPage';

/**
 * Base class of scenes to choose runners. Sets `setUserRunning` in the store when they close, since the choice may have
 * changed.
 */
export abstract class FollowPage extends TrackPage {
  protected override opened(): void {
    store.dispatch(setUserRunning('N'));
  }

  protected override closed(): void {
    store.dispatch(setUserRunning('Y'));
  }
}
