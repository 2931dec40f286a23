import { component } from '@/engine';
import { BattleRecordRow } from '../records/BattleRecordRow';
import { BattleRecords } from '../records/BattleRecords';
import type { PvpBattleSide } from '../records/PvpBattleRecord';
import type { Arena } from './Arena';
import { pvpPeakHelper } from './pvpPeakHelper';
import { pvpTopHelper } from './pvpTopHelper';

/** The battles of the player in an arena, and what others have fought lately. */
abstract class ArenaRecord extends BattleRecords {
  protected abstract readonly arena: Arena;
  protected readonly lists: BattleRecords['lists'] = [
    { node: '_scrollviewVs', request: (done) => this.arena.getBattleList(done) },
    { node: '_scrollviewHotVs', request: (done) => this.arena.getHotBattleList(done) },
  ];

  start(): void {
    this.$ui._toggle1.$Toggle.isChecked = true;
    super.start();
  }

  _onToggle1TouchEnd(): void {
    this.showList(0);
  }

  _onToggle2TouchEnd(): void {
    this.showList(1);
  }
}

/** The points beside the dan level rank the players. */
abstract class ArenaRecordItem extends BattleRecordRow {
  protected readonly followsAttacker = true;

  protected rankOf({ integral2 }: PvpBattleSide): number | undefined {
    return integral2;
  }
}

@component('pvpTopRecord')
export class pvpTopRecord extends ArenaRecord {
  protected readonly arena = pvpTopHelper;
}

@component('pvpTopRecordItem')
export class pvpTopRecordItem extends ArenaRecordItem {
  protected readonly scene = pvpTopHelper.kind.scene;
}

@component('pvpPeakRecord')
export class pvpPeakRecord extends ArenaRecord {
  protected readonly arena = pvpPeakHelper;
}

@component('pvpPeakRecordItem')
export class pvpPeakRecordItem extends ArenaRecordItem {
  protected readonly scene = pvpPeakHelper.kind.scene;
}
