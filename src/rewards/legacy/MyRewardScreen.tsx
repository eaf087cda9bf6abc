import { store } from '#/app/store';
import { setScrollHeader } from '#/shared/actions';
import { Scene } from '#/shared/scene/Scene';
import { AllRewards } from '../catalogue/AllRewards';
import { StoreFrame } from '../store/StoreFrame';
import { companyRewards, localFavourites } from './kinds';
import { RewardsTab } from './RewardsTab';

const tabs = [
  { label: ['ALL', 'ALL'], content: <AllRewards /> },
  { label: ['COMPANY', 'COMPANY'], content: <RewardsTab kind={companyRewards} /> },
  { label: ['LOCAL FAVS', 'LOCAL FAVS'], content: <RewardsTab kind={localFavourites} /> },
] as const;

/** The older rewards scene, with a tab for each kind of provider. */
export class MyRewardScreen extends Scene {
  protected override opened(): void {
    store.dispatch(setScrollHeader(1));
  }

  protected override closed(): void {
    store.dispatch(setScrollHeader(1));
  }

  override render() {
    return <StoreFrame tabs={tabs} />;
  }
}
