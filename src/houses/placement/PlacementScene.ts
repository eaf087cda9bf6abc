import { open } from '#/app/router';
import { Scene } from '#/shared/scene/Scene';

/** A step on the way into a house. Each takes the place of the one before, so the way out leads to the village. */
export abstract class PlacementScene<P = object, S = object> extends Scene<P, S> {
  protected readonly leave = (): void => open('village');

  protected override onBack(): boolean {
    this.leave();
    return true;
  }
}
