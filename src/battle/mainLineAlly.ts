import '@/units/data/monsterRow';
import '@/core/ConfigManager';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import type { BattleHeroData } from './BattleInfo';
import { parseMapId } from './parseMapId';

declare module '@/core/tables' {
  interface Tables {
    /** The stages of the main line in which an ally ends the battle. */
    principal_npc_chapter: { chapter_id: number; monster_id: number; round: number; damage: number; skill_id: number };
  }
}

/** No report uses it. */
const ALLY_ID = 3245465478;

/** Who steps in at the end of a fight, and strikes down whoever still stands against the player. */
export interface MainLineAlly {
  id: number;
  monster_id: number;
  monsterLevel: number;
  round: number;
  damage: number;
  skill_id: number;
  /** Its steps have been added. */
  isAddRecord: boolean;
}

/** The ally of a battle, in the few stages that have one. */
export function mainLineAlly(mapId: string): MainLineAlly | null {
  const info = parseMapId(mapId);
  if (info?.battleScene !== BATTLE_SCENE.MAIN || !info.mainInfo) return null;
  const row = Invoke.Config.get('principal_npc_chapter')?.getRowFromColName('chapter_id', info.mainInfo.threadId);
  if (!row) return null;
  const { monster_id, round, damage, skill_id } = row.getInfo();
  const monsterLevel = Invoke.Config.getRowAttr('monster', 'bid', monster_id, 'lv') ?? 1;
  return { id: ALLY_ID, monster_id, monsterLevel, round, damage, skill_id, isAddRecord: false };
}

/** It waits in the reserve of side 1. */
export const allyData = ({ id, monster_id, monsterLevel }: MainLineAlly): BattleHeroData => ({
  id,
  idAlias: String(id),
  heroId: monster_id,
  driverId: 0,
  teamId: 1,
  pos: 0,
  hp: 100,
  hpMax: 100,
  type: 3,
  level: monsterLevel,
  syncLevel: 0,
  star: 1,
  steps: 1,
  atkHurt: 0,
  defHurt: 0,
  atkAddHp: 0,
  defAddHp: 0,
  rage: 100,
  rageMax: 100,
});
