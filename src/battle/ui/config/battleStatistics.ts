import type { BattleInfo, BattleResultData, BattleUserData } from '@/battle/BattleInfo';
import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { ParseBattleData } from '@/battle/ParseBattleData';
import { parseMapId } from '@/battle/parseMapId';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { component, type Node } from '@/engine';
import { serverListHelper } from '@/net/login/serverListHelper';
import { asName } from '@/player/playerName';
import { Popup } from '@/ui/screens/Popup';
import '@/player/headPrefab';
import { simulatedName } from '../hud/simulatedName';
import { fighterOf, type StatisticsEntry } from './battleStatisticsItem';
import { remainingHp, type TeamHpTotal } from './remainingHp';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battleStatistics: battleStatistics;
  }
}

const S = BATTLE_SCENE;
/** What counts there is the damage, so that nobody loses. */
const ALWAYS_WON = [S.PVE_FORTRESS, S.BOSSCAMPAIGN, S.TREASUREHALL_REAL, S.GUILD_BOSS, S.ACTIVITY_BOSS];
const QUEUES = [1, 2, 3, 4, 5, 6];
const NO_HP: TeamHpTotal = { hpTotal1: 0, hpTotal2: 0, hpMaxTotal1: 0, hpMaxTotal2: 0 };
/** Where the lists begin, without and with the panels of the hit points above them. */
const TOP = { plain: 170, withHp: 210 };
/** How high the lists are: a choice of fights takes the room below them. */
const HEIGHT = { aboveChoice: 330, alone: 370 };
const ROW = { apart: 70, usual: 62 };

const isThere = (entry: object | null): boolean => entry !== null && Object.keys(entry).length > 0;

/** Who has done what in the fights of a battle; everything comes from its report. */
@component('battleStatistics')
export class battleStatistics extends Popup {
  private battleInfo: BattleInfo | null = null;
  private curQueue = 1;
  /** By fight; none where hit points don't matter. */
  private totalHpList: readonly TeamHpTotal[] = [];

  setData(report: BattleInfo): void {
    this.setBattleInfo(report);
  }

  setBattleInfo(report: BattleInfo): void {
    this.battleInfo = report;
    this.totalHpList = this.scene === S.PVP_TOP ? report.result.map((fight) => remainingHp(fight, report)) : [];
    if (this.isStarted) this.updateUI();
  }

  private get scene(): BATTLE_SCENE {
    return parseMapId(this.battleInfo?.mapId)?.battleScene ?? S.TEST;
  }

  start(): void {
    this.$ui._ToggleQueue1.$Toggle.isChecked = true;
    this.updateUI();
  }

  protected updateUI(): void {
    if (!this.battleInfo) return;
    const fights = this.battleInfo.result.length;
    if (this.scene === S.PVE_ABYSS) this.$ui._titleLabel.$i18nLabel.init('7_abyss76');
    this.$ui._bgQueueSelect.active = fights > 1;
    const height = fights > 1 ? HEIGHT.aboveChoice : HEIGHT.alone;
    this.$ui._scrollviewL.height = this.$ui._scrollviewR.height = height;
    for (const queue of QUEUES) this.$ui[`_ToggleQueue${queue}`].active = queue <= fights;
    this.setInfo();
  }

  // ---- One fight

  private switchQueue(queue: number): void {
    if (queue === this.curQueue) return;
    this.curQueue = queue;
    this.setInfo();
  }

  private setInfo(): void {
    const fight = this.battleInfo?.result[this.curQueue - 1];
    if (!fight) return;
    this.updateTotalHp();
    this.setWinL(fight.winTeamId === 1 || ALWAYS_WON.includes(this.scene));
    this.$ui._labRound.$i18nLabel.init('3_battleUI2', [fight.round]);
    this.setUserInfo(fight.userData1 ?? {}, fight.userData2 ?? {});
    this.showSide(this.$ui._scrollviewL, entriesOf(fight, 1));
    this.showSide(this.$ui._scrollviewR, entriesOf(fight, 2));
  }

  private showSide(list: Node, entries: StatisticsEntry[]): void {
    const heightOf = (i: number) => (entries[i]?.idAddH ? ROW.apart : ROW.usual);
    list.$ScrollViewE.initScrollview(entries, 'battleStatisticsItem', heightOf);
  }

  private updateTotalHp(): void {
    const { _totalHp1, _totalHp2, _detailsView } = this.$ui;
    const isShown = this.totalHpList.length > 0;
    _totalHp1.active = _totalHp2.active = isShown;
    _detailsView.$Widget.top = isShown ? TOP.withHp : TOP.plain;
    if (!isShown) return;
    const { hpTotal1, hpTotal2, hpMaxTotal1, hpMaxTotal2 } = this.totalHpList[this.curQueue - 1] ?? NO_HP;
    this.showHp(1, hpTotal1, hpMaxTotal1);
    this.showHp(2, hpTotal2, hpMaxTotal2);
  }

  private showHp(side: 1 | 2, left: number, most: number): void {
    this.$ui[`_labTotalHp${side}`].$Label.string = String(left);
    this.$ui[`_barTotalHp${side}`].$ProgressBar.progress = most ? left / most : 0;
  }

  private setWinL(isLeft: boolean): void {
    const { _winL, _loseL, _winR, _loseR } = this.$ui;
    _winL.active = _loseR.active = isLeft;
    _loseL.active = _winR.active = !isLeft;
  }

  // ---- Who fought

  private setUserInfo(own: BattleUserData, enemy: BattleUserData): void {
    const { _nickName1, _nickName2, _head2, _labGameId2 } = this.$ui;
    this.showServer(1, own.gameId);
    _nickName1.$i18nLabel.string = asName(own.nickname);
    this.showHead(1, own);

    const isSimulated = this.scene === S.SIMULATE_ARENA;
    if (!isSimulated && !enemy.userId && !parseMapId(this.battleInfo?.mapId)?.bPVP) {
      _labGameId2.active = _head2.active = false;
      BattleInfoMgr.setBattleNameByMapId(_nickName2.$i18nLabel, this.battleInfo!.mapId);
      return;
    }
    this.showServer(2, enemy.npcId ? 0 : enemy.gameId);
    this.showHead(2, enemy);
    if (isSimulated && enemy.npcId) _nickName2.$i18nLabel.init(simulatedName(enemy.npcId));
    else _nickName2.$i18nLabel.string = asName(enemy.nickname);
  }

  private showServer(side: 1 | 2, gameId = 0): void {
    const label = this.$ui[`_labGameId${side}`];
    label.active = gameId > 0;
    if (gameId) label.$i18nLabel.init('5_serverName', [`<LAN>${serverListHelper.getServerNameById(gameId)}</LAN>`]);
  }

  private showHead(side: 1 | 2, { userId, flag, level, headFrame }: BattleUserData): void {
    const head = this.$ui[`_head${side}`];
    head.active = Boolean(userId);
    if (userId) head.$headPrefab.setData({ userId, flag, level, headFrame });
  }

  // ---- Touches

  _onToggleQueue1TouchEnd(): void {
    this.switchQueue(1);
  }

  _onToggleQueue2TouchEnd(): void {
    this.switchQueue(2);
  }

  _onToggleQueue3TouchEnd(): void {
    this.switchQueue(3);
  }

  _onToggleQueue4TouchEnd(): void {
    this.switchQueue(4);
  }

  _onToggleQueue5TouchEnd(): void {
    this.switchQueue(5);
  }

  _onToggleQueue6TouchEnd(): void {
    this.switchQueue(6);
  }
}

/** All of a side who have fought: the units, the ship, the support units. */
export function entriesOf(fight: BattleResultData, side: 1 | 2): StatisticsEntry[] {
  const [supports, ship] =
    side === 1
      ? [fight.reinforceDataArr1, ParseBattleData.isExistShip1(fight) && fight.shipData1]
      : [fight.reinforceDataArr2, ParseBattleData.isExistShip2(fight) && fight.shipData2];
  const entries = [
    ...ParseBattleData.getFoughtUnits(fight, side).map((heroData) => ({ heroData })),
    ...(ship ? [{ shipData: ship }] : []),
    ...(supports ?? []).filter(isThere).map((reinforceData) => ({ reinforceData })),
  ] as StatisticsEntry[];
  const other = entries.find(({ heroData }) => !heroData);
  if (other) other.idAddH = true;
  return listAddMaxValue(entries);
}

/** Each side is measured by its own best. */
function listAddMaxValue(entries: StatisticsEntry[]): StatisticsEntry[] {
  const most = (what: 'atkHurt' | 'defHurt' | 'atkAddHp') =>
    Math.max(0, ...entries.map((entry) => fighterOf(entry)[what] ?? 0));
  const [atkHurtMax, defHurtMax, atkAddHpMax] = [most('atkHurt'), most('defHurt'), most('atkAddHp')];
  return entries.map((entry) => Object.assign(entry, { atkHurtMax, defHurtMax, atkAddHpMax }));
}
