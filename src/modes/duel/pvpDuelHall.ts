/*
 * Draws the hall from two sources: the match record that pvpDuelHelper already holds gives season,
 * area and dates, while the best three and the player's own rank are asked from the server at each
 * redraw. A full redraw comes at the start, when the page is enabled again and on the 'all'
 * notice. A status push renews dates and ranks but leaves out the line-up check. The podium cells
 * take one entry each, and the buttons lead to other screens.
 */
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Component, component, type Node } from '@/engine';
import { tween } from '@/engine/tween';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { PodiumFigure } from '@/rankings/PodiumFigure';
import { bandsOf } from '@/rankings/rankBands';
import type { rankSingleReward } from '@/rankings/rankSingleReward';
import { shopPrefab } from '@/shops/shopPrefab';
import { clickTips } from '@/ui/overlays/clickTips';
import { Diza } from '@/ui/screens/Diza';
import { openScreen, openWanted } from '@/ui/screens/openScreen';
import { isQualified, pvpDuelHelper } from './pvpDuelHelper';
import type { DuelPlayer, DuelRank123 } from './records';

const PREFABS = 'mainScene/prefabs/';
const SHOP = 9;
const BONES = '$bundleBattle/spine/heroSpine/';
const LINE_UP = { scene: BATTLE_SCENE.PVP_DUEL, mode: BATTLE_MODE.ATTACK };

/** The week's duel with its dates, the best three, the player's own place, and all ways from there. */
@component('pvpDuelHall')
export class pvpDuelHall extends Diza {
  private tips?: Node;

  onLoad(): void {
    this.fitScreenDigging(this.$ui._nodeFit);
  }

  start(): void {
    Invoke.Event.on(EventKeyEnum.pvpDuelInteract_update, this.onEventUpdate, this);
    this.updateUI();
  }

  onEnable(): void {
    // The first enabling comes before start, which draws by itself. Later ones make up for the
    // events that onEventUpdate skipped while the page was hidden.
    if (this.isStarted) this.updateUI();
  }

  private onEventUpdate(push: string): void {
    if (!this.node.activeInHierarchy) return;
    if (push === 'all') this.updateUI();
    if (push === 'on_arena_level_status_change') {
      this.updateLobbyInfo();
      this.requestRank();
    }
  }

  private updateUI(): void {
    this.scheduleOnce(this.checkEmbattle, 0);
    this.updateLobbyInfo();
    this.requestRank();
  }

  /** Points at the line-up as long as a team is missing. */
  private checkEmbattle(): void {
    const isDue = isQualified(pvpDuelHelper.getGussInfo()?.rank) && pvpDuelHelper.lacksTeam();
    // A bubble that still hangs there isn't added twice; once it is destroyed, a later redraw may
    // add a new one.
    if (!isDue || this.tips?.isValid) return;
    const { position } = this.$ui._btnEmbattle;
    const bubble = { i18nString: '5_pvpDuel44', tipsPosition: { x: -324, y: 0 } };
    this.tips = clickTips.add({ parent: this.$ui._nodeFit, position, ...bubble });
  }

  private updateLobbyInfo(): void {
    const info = pvpDuelHelper.getGussInfo();
    if (!info) return;
    const { _labSeason, _labArea, _labSchedule, _labTime } = this.$ui;
    _labSeason.$i18nLabel.init('5_pvpDuel58', [`S${info.seasonId}`]);
    // The index counts from 0 and the rows of the config from 1, so index 0 reads row 1. A missing
    // index counts as 0.
    _labArea.$i18nLabel.init(areaName((info.arenaLevelAreaIndex ?? 0) + 1));
    const { startTime, match4Time1 } = pvpDuelHelper.getMatchTimeInfo();
    const now = Invoke.userData.getServerTime();
    // Three states: before startTime, from then up to and including match4Time1, and after it.
    _labSchedule.$i18nLabel.init(
      now < startTime ? '5_pvpDuelStatus1' : now <= match4Time1 ? '5_pvpDuel29' : '5_pvpDuel57',
    );
    const [start, end] = [startTime, match4Time1].map((ms) => Invoke.userData.getServerMomentBy(ms));
    // On one day the date stands once, as in "05.04 20:00 - 22:00"; otherwise both ends carry it,
    // as in "05.04 20:00 - 05.05 22:00".
    const isOneDay = start.format('MM.DD') === end.format('MM.DD');
    _labTime.$Label.string = `${start.format('MM.DD HH:mm')} - ${end.format(isOneDay ? 'HH:mm' : 'MM.DD HH:mm')}`;
  }

  private requestRank(): void {
    pvpDuelHelper.requestRank123((result) => {
      // The answer may come when the page is already destroyed.
      if (!this.isValid) return;
      const { rankList = [], rank } = result;
      for (const place of [1, 2, 3]) {
        const cell = this.$ui._layoutRank123.getChildByName(`pvpDuel123Item_${place}`)!;
        // Undefined for a place that nobody holds; setData still runs, so each of the three cells
        // is told.
        const entry = rankList.find((one) => one.rank === place);
        cell.getComponent(pvpDuel123Item)!.setData(entry, place, result);
      }
      // Rank 0 counts like a missing one and shows the text instead of a number.
      this.$ui._labMyRank.$i18nLabel.init(rank ? `${rank}` : '5_pvpDuel14');
    });
  }

  // ---- Where the buttons lead

  _onBtnShopTouchEnd(): void {
    shopPrefab.show(SHOP);
  }

  _onBtnRecordTouchEnd(): void {
    openScreen(`${PREFABS}pvpDuelRecord/pvpDuelRecord`, 'Canvas');
  }

  _onBtnEmbattleTouchEnd(): void {
    this.tips?.destroy();
    CurEmbattleMgr.goEmbattle({
      battleScene: LINE_UP.scene,
      battleMode: LINE_UP.mode,
      attackOnlySave: true,
      queueTotal: pvpDuelHelper.getTeamCount(),
    });
  }

  _onBtnRewardTouchEnd(): void {
    openScreen<rankSingleReward>(
      `${PREFABS}rankSinglePrefab/rankSingleReward`,
      'Canvas',
      bandsOf('arena_level_awards'),
    );
  }

  _onLabLookRankTouchEnd(): void {
    openWanted(`${PREFABS}pvpTop/pvpTop`, 'TopFullScreen', (screen) => {
      // The component is fetched by name and typed by the one method needed, so its class isn't
      // imported.
      screen.getComponent<Component & { setSelectTab(tab: string): void }>('pvpTop')!.setSelectTab('rank');
    });
  }
}

export const areaName = (area: number): string =>
  Invoke.Config.getRowAttr('rank_arena_zone', 'id', area, 'big_lev') ?? '';

/** One of the best three, in person. */
@component('pvpDuel123Item')
export class pvpDuel123Item extends PodiumFigure<DuelPlayer, DuelRank123> {
  start(): void {
    this.node.opacity = 0;
    tween(this.node).to(0.5, { opacity: 255 }).start();
    super.start();
  }

  protected showScore(): void {}

  /**
   * Goes from the portrait to a figure in two lookups: the flag's row names a unit, and the unit's
   * row in hero names the bones. If either gives nothing, no skeleton is loaded.
   */
  protected showPortrait(flag: string): void {
    const { Config, Loader } = Invoke;
    const unit = Config.getRowAttr('headiconConfig', 'id', flag, 'name', true);
    const bones = unit && Config.getRowAttr('hero', 'id', unit, 'spineBones', true);
    const { $Skeleton } = this.$ui._spineUser;
    // Loading takes time, and the cell may be gone when it ends.
    const idle = (): unknown => $Skeleton.isValid && $Skeleton.setAnimation(0, 'idle', true);
    if (bones) Loader.loadSpineSkeleton(BONES + bones, $Skeleton, idle);
  }

  /**
   * The same scene and mode that the line-up button opens, so the podium and the editor speak of
   * one line-up.
   */
  protected get lineUp(): typeof LINE_UP {
    return LINE_UP;
  }
}
