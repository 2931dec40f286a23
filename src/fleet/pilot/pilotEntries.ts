/*
 * Joins the table rows of pilots, or of another kind in `KINDS`, with the player's records, and
 * sorts them for lists. `pilotEntry` builds one entry and derives its status; `getPilotData`
 * filters, groups and orders the entries.
 */
import { orderBy, partition, pick } from 'es-toolkit';
import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import { KINDS, type RelicRow } from '../relic/relicAttributes';
import '@/bag/BagManager';
import '../relic/relicTables';
import '../artifacts/revStudyData';
import './pilotData';

/**
 * The order of the members matters: their numbers 0, 1 and 2 are the first sort key in
 * `getPilotData`.
 */
export enum PilotStatus {
  free,
  mounted,
  notOwned,
}

/** A pilot, or relic, as lists show it. */
export interface PilotListEntry
  extends Pick<RelicRow, 'id' | 'quality' | 'unlock_cost' | 'name' | 'sound_ex' | 'skill' | 'max_star'> {
  /** Those of the player's record; empty without one. */
  idAlias: string;
  heroIdAlias: string;
  status: PilotStatus;
}

type Kind = keyof typeof KINDS;

const COLUMNS = ['id', 'quality', 'unlock_cost', 'name', 'sound_ex', 'skill', 'max_star'] as const;

export function pilotEntry(row: RelicRow, kind: Kind = 'pilot'): PilotListEntry {
  const { store, key } = KINDS[kind];
  const { idAlias = '', heroIdAlias = '' } = Invoke[store].getDataByIdAlias(key + row.id, true) ?? {};
  // No alias means no record, which must be tested first, as such an entry has no carrier either
  // and would pass for free.
  const status = !idAlias ? PilotStatus.notOwned : heroIdAlias ? PilotStatus.mounted : PilotStatus.free;
  return { ...pick(row, COLUMNS), idAlias, heroIdAlias, status };
}

/** The pilots that a unit can be given; with `unlockableFirst` those lead that the player can get now. */
export function getPilotData(heroIdAlias?: string, unlockableFirst = false, kind: Kind = 'pilot'): PilotListEntry[] {
  const entries = Invoke.Config.getRowInfos(KINDS[kind].main)
    .filter(({ show }) => show > 0)
    .map((row) => pilotEntry(row, kind))
    .filter((entry) => entry.heroIdAlias !== heroIdAlias);
  const isUnlockable = ({ status, unlock_cost }: PilotListEntry) =>
    unlockableFirst && status === PilotStatus.notOwned && Invoke.Bag.isHaveNeed(unlock_cost || []);
  // The unlockable ones keep the order of the table; just the others are sorted, by status and
  // then by falling quality and id.
  const [first, others] = partition(entries, isUnlockable);
  return [...first, ...orderBy(others, ['status', 'quality', 'id'], ['asc', 'desc', 'desc'])];
}
