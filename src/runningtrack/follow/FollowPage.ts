import { store } from '#/app/store';
import { setUserRunning } from '#/shared/actions';
import { TrackPage } from '../TrackPage';

/** A page on which the user chooses runners. The store tells the track below that others may be followed now. */
export abstract class FollowPage extends TrackPage {
  protected override opened(): void {
    store.dispatch(setUserRunning('N'));
  }

  protected override closed(): void {
    store.dispatch(setUserRunning('Y'));
  }
}
