import '@/core/ConfigManager';
import { Invoke } from '@/core/services';

declare module '@/core/tables' {
  interface Tables {
    hero_skin: SkinRow;
  }
}

/** Each pair of lists names, place by place, what a skin shows instead of something else. */
export interface SkinRow {
  id: number;
  skillGroup_id?: number[];
  C_skillActive_id?: number[];
  /** A skin may change the unit's summons too. */
  summon_skin_id?: number;
  summon_skillGroup_id?: number[];
  C_summon_skillActive_id?: number[];
  buffId?: number[];
  skin_buffId?: number[];
}

const SWAPS = {
  skill: ['skillGroup_id', 'C_skillActive_id'],
  summonSkill: ['summon_skillGroup_id', 'C_summon_skillActive_id'],
  buff: ['buffId', 'skin_buffId'],
} as const;

/** The id to show for a wearer of the skin; the given one where the skin changes nothing. */
export function bySkin(skin: number | undefined, kind: keyof typeof SWAPS, id: number): number {
  const row = skin ? Invoke.Config.getRow('hero_skin', { key: 'id', value: skin, isAllowRowNull: true }) : null;
  if (!row || (kind === 'summonSkill' && !row.getValFromColName('summon_skin_id'))) return id;
  const [from, to] = SWAPS[kind];
  const place = row.getValFromColName(from, true)?.indexOf(id) ?? -1;
  return row.getValFromColName(to, true)?.[place] || id;
}
