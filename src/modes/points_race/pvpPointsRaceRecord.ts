import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { DizaView } from '@/ui/screens/DizaView';
import { BattleRecordRow } from '../records/BattleRecordRow';
import { BattleRecords } from '../records/BattleRecords';
import type { PvpBattleSide } from '../records/PvpBattleRecord';
import { pvpPointsRaceHelper as helper, type PointsRaceStatistics, type UnitAverages } from './pvpPointsRaceHelper';

const PAGES = ['averageBattleHurt', 'averageBattleAddHp', 'averageBattleSubHp'] as const;

interface UnitFigure {
  idAlias: string;
  battleCount: number;
  value: number;
}

/** The player's battles in the race, his best figures, and what his units do in a battle. */
@component('pvpPointsRaceRecord')
export class pvpPointsRaceRecord extends BattleRecords {
  protected readonly lists = [{ node: '_scrollviewVs', request: helper.getBattleList }];
  private statisticsInfo: PointsRaceStatistics | null = null;
  private figure: (typeof PAGES)[number] = PAGES[0];

  start(): void {
    super.start();
    this.$ui._toggle1.$Toggle.isChecked = this.$ui._toggleMgRecord1.$Toggle.isChecked = true;
    this.showTab(false);
    askUntilKnown({ node: this.$ui._bgMgRecord }, (answered) =>
      helper.getBattleStatistics((statistics) => answered() && this.showStatistics(statistics)),
    );
  }

  private showTab(isOwnRecord: boolean): void {
    this.$ui._bgVs.active = !isOwnRecord;
    this.$ui._bgMgRecord.active = isOwnRecord;
  }

  _onToggle1TouchEnd(): void {
    this.showTab(false);
    this.showList(0);
  }

  _onToggle2TouchEnd(): void {
    this.showTab(true);
  }

  private showStatistics(statistics: PointsRaceStatistics): void {
    this.statisticsInfo = statistics;
    const { _labMaxScore, _labMaxRank, _labMaxWinRepeat, _labWin, _labWinRate, _labTotalRate } = this.$ui;
    _labMaxScore.$Label.string = String(statistics.historyMaxIntegral);
    _labMaxRank.$Label.string = String(statistics.historyMaxRank);
    _labMaxWinRepeat.$Label.string = String(statistics.historyMaxWin);
    _labWin.$Label.string = String(statistics.cumulativeWin);
    _labWinRate.$Label.string = `${statistics.quarterWinRace}%`;
    _labTotalRate.$Label.string = `${statistics.cumulativeWinRace}%`;
    this.showUnits(this.figure);
  }

  private showUnits(figure: (typeof PAGES)[number]): void {
    this.figure = figure;
    const units = (this.statisticsInfo?.list ?? []).map((unit: UnitAverages): UnitFigure => {
      return { idAlias: unit.idAlias, battleCount: unit.battleCount, value: unit[figure] };
    });
    const most = Math.max(0, ...units.map(({ value }) => value));
    this.$ui._scrollviewHero.$ScrollViewE.setScrollviewDatas(units, most);
  }

  _onToggleMgRecord1TouchEnd(): void {
    this.showUnits(PAGES[0]);
  }

  _onToggleMgRecord2TouchEnd(): void {
    this.showUnits(PAGES[1]);
  }

  _onToggleMgRecord3TouchEnd(): void {
    this.showUnits(PAGES[2]);
  }
}

@component('pvpPointsRaceRecordVs')
export class pvpPointsRaceRecordVs extends BattleRecordRow {
  protected readonly scene = BATTLE_SCENE.PVP_ING;

  protected rankOf({ rank }: PvpBattleSide): number | undefined {
    return rank;
  }

  protected showSide(place: 1 | 2, side: PvpBattleSide): void {
    super.showSide(place, side);
    this.$ui[`_labScore_${place}`].$Label.string = String(side.changeIntegral ?? 0);
  }
}

/** What a unit does in a battle, against the unit that does most. */
@component('pvpPointsRaceRecordHero')
export class pvpPointsRaceRecordHero extends DizaView<UnitFigure, number> {
  protected show({ idAlias, battleCount, value }: UnitFigure): void {
    const { _itemIconPrefab, _labTimes, _labProgress, _progressBar } = this.$ui;
    // It may have been given up since.
    const id = Invoke.heroData.getDataByIdAlias(idAlias, true)?.id;
    _itemIconPrefab.active = id !== undefined;
    if (id) _itemIconPrefab.$itemIconPrefab.setData({ id, idAlias });
    _labTimes.$Label.string = String(battleCount);
    _labProgress.$Label.string = String(value);
    _progressBar.$ProgressBar.progress = this.other ? value / this.other : 0;
  }
}
