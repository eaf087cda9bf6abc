import { open } from '#/app/router';
import { Scene } from '#/shared/scene/Scene';

/** A step of the placement in a house. Each step replaces the one before, so that going back leads to the village. */
export abstract class PlacementScene<P = object, S = object> extends Scene<P, S> {
  protected readonly leave = (): void => open('village');

  protected override onBack(): boolean {
    this.leave();
    return true;
  }
}
