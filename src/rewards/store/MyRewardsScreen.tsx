import { createRef } from 'react';
import { closeOlder, type SceneProps } from '#/app/router';
import { store } from '#/app/store';
import { refreshReward, setScrollHeader } from '#/shared/actions';
import type { PagerControls } from '#/shared/common/Pager';
import { onBackButtonClick } from '#/shared/profileHeader/onBackButtonClick';
import { Scene } from '#/shared/scene/Scene';
import { AllRewards } from '../catalogue/AllRewards';
import { RedeemedRewards } from '../redeemed/RedeemedRewards';
import { StoreFrame } from './StoreFrame';
import type { Spent } from './spendEffects';

interface State {
  payment?: { spent: Spent; number: number };
  /** The second list loads when its tab first shows: on a slow connection, both would delay each other. */
  showsRedeemed?: boolean;
}

const TURN = 500;
const REDEEMED = 1;

/** The rewards store: the catalogue, and the user's redemptions. */
export class MyRewardsScreen extends Scene<SceneProps<'myrewards2'>, State> {
  override state: State = {};

  private readonly tabs = createRef<PagerControls>();

  protected override opened(): void {
    const { notification, redeem_id2 } = this.props;
    closeOlder('myrewards2', 'myrewards2replace');
    store.dispatch(setScrollHeader(1));
    if (notification || redeem_id2) this.after(TURN, () => this.tabs.current?.goToPage(REDEEMED));
  }

  protected override closed(): void {
    store.dispatch(setScrollHeader(1));
  }

  protected override onBack(): boolean {
    onBackButtonClick();
    return true;
  }

  /** Refetches the redemptions when their tab shows, since they may have changed. */
  private readonly showPage = (page: number) => {
    if (page !== REDEEMED) return;
    store.dispatch(refreshReward(true));
    this.setState({ showsRedeemed: true });
  };

  private readonly pay = (spent: Spent) =>
    this.setState(({ payment }) => ({ payment: { spent, number: (payment?.number ?? 0) + 1 } }));
  private readonly onRedeemCoinDone = () => this.pay('coin');
  private readonly onRedeemGemDone = (price: number) => this.pay(price);

  override render() {
    const { onRedeemCoinDone, onRedeemGemDone } = this;
    const { redeem_id, redeem_id2 } = this.props;
    const { payment, showsRedeemed } = this.state;
    return (
      <StoreFrame
        ref={this.tabs}
        payment={payment}
        onPage={this.showPage}
        tabs={[
          {
            label: ['CATALOG', 'รายการทั้งหมด'],
            content: <AllRewards {...{ onRedeemCoinDone, onRedeemGemDone }} requested={redeem_id} />,
          },
          {
            label: [' REDEEMED', 'แลกแล้ว'],
            content: showsRedeemed && <RedeemedRewards requested={redeem_id2} />,
          },
        ]}
      />
    );
  }
}
