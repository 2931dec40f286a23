import { chunk, groupBy, orderBy } from 'es-toolkit';
import { ofPlayer } from '@/net/loginData';
import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import type { RelicRow } from './relicAttributes';
import '@/bag/BagManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { strengthen } from '@/units/strengthen';
import type { PilotRecord } from '../pilot/pilotData';
import { type PilotListEntry, pilotEntry } from '../pilot/pilotEntries';
import { awakenRow, starRow } from './relicBonuses';
import { RelicType } from './relicTables';

/** A relic as the grid shows it. */
export interface RelicListEntry extends PilotListEntry, Pick<RelicRow, 'score' | 'type' | 'fetterid'> {
  /** The job of the unit that it is for; 0 for none. */
  fetterJob: number;
}

/** A line of the grid. */
export interface RelicGridRow {
  height: number;
  type: RelicType;
  /** What its group has in common: the quality of general relics, the job of exclusive ones. */
  quality: number;
  /** How many relics the group has, and how many of them are the player's. */
  all: number;
  haveNum: number;
  data: RelicListEntry[];
}

const RELICS = 178;
const PER_ROW = 4;
/** The first line of a group has a heading. */
export const [HEADED, PLAIN] = [178, 136];
const JOB_ORDER = [3, 2, 1, 4, 5, 0];

export const isRelicsOpen = (): boolean => UnlockManager.getInstance().isUnlockByCfgId(RELICS);

/** The rules of relics: the general ones strengthen all units or those of a race, the exclusive ones a single unit. */
@ofPlayer
export class remainsHelper {
  private static allPilotDatas: RelicGridRow[] = [];
  /** The line and the place of the selected relic. */
  private static selected: readonly [row: number, column: number] = [0, 0];

  // ---- What the player has

  static getPilotSerDataById(id: number): PilotRecord | null {
    return Invoke.pilotData.getDataByIdAlias(`js_${id}`, true);
  }

  /** The relic of a unit, if it has one. */
  static relicOf(heroId: number): number | undefined {
    return Invoke.Config.getRow('pilot', { key: 'fetterid', value: heroId, isAllowRowNull: true })?.getValFromColName(
      'id',
    );
  }

  static isUnlockHeroRemains(heroId: number): boolean {
    const relic = remainsHelper.relicOf(heroId);
    return relic !== undefined && isRelicsOpen() && remainsHelper.getPilotSerDataById(relic) !== null;
  }

  /** Whether the player can get the relic now. */
  static isEnableActive(relic: number): boolean {
    return isRelicsOpen() && !remainsHelper.getPilotSerDataById(relic) && remainsHelper.pilotBagUnLock(relic);
  }

  // ---- The next step of a relic

  static isOpenAwake(id: number): boolean {
    return awakenRow(id) !== null;
  }

  /** What it takes to get the relic, its next star or its awakening; nothing when there is no more to reach. */
  static getNextCost(id: number): readonly ItemAmount[] {
    const record = remainsHelper.getPilotSerDataById(id);
    const row = Invoke.Config.getRowInfo('pilot', 'id', id);
    if (!record) return row?.unlock_cost || [];
    if (record.bAwaken) return [];
    const { star = 0 } = record;
    return (star >= (row?.max_star ?? 0) ? awakenRow(id)?.awaken_cost : starRow(id, star)?.star_cost) || [];
  }

  static getCostRed(cost: readonly ItemAmount[]): boolean {
    return cost.length > 0 && Invoke.Bag.isHaveNeed(cost);
  }

  /** Whether the player can pay for the next step now. */
  static remainItemRed(id: number): boolean {
    return remainsHelper.getCostRed(remainsHelper.getNextCost(id));
  }

  static pilotBagUnLock(id: number): boolean {
    return remainsHelper.getCostRed(Invoke.Config.getRowAttr('pilot', 'id', id, 'unlock_cost', true, true) || []);
  }

  /** The new state comes as a push, before the reply. */
  static awaken(relic: { id: number }, done?: () => void): void {
    strengthen('game.pilotHandler.awaken', relic, () => {
      done?.();
      ReminderProxy.changeValue(Red.PILOTBAG_ALLREMINDER);
    });
  }

  // ---- The grid

  /** All relics of a type in their groups; from now on cells are selected in this grid. */
  static getPilotTypeData(type: RelicType = RelicType.general): RelicGridRow[] {
    const relics = Invoke.Config.getRowInfos('pilot')
      .filter((row) => Number(row.type) === Number(type))
      .map(gridEntry);
    const isGeneral = Number(type) === RelicType.general;
    const groups = Object.entries(groupBy(relics, (relic) => (isGeneral ? relic.quality : relic.fetterJob)));
    const ordered = orderBy(groups, [([key]) => (isGeneral ? -Number(key) : JOB_ORDER.indexOf(Number(key)))], ['asc']);
    remainsHelper.allPilotDatas = ordered.flatMap(([key, group]) => {
      const haveNum = group.filter(({ idAlias }) => idAlias).length;
      const common = { type: Number(type), quality: Number(key), all: group.length, haveNum };
      return chunk(group, PER_ROW).map((data, i) => ({ ...common, height: i === 0 ? HEADED : PLAIN, data }));
    });
    return remainsHelper.allPilotDatas;
  }

  static setPilotByLine_List(row: number, column: number): void {
    remainsHelper.selected = [row, column];
  }

  static getPilotByLine_List(): readonly [row: number, column: number] {
    return remainsHelper.selected;
  }

  static getPilotDataByLine_List(): RelicListEntry | undefined {
    const [row, column] = remainsHelper.selected;
    return remainsHelper.allPilotDatas[row]?.data[column];
  }
}

function gridEntry(row: RelicRow): RelicListEntry {
  const { score, type, fetterid } = row;
  const isExclusive = Number(type) === RelicType.exclusive && Boolean(fetterid);
  const fetterJob = isExclusive ? Invoke.Config.getRowAttr('hero', 'id', fetterid, 'job', true, true) || 0 : 0;
  return { ...pilotEntry(row), score, type, fetterid, fetterJob };
}
