/*
 * Lays out the prizes around the ring, shows both prices and runs a draw from the touch to the
 * rewards. A draw checks the price, asks the server and spins the wheel to the first reward; the
 * reward window follows when the wheel has stopped. The flag isBusy spans this whole path and is
 * released either by a failed request or at the end of the spin.
 */
import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { type Pace, placeOfPrize } from '@/ui/widgets/wheelRing';
import '@/bag/itemIconPrefab';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import '@/bag/itemNum';
import { showItemPicture } from '@/bag/itemPicture';
import { AlertBase } from '@/ui/screens/AlertBase';
import { pvpColstarNet } from './pvpColstarNet';
import { pvpColstarTurnTableHelper as helper } from './pvpColstarTurnTableHelper';
import './pvpColstarWinners';

const PACE: Pace = { quick: 0.03, slowSteps: 3, slower: 0.04 };
const DRAWS = [1, 10] as const;

/** The turntable of the star-map war: a ring of prizes, and beside it what players have won. */
@component('pvpColstarTurnTablePrefab')
export class pvpColstarTurnTablePrefab extends AlertBase {
  private isBusy = false;

  start(): void {
    this.onStart();
    for (const [i, cell] of this.$ui._ring.children.entries()) {
      // The first item of a pool stands for the whole pool. Cells beyond the configured prizes are
      // hidden.
      const [prize] = this.prizes[i] ?? [];
      cell.active = prize !== undefined;
      if (prize) this.$ui[`_prize${i}`].$itemIconPrefab.setData({ ...prize, isClickShowInfo: true });
    }
    for (const draws of DRAWS) this.showPrice(draws);
  }

  private get prizes(): (readonly ItemAmount[])[] {
    return Invoke.Config.getRowInfos('colstarTurntable').map(({ pool_item }) => pool_item);
  }

  private showPrice(draws: 1 | 10): void {
    const price = helper.getPrice(draws);
    if (!price) return;
    showItemPicture(this.$ui[`_icon${draws}`].$Sprite, price.id, true);
    this.$ui[`_price${draws}`].$Label.string = `x${price.num}`;
    this.$ui[`_labDraw${draws}`].$i18nLabel.init('7_pvpColstar10', [price.num]);
    // The amount owned is shown for the single draw's item only.
    if (draws === 1) this.$ui._itemNum.$itemNum.setData({ id: price.id });
  }

  /** Nothing more can be drawn until the wheel stands still. */
  private draw(lotteryNum: 1 | 10): void {
    const price = helper.getPrice(lotteryNum);
    // The busy check comes first, so a touch during a spin doesn't bring up the price check
    // either.
    if (this.isBusy || !price || itemInfoPrefab.checkCountShow([price])) return;
    // Set before the request, so a second touch can't send another draw while the answer is
    // awaited.
    this.isBusy = true;
    pvpColstarNet.lottery(
      { lotteryNum },
      ({ result }) => this.reveal(result?.rewardArr ?? []),
      () => {
        // Without this a failed request would block both buttons until the popup is opened anew.
        this.isBusy = false;
      },
    );
  }

  private reveal(rewards: readonly ItemAmount[]): void {
    const done = (): void => {
      // Shared by both ways out, so the flag is released with or without a spin.
      this.isBusy = false;
      getItems.show({ getItemList: rewards, isNoMerge: true });
    };
    // Taken from the same first items as the cells, in the same order, so that the place found
    // matches the cell on the ring.
    const prizes = this.prizes.map(([prize]) => prize);
    // Even ten draws spin only once, to the first reward; the window then lists them all. If the
    // popup is gone, there is no wheel to spin and the rewards appear at once.
    if (this.node.isValid) this.$ui._ring.$wheelRing.spin(placeOfPrize(prizes, rewards[0]), done, PACE);
    else done();
  }

  _onBtnDraw1TouchEnd(): void {
    this.draw(1);
  }

  _onBtnDraw10TouchEnd(): void {
    this.draw(10);
  }
}
