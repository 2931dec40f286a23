/*
 * Shows a list of sign days from the table k_smoke and claims the open ones. The state of a day is
 * not kept here: buildHelper is asked for it whenever a row is drawn or tapped. A tap on an open
 * day sends the claim, shows what came back and updates the panel, which redraws the rows with
 * their new state.
 */
import { getItems } from '@/bag/getItems';
import { explained, type ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { ActivityType } from '@/timed/ActivityHelper';
import { ActivityPanel } from '@/timed/ActivityPanel';
import '@/bag/itemIconPrefab';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { buildHelper } from '@/economy/draws/buildHelper';
import type { ScrollViewEItem } from '@/ui/list/ScrollViewEItem';
import { Help } from '@/ui/overlays/Help';

interface SignDay {
  id: number;
  /** One item: there is room for no more. */
  reward: readonly ItemAmount[];
}

/** A reward for each day on which the player has come, which only has to be claimed. */
@component('buildSign')
export class buildSign extends ActivityPanel<ActivityType.buildSign> {
  protected show(): void {
    const days: SignDay[] = Invoke.Config.getRowInfos('k_smoke');
    const { _scrollview, _labSignTimes } = this.$ui;
    _labSignTimes.$i18nLabel.init('k_smoke_6', [buildHelper.getBuildSignDay(), days.length]);
    // The data and both callbacks are given once, while the list is empty; later updates only
    // redraw the rows.
    if (_scrollview.$ScrollViewE.getScrollviewDatas().length > 0) _scrollview.$ScrollViewE.refresh();
    else
      _scrollview.$ScrollViewE.setDefaultItemDatas(days, { cbUpdateUI: showDay, cbClick: (_, day) => this.tap(day) });
  }

  private tap({ id, reward: [item] }: SignDay): void {
    // A day that is claimed or still locked shows its item instead, and does nothing if it has
    // none.
    if (!buildHelper.isEnableGetBuildSign(id)) {
      if (item) itemInfoPrefab.show({ id: item.id, idAlias: '' });
      return;
    }
    // The request names no day, so the tapped one merely decides whether to ask.
    buildHelper.buildSign(({ result }) => {
      getItems.show({ getItemList: explained(result.rewardArr ?? []) });
      this.updateUI();
    });
  }

  _onBtnHelpTouchEnd(): void {
    Help.show({ strTitle: 'summon_help_title', isI18nTitle: true, strText: 'k_smoke_7', isI18nText: true });
  }
}

function showDay({ $ui }: ScrollViewEItem, { id, reward: [item] }: SignDay): void {
  const isClaimed = buildHelper.isGetBuildSign(id);
  const isOpen = buildHelper.isEnableGetBuildSign(id);
  $ui._labDay.$i18nLabel.init('k_smoke_3', [id]);
  $ui._itemIconPrefab.$itemIconPrefab.setData(item);
  $ui._gou.active = isClaimed;
  $ui._imgEnable.active = isOpen;
  // The lock is what remains when a day is neither claimed nor open.
  $ui._btnLock.active = !isClaimed && !isOpen;
}
