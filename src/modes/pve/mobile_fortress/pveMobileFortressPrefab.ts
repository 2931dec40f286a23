import { explained } from '@/bag/ItemAmount';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { leaderOf } from '@/battle/ui/effects/monsterSigns';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { CoinTool } from '@/core/CoinTool';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component, type Node, routeOf, ScrollEvent } from '@/engine';
import { tween } from '@/engine/tween';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { showOwnRank, titleOwnReward } from '@/rankings/ownPlace';
import { rankBands } from '@/rankings/rankBands';
import { bandOf, getLocalRankList, type RankListResult, wholeScore } from '@/rankings/rankList';
import { RankType } from '@/rankings/rankTypes';
import { ownEntry, showRanking } from '@/rankings/showRanking';
import { askUntilKnown } from '@/ui/askUntilKnown';
import '@/bag/itemIconPrefab';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { Help } from '@/ui/overlays/Help';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { countdown } from '@/ui/widgets/countdown';
import { standOver } from '@/ui/widgets/standOver';
import { showBossFigure } from '../hub/bossFigure';
import { openFirstClears } from '../hub/pveMArankReward';
import { type HurtTier, tiersFor } from './pveMFHurts';
import './pveMFHurtRewardPrefab';
import type { pveFARankPrefab } from '@/rankings/pveFARankPrefab';
import type { pveMFnewsPrefab } from './pveMFnewsPrefab';
import { pveMobileFortressHelper as fortress } from './pveMobileFortressHelper';

const FOLDER = 'mainScene/prefabs/pveMobileFortressPrefab/';
const BANDS = 'mainScene/prefabs/pveFortressAssault/pveFARankPrefab';
/** So many tiers are in sight. */
const IN_SIGHT = 3;

/** How far the boss rises, and how long that takes. */
const [HOVER, HOVER_SECONDS] = [20, 2.5];

/** Today's boss of the mobile fortress, and how far the player's damage has led. */
@component('pveMobileFortressPrefab')
export class pveMobileFortressPrefab extends FullScreen {
  private readonly _type = fortress.getFbWorldBossType();
  private tiers: HurtTier[] = [];
  private _hurtId = -1;

  start(): void {
    if (BattlingDataMgr.checkBackBattling(BATTLE_SCENE.PVE_FORTRESS)) {
      this.node.destroy();
      return;
    }
    fortress.isRedFirst = true;
    ReminderProxy.changeValue(Red.PVEFORTRESS);
    this.hideReward();
    this.$ui._scrollviewHurts.on(ScrollEvent.Scrolling, this.hideReward, this);
    Invoke.Event.on(Event.REFRESH_PVEMF, this.refreshUI, this);
    Invoke.Event.on(Event.PVEMF_CLOSE_REWARD, this.closeReward, this);
    Invoke.Event.on(Event.SHOW_MAFIESTREWARD, this.showFirstRed, this);
    countdown(this.$ui._labTime, TimeTool.getNextDayServerRefreshTime(), { ended: () => this.node.destroy() });
    this.letBossHover();
    this.refreshUI();
  }

  private letBossHover(): void {
    tween(this.$ui._sp)
      .by(HOVER_SECONDS, { y: HOVER }, 'sineInOut')
      .by(HOVER_SECONDS, { y: -HOVER }, 'sineInOut')
      .forever()
      .start();
  }

  /** A battle may have made the player the first on a floor, too. */
  refreshUI(): void {
    askUntilKnown(this, (answered) => fortress.getList({ type: this._type }, () => answered() && this.showAll()));
    askUntilKnown({ node: this.$ui._btnFirst }, (answered) =>
      fortress.getFirstData(() => answered() && this.showFirstRed()),
    );
  }

  private get level() {
    return fortress.getLevel(this._type, fortress.serData.floorId ?? 0);
  }

  @isComponentValid()
  private showAll(): void {
    const { maxHurt = 0, reward } = fortress.serData;
    const { _sweepLb, _hurtNum, _scrollviewHurts } = this.$ui;
    _sweepLb.$i18nLabel.init('4_MA14', [`${fortress.getBattlesLeft()}/${fortress.getFreeNum()}`]);
    _hurtNum.$Label.string = CoinTool.damage(maxHurt);
    this.showBoss();
    this.tiers = tiersFor(fortress.getTiers(), maxHurt, reward);
    _scrollviewHurts.$ScrollViewE.initScrollview(this.tiers, 'pveMFHurtItemPrefab');
    const begun = this.tiers.filter(({ rate }) => rate > 0).length;
    if (begun > IN_SIGHT) _scrollviewHurts.$ScrollViewE.scrollToIndex(begun - IN_SIGHT, 0.01);
    getLocalRankList({ type: RankType.fortress }, (ranking) => this.showRank(ranking));
  }

  private showBoss(): void {
    const { level } = this;
    if (!level) return;
    const { _sp, _bossNmae, _bossLev, _reduce, _add } = this.$ui;
    showBossFigure(_sp, leaderOf(level.unit_id));
    _bossNmae.$i18nLabel.init(level.boss_name);
    _bossLev.$Label.string = `Lv.${level.floor}`;
    _reduce.$i18nLabel.init(level.boss_restraindesc);
    _add.$i18nLabel.init(level.boss_weakdesc);
  }

  @isComponentValid()
  private showRank(ranking: RankListResult): void {
    const { rank = 0, integral } = ownEntry(ranking);
    const bands = rankBands.pve4();
    const { reward = [] } = bandOf(bands, rank) ?? bands.at(-1) ?? {};
    showOwnRank(this.$ui._myRank, rank);
    titleOwnReward(this.$ui._labReward, rank);
    this.$ui._myPower.$Label.string = wholeScore(integral);
    this.$ui._scrollviewRewords.$ScrollViewE.initScrollview(explained(reward), 'itemIconPrefab');
  }

  private showFirstRed(): void {
    this.$ui._redFirst.active = fortress.getFirstDataRed() === 1;
  }

  /** It would stand over another tier once the list has moved. */
  private hideReward(): void {
    this.$ui._tip.active = false;
  }

  /** Another tap on the same tier hides its reward again. */
  closeReward({ index, obj }: { index: number; obj: Node }): void {
    // Those of other screens use the same event.
    if (!routeOf(obj).includes(this.node)) return;
    const { _tip } = this.$ui;
    standOver(_tip, obj, { x: 21, y: 130 });
    _tip.active = this._hurtId !== index || !_tip.active;
    this._hurtId = index;
    _tip.$pveMFHurtRewardPrefab.setData(this.tiers[index], 'tier');
  }

  // ---- Buttons

  /** Whoever has left the last battle of the day goes on with it. */
  _onBtnChallengeTouchEnd(): void {
    const { level } = this;
    if (!level || BattlingDataMgr.checkBackBattling(BATTLE_SCENE.PVE_FORTRESS)) return;
    if (fortress.getBattlesLeft() === 0) {
      TooltipText.i18nShow('4_MA16');
      return;
    }
    CurEmbattleMgr.goEmbattle({
      battleScene: BATTLE_SCENE.PVE_FORTRESS,
      battleMode: BATTLE_MODE.ATTACK,
      pveSceneParam: { pveSubType: level.type, pveFloor: level.floor },
      npcGroup: level.unit_id,
      race_limit: [],
      job_limit: [],
    });
  }

  _onBtnNewsTouchEnd(): void {
    const { floorId = 1 } = fortress.serData;
    openScreen<pveMFnewsPrefab>(`${FOLDER}pveMFnewsPrefab`, 'Canvas', { type: this._type, floorId });
  }

  _onBtnFirstTouchEnd(): void {
    const types = Invoke.Config.getRowInfos('fb_worlboss_type');
    const tabs = types.map(({ type }) => ({ type, bossName: fortress.getLevel(type, 1)?.boss_name ?? '' }));
    tabs.sort((a, b) => Number(b.type === this._type) - Number(a.type === this._type));
    openFirstClears(fortress, tabs, this._type);
  }

  _onBtnRankTouchEnd(): void {
    showRanking(this, RankType.fortress, { scoreName: '7_activity12' });
  }

  _onBtnRewardTouchEnd(): void {
    openScreen<pveFARankPrefab>(BANDS, 'Canvas', 'pve4', true);
  }

  _onBtnHelpTouchEnd(): void {
    Help.show({ strTitle: 'fortress_name', isI18nTitle: true, strText: 'fortress_rules', isI18nText: true });
  }
}
