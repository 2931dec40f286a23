import { ActivityHelper } from '@/activities/framework/ActivityHelper';
import { BATTLE_MODE, BATTLE_SCENE } from '@/battle/BattleGNS';
import { BattleSceneStartMgr } from '@/battle/BattleSceneStartMgr';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { itemInfoPrefab } from '@/player/bag/itemInfoPrefab';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { countdown } from '@/ui/countdown';
import { Help } from '@/ui/Help';
import { openOrTell } from '@/ui/openScreen';
import { TooltipText } from '@/ui/TooltipText';
import { buildLimitHelper } from './buildLimitHelper';
import './buildTimesRewards';
import { DrawPage } from './DrawPage';
import { showDrawn } from './drawing';
import { costOf, priceOf } from './drawPrice';
import { type Draw, type DrawCostInfo, DrawKind, type SummonRow } from './drawTypes';
import { limitHelp } from './limitHelp';
import { showRankBadge } from './rankBadge';

const ATLAS_PAGE = 'mainScene/prefabs/handbookPrefab/handbookInfoPrefab';
const GROUND = 6;

/** The page of a pool that favours one unit for some days. */
@component('buildLimitPrefab')
export class buildLimitPrefab extends DrawPage {
  protected readonly kind = DrawKind.limitActivity;
  private activityId = 0;

  setActivityId(activityId: number): void {
    this.activityId = activityId;
    if (this.isStarted) this.refresh();
  }

  onEnable(): void {
    super.onEnable();
    Invoke.Event.on(EventKeyEnum.ACTIVITY_BUILD_CARD, this.refresh, this);
  }

  protected get cost(): DrawCostInfo | null {
    const { activityId } = this;
    const summon = activityId ? buildLimitHelper.getSummonId(activityId) : undefined;
    if (!summon) return null;
    return costOf(summon, {
      activityId,
      bgIndex: GROUND,
      cbIsLimitDiamond: () => buildLimitHelper.isLimitDiamondBuild(activityId),
      cbLeaveLimitDiamondTimes: () => buildLimitHelper.getTodayDiamondBuildLeaveTimes(activityId),
    });
  }

  private get summon(): SummonRow | null {
    return buildLimitHelper.getSummon(this.activityId);
  }

  refresh(): void {
    super.refresh();
    const { summon } = this;
    if (!summon) return;
    this.$ui._wishTen.$Reminder.refreshReminder(Red.buildLimit10, this.activityId);
    this.showUnit(summon.hero_show);
    this.showTime();
    this.showGuarantees(summon);
    this.showTimesRewards(summon);
    showRankBadge(this.node, -260, 135);
  }

  private showUnit(id: number): void {
    const { Card, Loader } = Invoke;
    this.$ui._labName.$i18nLabel.init(Card.GetNameById(id));
    Loader.loadSpriteFrame(`$bundleRes/public/heroPicture/${Card.GetHeroResourceById(id)}`, this.$ui._hero.$Sprite);
  }

  private showTime(): void {
    const { endTime } = ActivityHelper.getActivityInfoById(this.activityId) ?? {};
    if (endTime) countdown(this.$ui._labTime, Invoke.userData.getActivityTime(endTime));
    this.showFree();
    this.schedule(this.showFree, 1);
  }

  private showFree(): void {
    const isFree = buildLimitHelper.isFree(this.activityId);
    this.$ui._wishFree.active = isFree;
    this.$ui._wishOne.active = !isFree;
  }

  private showGuarantees({ summon_affdrop, summon_assdrop }: SummonRow): void {
    const { count = 0, countIndex = 0, count2 = 0, countIndex2 = 0 } = buildLimitHelper.getState(this.activityId);
    const { _labCount, _second, _labCount2, _diamonds, _labDiamonds } = this.$ui;
    _labCount.$i18nLabel.init('4_wish42', [(summon_affdrop[countIndex * 2] ?? 0) - count]);
    _second.active = summon_assdrop.length >= 2;
    if (_second.active) _labCount2.$i18nLabel.init('4_wish42', [(summon_assdrop[countIndex2 * 2] ?? 0) - count2]);
    _diamonds.active = buildLimitHelper.isLimitDiamondBuild(this.activityId);
    const left = buildLimitHelper.getTodayDiamondBuildLeaveTimes(this.activityId);
    _labDiamonds.$i18nLabel.init('5_buildWish5', [left]);
  }

  private showTimesRewards({ id, summon_reward }: SummonRow): void {
    const { _buildTimesRewards } = this.$ui;
    _buildTimesRewards.active = Boolean(summon_reward);
    if (!summon_reward) return;
    const { totalCount = 0, exchangeMap = {} } = buildLimitHelper.getState(this.activityId);
    const { activityId } = this;
    _buildTimesRewards.$buildTimesRewards.setData({
      activityId,
      summonId: id,
      curTimes: totalCount,
      record: exchangeMap,
    });
  }

  /** These draws go without the animation. */
  protected showDrawn(draw: Draw): void {
    if (draw.rewards.length > 0) showDrawn(draw);
    else TooltipText.i18nShow('4_wish108');
  }

  // ---- Buttons

  _onWishFreeTouchEnd(): void {
    if (buildLimitHelper.isFree(this.activityId)) {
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
    const config = Invoke.Config.getRowInfo('heroIndex', 'id', this.summon!.hero_show);
    openOrTell(ATLAS_PAGE, 'TopFullScreen', { config });
  }

  _onBtnHeroTestBattleTouchEnd(): void {
    const heroTestInfo = { heroId: this.summon!.hero_show, view: 'build_limit' };
    CurEmbattleMgr.initEmbattleInfo(
      { battleScene: BATTLE_SCENE.HERO_TEST, battleMode: BATTLE_MODE.ATTACK, heroTestInfo },
      () => BattleSceneStartMgr.goBattle(true),
    );
  }
}
