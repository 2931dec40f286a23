/*
 * Shows the rewards for places, for each day and for battles, the last of which are claimed row by
 * row. rewardType and group hold the choice; a change of tab goes through updateUI(), which shows
 * one of two panels and fills its list. A claim doesn't touch the list itself: its answer opens
 * the display of the items, and the change of the player's record refills the battle rows.
 */
import { ClaimRow } from '@/bag/ClaimRow';
import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { component, rgba } from '@/engine';
import { onUserChange } from '@/player/onUserChange';
import { bandsOf } from '@/rankings/rankBands';
import { rankSingleRewardItem } from '@/rankings/rankSingleReward';
import { Popup } from '@/ui/screens/Popup';
import { pvpQualifyingHelper } from './pvpQualifyingHelper';

/**
 * Numbered like the main toggles, _onToggleMain1TouchEnd to _onToggleMain3TouchEnd.
 */
enum Tab {
  rank = 1,
  daily,
  battles,
}

/** So many rows stay in sight above the first one that can be claimed. */
const ABOVE = 3;
const DONE = rgba(116, 188, 54);
const AHEAD = rgba(255, 49, 49);

/** What qualifying brings: for places, each day, and for battles, which are claimed here. */
@component('pvpQualifyingReward')
export class pvpQualifyingReward extends Popup {
  private rewardType = Tab.battles;
  private group = 1;

  start(): void {
    onUserChange(this, ['pvpQualifyingData'], ({ pvpQualifyingData }) => {
      // Changes without the claim map are passed over, and so are those that come while another
      // tab is shown; choosing the battle tab fills its list anyway.
      if (pvpQualifyingData?.battleCountRewardMap && this.rewardType === Tab.battles) this.updateScrollViewR2();
    });
    // Brings the toggles in line with the starting values of rewardType and group.
    this.$ui._toggleMain3.$Toggle.isChecked = this.$ui._toggleSub1.$Toggle.isChecked = true;
    this.updateUI();
  }

  updateUI(): void {
    const { _bgMgRecord1, _bgMgRecord2 } = this.$ui;
    _bgMgRecord2.active = this.rewardType === Tab.battles;
    _bgMgRecord1.active = !_bgMgRecord2.active;
    if (_bgMgRecord2.active) this.updateScrollViewR2();
    else this.switchRewardList();
  }

  private switchRewardList(): void {
    // Daily rewards don't depend on crossStatus; those for places have a table and a column of
    // their own for either case.
    const [table, items] =
      this.rewardType === Tab.daily
        ? ['pvp_qualifying_darank', 'daily_items']
        : pvpQualifyingHelper.crossStatus
          ? ['pvp_qualifying_crank', 'cluster_items']
          : ['pvp_qualifying_rank', 'local_items'];
    const { $ScrollViewE } = this.$ui._scrollviewR1;
    $ScrollViewE.setScrollviewDatas(bandsOf(table, items, 'type', this.group));
    $ScrollViewE.refreshScrollview();
  }

  private updateScrollViewR2(): void {
    const rows = Invoke.Config.getRowInfos('pvp_qualifying_challenge');
    const first = rows.findIndex(({ count }) => pvpQualifyingHelper.isEnableReceive(count));
    const { $ScrollViewE } = this.$ui._scrollviewR2;
    $ScrollViewE.setScrollviewDatas(rows);
    // With the first claimable row at 7 the list scrolls to 4, which leaves three rows above it.
    // With none, findIndex gives -1 and the list stays at the top.
    $ScrollViewE.scrollToIndex(Math.max(0, first - ABOVE));
  }

  private choose(tab: Tab): void {
    this.rewardType = tab;
    this.updateUI();
  }

  _onToggleMain1TouchEnd(): void {
    this.choose(Tab.rank);
  }

  _onToggleMain2TouchEnd(): void {
    this.choose(Tab.daily);
  }

  _onToggleMain3TouchEnd(): void {
    this.choose(Tab.battles);
  }

  private chooseGroup(group: number): void {
    this.group = group;
    // Battle rewards have no groups. The choice is kept all the same and takes effect when another
    // tab is chosen.
    if (this.rewardType !== Tab.battles) this.switchRewardList();
  }

  _onToggleSub1TouchEnd(): void {
    this.chooseGroup(1);
  }

  _onToggleSub2TouchEnd(): void {
    this.chooseGroup(2);
  }

  _onToggleSub3TouchEnd(): void {
    this.chooseGroup(3);
  }
}

/** Some places of a group, and what they bring. */
@component('pvpQualifyingRewardItem')
export class pvpQualifyingRewardItem extends rankSingleRewardItem {}

/** So many battles, and what they bring. */
@component('pvpQualifyingRewardItem1')
export class pvpQualifyingRewardItem1 extends ClaimRow<{ count: number; reward: ItemAmount[] }> {
  protected show({ count, reward }: { count: number; reward: ItemAmount[] }): void {
    const { battleCount = 0, battleCountRewardMap = {} } = pvpQualifyingHelper.getPvpQualifyingData();
    const { _labCount, _labeProgress, _btnReceive, _labReceive, _labNotComplete } = this.$ui;
    const isReceived = Boolean(battleCountRewardMap[count]?.bReward);
    _labCount.$i18nLabel.init('5_pvpQualifying35', [count]);
    _labeProgress.$Label.string = `${battleCount}/${count}`;
    _labeProgress.$Label.color = battleCount >= count ? DONE : AHEAD;
    // False both before the goal is reached and after the claim, so isReceived is passed along to
    // tell the two apart.
    const isAchieve = pvpQualifyingHelper.isEnableReceive(count);
    this.showClaim({ isAchieve, isReceived }, [_btnReceive, _labReceive, _labNotComplete]);
    this.showRewards(reward, isReceived);
  }

  _onBtnReceiveTouchEnd(): void {
    const { count } = this.data!;
    pvpQualifyingHelper.receive({ count }, (getItemList) => getItems.show({ getItemList }));
  }
}
