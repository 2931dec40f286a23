/*
 * Works out which enemies to show for a queue of the line-up being edited, and on which slots. The
 * parameters of that line-up decide the source: the simulated arena, a team of the computer, or
 * the saved teams of another player. All three end in the same shape, a formation and a map from
 * slot to unit. Arena and player teams list units by place and need inOrder() to find the slots,
 * while computer teams name the slots themselves.
 */
import { BATTLE_SCENE, SLOTS } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { CurEmbattleMgr as Cur } from './CurEmbattleMgr';
import { type EmbattleHeroInfo, heroInfo } from './EmbattleHeroInfo';
import { formationPosHelper } from './formationPosHelper';

declare module '@/core/tables' {
  interface Tables {
    /** The teams of the computer; `pos1` to `pos9` name the monsters on the slots, 0 for none. */
    npc: { group: number; formation: number } & Record<`pos${number}`, number> &
      Record<`monster${number}`, number | readonly number[]>;
    event_simulate_arena_hero: { id: number; hero_id: number; star: number; level: number; power: number };
  }
}

declare module '@/units/data/monsterRow' {
  interface MonsterRow {
    spine: string;
    star: number;
    model_scale: number;
    job: number;
  }
}

export interface EnemyLineUp {
  formationId: number;
  /** By slot, from 1 to 9. */
  units: Map<number, EmbattleHeroInfo>;
}

/** Whom a queue of the line-up being edited will meet; null when nobody knows. */
export function enemyLineUp(queueId: number): EnemyLineUp | null {
  const { battleScene, npcGroup, battleDataEnemy } = Cur.getCurEmbattleParam();
  if (battleScene === BATTLE_SCENE.SIMULATE_ARENA) return arenaTeam(queueId);
  // One group serves all queues, a list has one for each: queue 2 reads index 1. typeof null is
  // 'object' too, hence the ?. before the index.
  const group = typeof npcGroup === 'object' ? npcGroup?.[queueId - 1] : npcGroup;
  // Neither 0 nor a missing group counts as a team, so the search goes on to the player's teams.
  if (group) return computerTeam(group);
  return battleDataEnemy?.length ? playerTeam(queueId) : null;
}

function arenaTeam(queueId: number): EnemyLineUp {
  const { simulateInfo } = Cur.getCurEmbattleParam();
  // Without an enemy for this queue the result is an empty formation 1, not null.
  const { formationId, heroIdList } = simulateInfo?.enemyEmbattleInfos[queueId - 1] ?? {
    formationId: 1,
    heroIdList: [],
  };
  const units = heroIdList.map((id) => {
    // The row must match both columns: sum against id, and the unit against hero_id.
    const key = { key: 'id', value: simulateInfo?.sum, key2: 'hero_id', value2: id, isAllowRowNull: true } as const;
    const row = id ? Invoke.Config.getRow('event_simulate_arena_hero', key)?.getInfo() : null;
    // Strength comes from the table's power column, as these units are not worked out from gear.
    return row && heroInfo({ id: id!, idAlias: String(id), star: row.star, level: row.level, combat: row.power });
  });
  return { formationId, units: inOrder(formationId, units) };
}

/** The monsters in a team of the computer. */
export function monstersOf(group: number): number[] {
  const row = Invoke.Config.getRowInfo('npc', 'group', group);
  // The || drops slots with 0 and also covers a missing row, which gives an empty list; a monster
  // on two slots is listed twice.
  return SLOTS.flatMap((slot) => row?.[`pos${slot}`] || []);
}

function computerTeam(group: number): EnemyLineUp | null {
  const row = Invoke.Config.getRowInfo('npc', 'group', group);
  if (!row) return null;
  // Slots without a monster get no entry in the map, so a lookup there finds undefined.
  const units = SLOTS.flatMap((slot) => {
    const unit = getNpcHeroInfo(row[`pos${slot}`]);
    return unit ? [[slot, unit] as const] : [];
  });
  return { formationId: row.formation, units: new Map(units) };
}

function getNpcHeroInfo(id: number | undefined): EmbattleHeroInfo | null {
  const row = id ? Invoke.Config.getRowInfo('monster', 'bid', id) : null;
  if (!row) return null;
  const { lv: level, star, head, spine, model_scale, job, race } = row;
  const look = { head, spine, model_scale, job, race, skin: 0 };
  // Monsters have no alias and no combat of their own here, so both stay blank; c_isMonster tells
  // them from players' units.
  return { id: id!, idAlias: '', star, level, syncLevel: 0, ...look, combat: 0, hpRate: 1, c_isMonster: true };
}

function playerTeam(queueId: number): EnemyLineUp {
  const formationId = Cur.getCurBattleDataEnemy_formationId(queueId);
  const units = Cur.getCurBattleDataEnemy_heroList(queueId).map((unit) => {
    // An empty place must remain as null, since inOrder() finds the slot by index.
    if (!unit) return null;
    const { heroId: id, idAlias, star, level, syncLevel, skin } = unit;
    return heroInfo({ id, idAlias, star, level, syncLevel, skin });
  });
  return { formationId, units: inOrder(formationId, units) };
}

/** Units in the order of the formation's slots. */
function inOrder(formationId: number, units: readonly (EmbattleHeroInfo | null | undefined)[]): EnemyLineUp['units'] {
  const slots = formationPosHelper.getFormationPosList(formationId);
  // The index is that of the place, empty ones included: formation 2 has the slots 1, 3, 5, 7, 9,
  // so [x, null, y] puts x on 1 and y on 5. Units beyond the last slot are left out.
  return new Map(slots.flatMap((slot, i) => (units[i] ? [[slot, units[i]] as const] : [])));
}
