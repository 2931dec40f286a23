import { explained, type ItemAmount } from '@/bag/ItemAmount';
import '@/bag/itemIconPrefab';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { Popup } from '@/ui/screens/Popup';
import type { HeroRecord } from '../data/HeroRecord';
import type { ResetOptions } from '../hub/resets';

/** The base of what the player reads before a unit goes back: the unit before and after, and what it returns. */
export abstract class ResetPreview extends Popup {
  protected unit: HeroRecord | null = null;
  /** How often the player was served for free. */
  protected used = 0;

  init(unit: HeroRecord, { freeTime = 0 }: ResetOptions): void {
    [this.unit, this.used] = [unit, freeTime];
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    // By then the unit may have grown, or the last free reset be used.
    Invoke.Event.on(EventKeyEnum.change_bag_heroList, () => this.node.destroy(), this);
    this.updateUI();
  }

  protected updateUI(): void {
    if (this.unit) this.show(this.unit);
  }

  protected abstract show(unit: HeroRecord): void;

  protected showChange(after: Partial<HeroRecord>): void {
    const { _before, _after } = this.$ui;
    const { id, idAlias, level, star } = this.unit!;
    const icon = { id, idAlias, fixedHeroLevel: level, fixedStar: star };
    _before.$itemIconPrefab.setData(icon);
    _after.$itemIconPrefab.setData({
      ...icon,
      fixedHeroLevel: after.level ?? level,
      fixedStar: after.star ?? star,
    });
  }

  protected showReturns(items: readonly ItemAmount[]): void {
    this.$ui._scrollview.$ScrollViewE.setDatas(explained(items));
    this.$ui._labEmpty.active = items.length === 0;
  }

  _onCancelTouchEnd(): void {
    this.node.destroy();
  }
}
