import '@/bag/itemIconPrefab';
import { getItems } from '@/bag/getItems';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ReminderProfessionType } from '@/player/ReminderProfessionType';
import { DizaView } from '@/ui/screens/DizaView';
import { recommendedHelper } from './recommendedHelper';
import './recommendedLineupHero';

export interface LineupRow {
  id: number;
  bShowDetails: boolean;
  /** The row has another height now. */
  cb(): void;
}

export const heightOf = (bShowDetails = false): number => (bShowDetails ? 345 : 190);

/** A group of recommended units, with the reward for all of them. */
@component('recommendedLineupItem')
export class recommendedLineupItem extends DizaView<LineupRow> {
  protected show({ id, bShowDetails }: LineupRow): void {
    const row = Invoke.Config.getRowInfo('strategyLineup', 'id', id);
    if (!row) return;
    const { hero, hero_main, name, desc, reward_hero } = row;
    const ui = this.$ui;
    ui._labName.$i18nLabel.init(name);
    ui._labDesc.$i18nLabel.init(desc);
    if (reward_hero[0]) ui._itemIconPrefab.$itemIconPrefab.setData({ ...reward_hero[0] });
    ui._btnDetails.$Reminder.refreshReminder(ReminderProfessionType.RECOMMENDED_GROUP_HERO, id);
    ui._btnReward.$Reminder.refreshReminder(ReminderProfessionType.RECOMMENDED_GROUP_HERO, id);
    ui._imgClaimed.active = recommendedHelper.getGroupRewardState(id) === 1;
    ui._labProgress.$Label.string = `${hero.filter(recommendedHelper.isCollected).length}/${hero.length}`;
    const { $ScrollViewE } = ui._scrollviewHero;
    $ScrollViewE.initScrollview(hero, 'recommendedLineupHero');
    $ScrollViewE.setScrollviewDatas(hero, { hero_main, lineupId: id });
    $ScrollViewE.refresh();
    this.node.height = heightOf(bShowDetails);
    // What is always there stays at the top.
    ui._nodeBody.y = (this.node.height - heightOf(false)) / 2;
    ui._nodeDetails.active = ui._imgHide.active = bShowDetails;
    ui._imgShow.active = !bShowDetails;
  }

  _onBtnDetailsTouchEnd(): void {
    const row = this.data!;
    row.bShowDetails = !row.bShowDetails;
    this.updateUI();
    row.cb();
  }

  _onBtnRewardTouchEnd(): void {
    recommendedHelper.lineupReward({ type: 2, lineupId: this.data!.id }, ({ result }) =>
      getItems.show({ getItemList: result?.rewardArr }),
    );
  }
}
