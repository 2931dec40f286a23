import { getItems } from '@/bag/getItems';
import { explained, type ItemAmount } from '@/bag/ItemAmount';
import { DIAMOND } from '@/core/currency';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import '@/bag/itemIconPrefab';
import '@/player/Reminder';
import type { decipherActivityGiftListPrefab } from '@/activities/general/packs/decipherActivityGiftListPrefab';
import type { Draw, SummonRow } from '@/economy/draws/drawTypes';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { Help } from '@/ui/overlays/Help';
import { openScreen } from '@/ui/screens/openScreen';
import type { buildTimesRewardsPrefab } from '../rewards/buildTimesRewardsPrefab';
import { ActivityPoolPage } from './ActivityPoolPage';
import { packsOf, poolState } from './activityPool';

const TIMES_REWARDS = 'mainScene/prefabs/ActivityPrefab/buildPrefab/buildTimesRewardsPrefab';
const PACKS = 'mainScene/prefabs/ActivityPrefab/decipherActivity/decipherActivityGiftListPrefab';

/** The dots of the ten draws, of the packs and of the whole pool. */
export type PoolReds = readonly [ten: Red, gift: Red, all: Red];

/** The base of pools among the activities: what they give is shown as plain rewards. */
export abstract class ActivityPoolPanel extends ActivityPoolPage {
  protected readonly ground = undefined;
  protected abstract readonly reds: PoolReds;

  /** What the pool is about, as a text key. */
  protected abstract get subject(): string;
  protected abstract showSubject(pool: SummonRow): void;

  protected showPool(pool: SummonRow): void {
    const { _openTIme, _btnTask, _btnGift, _wishTen } = this.$ui;
    const [ten, gift] = this.reds;
    _wishTen.$Reminder.refreshReminder(ten, this.activityId);
    _btnGift.$Reminder.refreshReminder(gift, this.activityId);
    _btnTask.$Reminder.refreshReminder(Red.buildLimitCount, this.activityId);
    _btnGift.active = packsOf(this.activityId).length > 0;
    _btnTask.active = Boolean(pool.summon_reward);
    this.showOpenTime(_openTIme);
    this.showKeyRewards(pool.key_reward_show || []);
    this.showSubject(pool);
    const items = [pool.one_costdiamond?.[0] ?? { id: DIAMOND }, pool.one_costitem[0]];
    Invoke.Event.emit(
      EventKeyEnum.activitie_showmoney,
      items.map(({ id }) => ({ id })),
      this.activityId,
    );
  }

  private showKeyRewards(rewards: readonly ItemAmount[]): void {
    const { _rewardsLayer, _scrollview } = this.$ui;
    _rewardsLayer.active = rewards.length > 0;
    const items = explained(rewards);
    _scrollview.$ScrollViewE.initScrollview(items, 'itemIconPrefab');
  }

  /** The first draw of a day, where the pool gives it away. */
  protected isDailyFree(): boolean {
    const { freeTime } = poolState(this.activityId);
    return Boolean(this.pool?.freedelay) && freeTime !== undefined && !TimeTool.isSameDayByRefresh(freeTime);
  }

  /** What came on top follows, each item once. */
  protected showDrawn({ rewards, extra = [] }: Draw): void {
    const sums = new Map<number, number>();
    for (const { id, num } of extra) sums.set(id, (sums.get(id) ?? 0) + num);
    const more = Array.from(sums, ([id, num]) => ({ id, num }));
    getItems.show({ getItemList: [...rewards, ...more], isNoMerge: true });
    ReminderProxy.changeValue(this.reds[2]);
  }

  // ---- Buttons

  _onWishFreeTouchEnd(): void {
    this.draw(1, true);
  }

  _onBtnTaskTouchEnd(): void {
    openScreen<buildTimesRewardsPrefab>(TIMES_REWARDS, 'Canvas', {
      activityId: this.activityId,
      summonId: this.pool!.id,
    });
  }

  _onBtnGiftTouchEnd(): void {
    openScreen<decipherActivityGiftListPrefab>(PACKS, 'Canvas', this.activityId);
  }

  _onHelpLayerTouchEnd(): void {
    const { help_text, summon_affdrop } = this.pool!;
    const name = `<LAN>${this.subject}</LAN>`;
    const needed = summon_affdrop[0] ?? 0;
    const paramsText = [name, name, needed - 1, needed];
    const strText = help_text || 'summon_help_4_desc';
    Help.show({ strTitle: 'summon_help_title', isI18nTitle: true, strText, isI18nText: true, paramsText });
  }
}
