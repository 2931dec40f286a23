import { getItems } from '@/bag/getItems';
import { BattleSceneStartMgr } from '@/battle/BattleSceneStartMgr';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { DAY, TimeTool } from '@/core/TimeTool';
import { component, type Node, TOGGLED } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import type { EmbattleParam } from '@/formation/EmbattleParam';
import { monstersOf } from '@/formation/enemyLineUp';
import { loadLineUp } from '@/formation/loadLineUp';
import { whenOutdated } from '@/net/missed';
import { battleDataHelper } from '@/player/battleDataHelper';
import { playerName } from '@/player/playerName';
import { whenDayTurns } from '@/player/whenDayTurns';
import { RankType } from '@/rankings/rankTypes';
import { showRanking } from '@/rankings/showRanking';
import '@/bag/itemIconPrefab';
import { rewardReview } from '@/bag/rewardReview';
import { clickTips } from '@/ui/overlays/clickTips';
import { Help } from '@/ui/overlays/Help';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { countdown } from '@/ui/widgets/countdown';
import '@/player/headPrefab';
import { type TacticBox, type TacticLevel, pveTacticHelper as tactic } from './pveTacticHelper';
import { skipTacticBattle } from './skipTacticBattle';

const SCENE = BATTLE_SCENE.PVE_TACTIC;
const QUEUES = 3;
const [NORMAL, DIFFICULT] = [1, 2];
/** Three units to a queue, on the middle of the first formation. */
const LINE_UP = {
  battleScene: SCENE,
  battleMode: BATTLE_MODE.ATTACK,
  queueTotal: QUEUES,
  formation_limit: [1],
  pos_limit: [2, 4, 6],
} satisfies EmbattleParam;

const groupsOf = ({ npc_group1, npc_group2, npc_group3 }: TacticLevel) => [npc_group1, npc_group2, npc_group3];

/** The tactic exercise: the floors of the season, who waits on the next one, and the boxes of those that were passed. */
@component('pveTactic')
export class pveTactic extends FullScreen {
  private hint?: Node;

  /** The result of a battle that was taken up again closes before the screen behind it starts. */
  onLoad(): void {
    Invoke.Event.on(`battleEndWin_End${SCENE}`, this.tellOfDifficulty, this);
  }

  start(): void {
    tactic.saveTodayOpen();
    Invoke.Event.on(Event.endBattle_callback, this.refresh, this);
    whenOutdated(this, this.refresh);
    // A new season begins at the first floor, wherever the list has been left.
    whenDayTurns(this, this.refresh);
    this.$ui._skip.on(TOGGLED, () => this.onSkip(), this);
    this.refresh();
  }

  /** The floor that can be fought, or the last one when all are passed. */
  private get floor(): number {
    return tactic.isPassMaxFloor() ? tactic.getCurFloor() : tactic.getCurChallengeFloor();
  }

  private refresh(): void {
    this.showTime();
    this.showFloors();
    this.showFloor();
    this.showBoxes();
  }

  private showTime(): void {
    const { settlementTime, endTime } = tactic.getTimeInfo();
    const isOpen = Invoke.userData.getServerTime() < settlementTime;
    const words = (left: number) => {
      const days = Math.floor(left / DAY);
      if (isOpen && days > 0) return { str: '5_pveTactic_25', params: [days, TimeTool.getStrHHmmss(left % DAY)] };
      return { str: isOpen ? '5_pveTactic_11' : '5_pveTactic_22', params: [TimeTool.getStrHHmmss(left)] };
    };
    const ended = isOpen ? () => this.showTime() : undefined;
    countdown(this.$ui._labTime, isOpen ? settlementTime : endTime, { words, ended });
  }

  private showFloors(): void {
    const levels = Invoke.Config.getRowInfos('tactic_lev');
    const { $ScrollViewE } = this.$ui._floors;
    $ScrollViewE.setScrollviewDatas(levels);
    const current = levels.findIndex(({ lev }) => lev === tactic.getCurFloor());
    $ScrollViewE.scrollToIndex(Math.max(0, current - 1), 0.2);
  }

  private showBoxes(): void {
    const boxes = Invoke.Config.getRowInfos('tactic_lev_reward');
    const reached = boxes.filter(({ floor }) => floor <= tactic.getCurFloor()).length;
    const { _boxes, _barBoxes } = this.$ui;
    _boxes.$ScrollViewE.setScrollviewDatas(boxes, { cbReceive: () => this.isValid && this.showBoxes() });
    _boxes.$ScrollViewE.scrollToIndex(Math.max(0, reached - 4), 0.2);
    // The bar ends under the middle of a box.
    _barBoxes.$ProgressBar.progress = reached > 0 ? (reached - 0.5) / (boxes.length - 0.5) : 0;
  }

  private showFloor(): void {
    const { floor } = this;
    const level = tactic.getLevel(floor);
    const first = tactic.getFirstPassUserInfo(floor);
    const { _first, _firstHead, _labFirstName, _labChallenge, _labFloor, _difficult, _btnWeaken, _enemies, _skip } =
      this.$ui;
    _first.active = first !== undefined;
    if (first) {
      _firstHead.$headPrefab.setData({ ...first, isClickShowInfo: true });
      _labFirstName.$Label.string = playerName(first.nickname);
    }
    _labChallenge.$i18nLabel.init(tactic.isPassMaxFloor() ? '5_pveTactic_43' : '5_pveTactic_42');
    _labFloor.$i18nLabel.init('5_pveTactic_3', [floor]);
    _difficult.active = level?.type === DIFFICULT;
    _btnWeaken.active = level?.type === NORMAL;
    _skip.$Toggle.isChecked = tactic.getCurFloor() > 0 && tactic.isSaveSkip();
    _enemies.$ScrollViewE.setScrollviewDatas(level ? groupsOf(level).filter(Boolean) : []);
  }

  // ---- Battles

  _onBtnLineUpTouchEnd(): void {
    this.hint?.destroy();
    this.hint = undefined;
    const pveSceneParam = { pveFloor: tactic.getCurChallengeFloor() };
    CurEmbattleMgr.goEmbattle({ ...LINE_UP, pveSceneParam, attackOnlySave: true, heroCount_limit: 3 });
  }

  _onBtnChallengeTouchEnd(): void {
    const level = tactic.getLevel(tactic.getCurChallengeFloor());
    if (!level) TooltipText.i18nShow('5_pveTactic_41');
    else if (battleDataHelper.isExistNullQueue({ mode: BATTLE_MODE.ATTACK, scene: SCENE }, QUEUES))
      this.pointAtLineUp();
    else if (Invoke.userData.getServerTime() >= tactic.getTimeInfo().settlementTime) {
      TooltipText.i18nShow('5_pveTactic_39');
    } else if (this.$ui._skip.$Toggle.isChecked) skipTacticBattle(level.lev, () => this.isValid && this.refresh());
    else if (!BattlingDataMgr.checkBackBattling(SCENE)) {
      const npcGroup = groupsOf(level).map(Number);
      const { param } = loadLineUp({ ...LINE_UP, pveSceneParam: { pveFloor: level.lev }, npcGroup });
      BattleSceneStartMgr.fight(param);
    }
  }

  /** In front of the buttons beside it. */
  private pointAtLineUp(): void {
    this.hint ??= clickTips.add({
      parent: this.node,
      position: this.node.toLocal(this.$ui._btnLineUp.worldPosition),
      i18nString: '5_pveTactic_20',
      tipsPosition: { x: -200, y: 90 },
    });
  }

  /** Nobody skips the first floor. */
  private onSkip(): void {
    const { $Toggle } = this.$ui._skip;
    if (tactic.getCurFloor() > 0) tactic.saveSkip($Toggle.isChecked);
    else if ($Toggle.isChecked) {
      $Toggle.isChecked = false;
      TooltipText.i18nShow('5_pveTactic_21', ['1']);
    }
  }

  private tellOfDifficulty(): void {
    const [passed, next] = [0, 1].map((step) => tactic.getLevel(tactic.getCurFloor() + step)?.type);
    if (passed === NORMAL && next === DIFFICULT) this.explain('5_pveTactic_2', '5_pveTactic_1');
  }

  private explain(strTitle: string, strText: string, paramsText: (string | number)[] = []): void {
    Help.show({ strTitle, isI18nTitle: true, strText, isI18nText: true, paramsText });
  }

  // ---- Buttons

  _onBtnFirstTouchEnd(): void {
    openScreen('mainScene/prefabs/pveTactic/pveTacticFirst', 'Canvas');
  }

  _onBtnRankTouchEnd(): void {
    showRanking(this, RankType.tacticExercise, { scoreName: 'Virtual_7' }, Invoke.Config.getRowInfos('tactic_rank'));
  }

  _onBtnWeakenTouchEnd(): void {
    const floor = tactic.getCurChallengeFloor();
    const { num, weaken, now, most } = tactic.getWeakening(floor);
    const params = [floor, tactic.getPassCount(floor), num.join('/'), weaken.join('/'), now, most];
    this.explain('5_pveTactic_23', '5_pveTactic_24', params);
  }

  _onBtnHelpTouchEnd(): void {
    this.explain('5_pveTactic_19', '5_pveTactic_38');
  }
}

/** A floor of the season. */
@component('pveTacticLv')
export class pveTacticLv extends DizaView<TacticLevel> {
  protected show({ lev, type }: TacticLevel): void {
    const { _normal, _difficult, _labLev, _passed, _current } = this.$ui;
    _normal.active = type === NORMAL;
    _difficult.active = type === DIFFICULT;
    _labLev.$Label.string = `${lev}`;
    _passed.active = lev <= tactic.getCurFloor();
    _current.active = lev === tactic.getCurChallengeFloor();
  }

  _onBtnLookTouchEnd(): void {
    if (this.data)
      rewardReview.show({
        rewards: this.data.reward,
        strTitle: '5_pveTactic_3',
        strTitleParams: [this.data.lev],
        bNotBtn: true,
      });
  }
}

/** A box for the floors that were passed. */
@component('pveTacticBox')
export class pveTacticBox extends DizaView<TacticBox, { cbReceive(): void }> {
  protected show({ floor }: TacticBox): void {
    const isClaimed = tactic.isReceiveLevReward(floor);
    const isWaiting = !isClaimed && floor <= tactic.getCurFloor();
    const { _labFloor, _opened, _closed, _glow, _red } = this.$ui;
    _labFloor.$i18nLabel.init('5_pveTactic_13', [floor]);
    _opened.active = isClaimed;
    _closed.active = !isClaimed;
    _glow.active = _red.active = isWaiting;
  }

  _onClosedTouchEnd(): void {
    const { floor = 0, reward = [] } = this.data ?? {};
    if (floor > tactic.getCurFloor()) {
      rewardReview.show({ rewards: reward, strTitle: '5_pveTactic_13', strTitleParams: [floor], bNotBtn: true });
      return;
    }
    const { other } = this;
    tactic.receiveLevReward((getItemList) => {
      getItems.show({ getItemList });
      other?.cbReceive();
    });
  }
}

/** Whom a queue meets. */
@component('pveTacticEnemies')
export class pveTacticEnemies extends DizaView<number> {
  protected show(group: number): void {
    this.$ui._labTeam.$i18nLabel.init('5_pveTactic_4', [this.index + 1]);
    const icons = monstersOf(group)
      .slice(0, 3)
      .map((id) => ({ id, isMonsterId: true }));
    this.$ui._monsters.$ScrollViewE.initScrollview(icons, 'itemIconPrefab');
  }
}
