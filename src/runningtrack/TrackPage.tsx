import type { ReactNode } from 'react';
import { store } from '#/app/store';
import { backRunning } from '#/shared/actions';
import { EnglishOrThai } from '#/shared/common/Text';
import { Scene } from '#/shared/scene/Scene';

/** A page over the track. The store tells the track below when it has closed. */
export abstract class TrackPage<P = object> extends Scene<P> {
  protected override opened(): void {
    store.dispatch(backRunning(false));
  }

  protected override closed(): void {
    store.dispatch(backRunning(true));
  }

  protected abstract page(): ReactNode;

  override render() {
    return <EnglishOrThai>{this.page()}</EnglishOrThai>;
  }
}

/** Of the turf beside the lanes. */
export const TURF = '#218163';
