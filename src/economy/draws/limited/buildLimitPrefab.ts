import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { Invoke } from '@/core/services';
import { ActivityPoolPage } from '@/economy/draws/activity/ActivityPoolPage';
import { poolState } from '@/economy/draws/activity/activityPool';
import { priceOf } from '@/economy/draws/drawPrice';
import { type Draw, DrawKind, type SummonRow } from '@/economy/draws/drawTypes';
import { showDrawn } from '@/economy/draws/reveal/drawing';
import { component } from '@/engine';
import { JumpManager } from '@/player/JumpManager';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ActivityHelper } from '@/timed/ActivityHelper';
import { Help } from '@/ui/overlays/Help';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { countdown } from '@/ui/widgets/countdown';
import { buildLimitHelper } from './buildLimitHelper';
import { openAtlas } from './featuredUnit';
import { limitHelp } from './limitHelp';

/** The page of a pool that favours one unit for some days. */
@component('buildLimitPrefab')
export class buildLimitPrefab extends ActivityPoolPage {
  protected readonly kind = DrawKind.limitActivity;
  protected readonly ground = 6;

  protected isFree(): boolean {
    return buildLimitHelper.isFree(this.activityId);
  }

  protected showPool(pool: SummonRow): void {
    this.$ui._wishTen.$Reminder.refreshReminder(Red.buildLimit10, this.activityId);
    this.showUnit(pool.hero_show);
    const { endTime } = ActivityHelper.getActivityInfoById(this.activityId) ?? {};
    if (endTime) countdown(this.$ui._labTime, Invoke.userData.getActivityTime(endTime));
    this.showGuarantees(pool);
    this.showTimesRewards(pool);
    this.showRanking();
  }

  private showUnit(id: number): void {
    const { Card, Loader } = Invoke;
    this.$ui._labName.$i18nLabel.init(Card.GetNameById(id));
    Loader.loadSpriteFrame(`$bundleRes/public/heroPicture/${Card.GetHeroResourceById(id)}`, this.$ui._hero.$Sprite);
  }

  /** The featured unit, and any other sooner. */
  private showGuarantees({ hero_show, summon_affdrop, summon_assdrop }: SummonRow): void {
    const { count = 0, countIndex = 0, count2 = 0, countIndex2 = 0 } = poolState(this.activityId);
    const { _labCount, _second, _labCount2 } = this.$ui;
    const featured = `<LAN>${Invoke.Card.GetNameById(hero_show)}</LAN>`;
    _labCount.$i18nLabel.init('draws_sureWithin', [(summon_affdrop[countIndex * 2] ?? 0) - count, featured]);
    _second.active = summon_assdrop.length >= 2;
    if (_second.active) _labCount2.$i18nLabel.init('4_wish42', [(summon_assdrop[countIndex2 * 2] ?? 0) - count2]);
  }

  /** These draws go without the animation. */
  protected showDrawn(draw: Draw): void {
    if (draw.rewards.length > 0) showDrawn(draw);
    else TooltipText.i18nShow('4_wish108');
  }

  // ---- Buttons

  _onWishFreeTouchEnd(): void {
    if (this.isFree()) {
      this.draw(1, true);
      return;
    }
    const price = this.cost && priceOf(this.cost, 1);
    if (price) itemInfoPrefab.show({ id: price.id, idAlias: '' });
    TooltipText.i18nShow('4_wish23');
  }

  _onSeeTouchEnd(): void {
    const [strText, paramsText] = limitHelp(this.activityId);
    Help.show({ strTitle: 'summon_help_title', isI18nTitle: true, strText, isI18nText: true, paramsText });
  }

  _onBtnSeeHeroTouchEnd(): void {
    openAtlas(this.pool!.hero_show);
  }

  _onBtnHeroTestBattleTouchEnd(): void {
    JumpManager.cmdOpen(`tryUnit,${this.pool!.hero_show}`);
  }
}
