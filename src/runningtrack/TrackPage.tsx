import type { ReactNode } from 'react';
import { store } from '#/app/store';
import { backRunning } from '#/shared/actions';
import { EnglishOrThai } from '#/shared/common/Text';
import { Scene } from '#/shared/scene/Scene';

/** Base class of scenes that open above the track. Sets `backRunning` in the store when they close. */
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

/** Colour of the grass beside the lanes. */
export const TURF = '#218163';
