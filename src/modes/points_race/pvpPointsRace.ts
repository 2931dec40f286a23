import { explainOnTap } from '@/bag/explainOnTap';
import type { ItemAmount } from '@/bag/ItemAmount';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { AudioMgr } from '@/core/AudioMgr';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { followCounts } from '@/core/followCounts';
import { isComponentValid } from '@/core/GameDecorator';
import { publicValue } from '@/core/publicValue';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component, instantiate } from '@/engine';
import { tween } from '@/engine/tween';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { onUserChange } from '@/player/onUserChange';
import { whenDayTurns } from '@/player/whenDayTurns';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { countdown } from '@/ui/widgets/countdown';
import { getCityCombat } from '@/units/data/playerCombat';
import './pvpPointsRaceBox';
import { playerName } from '@/player/playerName';
import { pvpPointsRaceHelper as helper, type PointsRaceOpponent, raceConfig } from './pvpPointsRaceHelper';
import { pvpPointsRaceItem } from './pvpPointsRaceItem';

declare module '@/core/publicValue' {
  interface PublicValues {
    /** Seconds before the end of a season in which nobody can challenge any more. */
    offtime: readonly [seconds: number];
  }
}

const PREFABS = 'mainScene/prefabs/pvpPointsRace/';
const SCENE = BATTLE_SCENE.PVP_ING;
const OPPONENTS = 3;
/** Where the boxes stand along the bar. */
const FIRST_BOX = 83;
const BOX_SPACE = 108;
const PAUSE = 0.05;

/** The points race: who can be challenged, how the player stands, and the boxes of the season. */
@component('pvpPointsRace')
export class pvpPointsRace extends FullScreen {
  /** Battles are settled without being watched. */
  static bSkip = false;
  private refreshMatchCD = 0;
  private skipMustCombatTimes = 0;
  private lastClickMatchTime = 0;
  private lastRefreshMatch = 0;

  start(): void {
    if (BattlingDataMgr.checkBackBattling(SCENE)) {
      this.node.destroy();
      return;
    }
    const { _labCross, _btnChange0, _toggleSkip, _NodeFitDigging } = this.$ui;
    this.fitScreenDigging(_NodeFitDigging);
    _labCross.active = _btnChange0.active = _toggleSkip.active = false;
    this.moveFigure();
    const { Event } = Invoke;
    Event.on(EventKeyEnum.pvpPointsRace_updateUI, this.onSettled, this);
    Event.on(EventKeyEnum.pvePointsRace_update_boxList, this.updateBoxList, this);
    Event.on(EventKeyEnum.UPDATEPLAYERTOTALCOMBAT, this.updateInfo, this);
    onUserChange(this, ['pvpIngData'], this.updateBoxList);
    onUserChange(this, ['nickname', 'level', 'flag', 'headFrame'], this.updateInfo);
    whenDayTurns(this, this.onSettled);
    this.refreshMatchCD = raceConfig('match_cd_time')[0] ?? 0;
    this.skipMustCombatTimes = raceConfig('combat_time')[0] ?? 0;
    pvpPointsRace.bSkip = StorageEx.getString(skipKey()) === '1';
    _toggleSkip.$Toggle.isChecked = pvpPointsRace.bSkip;
    this.requestMatching(false);
    this.updateUI();
  }

  private moveFigure(): void {
    for (const node of [this.$ui._nodeL, this.$ui._nodeB]) {
      node.opacity = 0;
      tween(node).to(0.3, { opacity: 255 }).start();
    }
  }

  updateUI(): void {
    this.updateInfo();
    this.updateMyData();
  }

  private updateInfo(): void {
    const info = Invoke.userData.getUserInfo();
    const { _labUserNick, _labUserLevel, _labUserCombat, _headPrefab } = this.$ui;
    _labUserNick.$Label.string = playerName(info.nickname);
    _labUserLevel.$Label.string = `Lv.${Invoke.userData.getLevel()}`;
    _labUserCombat.$Label.string = String(getCityCombat());
    _headPrefab.$headPrefab.setData(info);
    followCounts(this.$ui._labUseCount, () => this.updateTickets());
  }

  private updateTickets(): void {
    const { _labUseCount, _imgUse } = this.$ui;
    const [ticket] = raceConfig<ItemAmount>('ticket_itemid');
    _labUseCount.$Label.string = String(ticket ? Invoke.Bag.getPropertyCount(ticket.id) : 0);
    const picture = ticket && Invoke.Config.getRowAttr('item', 'id', ticket.id, 'img');
    if (picture) Invoke.Loader.loadSpriteFrame(`$bundleRes/public/itemIconMin/${picture}`, _imgUse.$Sprite);
    explainOnTap(_imgUse, ticket ? { id: ticket.id, idAlias: '' } : null);
  }

  private updateMyData(): void {
    askUntilKnown(this, (answered) => helper.requestMyData(() => answered() && this.showMyData()));
  }

  private showMyData(): void {
    const data = helper.getMyData()!;
    const { _labCross, _labFreeTimes, _labPoints, _labPointsRank, _toggleSkip, _labRaceTime } = this.$ui;
    _labCross.active = Boolean(data.bCross);
    if (data.myCrossRank) _labCross.$i18nLabel.init('pointsRace_crossRank', [data.myCrossRank]);
    else _labCross.$i18nLabel.init('pointsRace_cross');
    _labFreeTimes.$i18nLabel.init('3_pvpPointsRace10', [data.remainCount ?? 0]);
    _labPoints.$Label.string = String(data.myIntegral ?? 0);
    if (data.myRank) _labPointsRank.$i18nLabel.init('5_pvpPointsRace1', [data.myRank]);
    else _labPointsRank.$i18nLabel.init('3_pvpPointsRace17');
    _toggleSkip.active = (data.totalChallengeCount ?? 0) >= this.skipMustCombatTimes;
    countdown(_labRaceTime, data.endTime ?? 0, { words: raceTime, ended: () => this.updateMyData() });
    this.updateBoxList();
  }

  /** Others are offered after each battle, and the player may have been challenged overnight. */
  private onSettled(): void {
    this.updateMyData();
    this.requestMatching(false);
  }

  // ---- Boxes

  private updateBoxList(): void {
    const boxes = Invoke.Config.getRowInfos('pvp_sport_challenge_award').map(({ count, reward }) => ({
      count,
      reward,
    }));
    const { quarterChallengeCount = 0 } = helper.getSeason();
    const { _scrollview, _labChallengeTimes, _progressBar } = this.$ui;
    _scrollview.$ScrollViewE.setScrollviewDatas(boxes);
    _labChallengeTimes.$Label.string = String(quarterChallengeCount);
    const counts = boxes.map(({ count }) => count);
    _progressBar.$ProgressBar.progress = Math.min(1, barLength(counts, quarterChallengeCount) / _progressBar.width);
  }

  // ---- Opponents

  private requestMatching(bRefresh: boolean): void {
    let isNew = bRefresh;
    askUntilKnown({ node: this.$ui._layout }, (answered) => {
      helper.matching(isNew, (opponents) => answered() && this.updateMatch(opponents));
      // Asked again, the server names those that it has found by then.
      isNew = false;
    });
  }

  private updateMatch(opponents: readonly PointsRaceOpponent[]): void {
    AudioMgr.getInstance().playSound('pvp_ing_match');
    const { _layout } = this.$ui;
    _layout.destroyAllChildren();
    // Cards that are still coming when others are offered go with their row.
    const row = instantiate({ name: 'row' });
    _layout.addChild(row);
    const column = _layout.width / OPPONENTS;
    opponents.slice(0, OPPONENTS).forEach((opponent, i) => {
      this.scheduleOnce(() => {
        Invoke.Loader.loadPrefab(`${PREFABS}pvpPointsRaceItem`, row, (card) => {
          card.setPosition((i + 0.5) * column - _layout.width / 2, 0);
          card.getComponent(pvpPointsRaceItem)!.setData(opponent, i);
        });
      }, PAUSE * i);
    });
  }

  _onBtnChangeTouchEnd(): void {
    const now = Date.now();
    if (now - this.lastClickMatchTime < this.refreshMatchCD * 1000) {
      this.lastRefreshMatch = now;
      this.updateBtnMatchCD();
      this.schedule(this.updateBtnMatchCD, 0.2);
    }
    this.lastClickMatchTime = now;
    this.requestMatching(true);
  }

  private updateBtnMatchCD(): void {
    const left = Math.ceil(this.refreshMatchCD - (Date.now() - this.lastRefreshMatch) / 1000);
    const { _btnChange, _btnChange0, _labChange0Time } = this.$ui;
    _btnChange0.active = left > 0;
    _btnChange.active = !_btnChange0.active;
    _labChange0Time.$Label.string = `[${Math.min(this.refreshMatchCD, Math.max(0, left))}]`;
    if (left <= 0) this.unschedule(this.updateBtnMatchCD);
  }

  /** The toggle has not flipped yet. */
  _onToggleSkipTouchEnd(): void {
    pvpPointsRace.bSkip = !this.$ui._toggleSkip.$Toggle.isChecked;
    StorageEx.set(skipKey(), pvpPointsRace.bSkip ? '1' : '0');
  }

  // ---- Where the buttons lead

  @isComponentValid()
  _onBtnRecordTouchEnd(): void {
    openScreen(`${PREFABS}pvpPointsRaceRecord`, 'Canvas');
  }

  _onBtnRewardTouchEnd(): void {
    openScreen(`${PREFABS}pvpPointsRaceReward`, 'Canvas');
  }

  _onBtnDefenceTouchEnd(): void {
    CurEmbattleMgr.goEmbattle({ battleScene: SCENE, battleMode: BATTLE_MODE.DEFENSE, attackOnlySave: true });
  }
}

const skipKey = (): string => `user_${Invoke.userData.getUserInfo().userId}_pvpIngSkip`;

/** First until challenges end, then until the settlement. */
function raceTime(left: number) {
  const off = (publicValue('offtime')?.[0] ?? 0) * 1000;
  return left > off
    ? { str: '5_pvpIngTime2', params: [TimeTool.getStrHHmmss(left - off)] }
    : { str: '5_pvpIngTime3', params: [TimeTool.getStrHHmmss(left)] };
}

/** How far the bar has come: the boxes stand at equal distances, whatever they take. */
export function barLength(counts: readonly number[], fought: number): number {
  const next = counts.findIndex((count) => count >= fought);
  if (next < 0) return Number.POSITIVE_INFINITY;
  const markOf = (box: number): number => (box < 0 ? 0 : FIRST_BOX + BOX_SPACE * box);
  const before = counts[next - 1] ?? 0;
  const way = markOf(next) - markOf(next - 1);
  return markOf(next - 1) + ((fought - before) / (counts[next] - before)) * way;
}
