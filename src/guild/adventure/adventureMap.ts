import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { AdventurePhase, type AdventureServerSlot, stateOfGuild } from './adventureState';

declare module '@/core/tables' {
  interface Tables {
    guild_adv_stage: AdventureStageRow;
    guild_adv_map: SlotRow;
    guild_adv_enemy: AdventureEnemyRow;
  }
}

export interface AdventureStageRow {
  id: number;
  name: string;
  guild_level_limit: number;
  /** How often the stage before it must have been cleared. */
  clear_limit: number;
  needed_active: number;
  reward_show: readonly Pick<ItemAmount, 'id'>[];
  power_show: number | string;
  map_id: number;
  map_resource_id: number;
  elite_num: number;
  enemy_max_score: number;
  treasure_type: number;
}

interface AdventureEnemyRow {
  enemy_id: number;
  enemy_type: EnemyType;
  name: string;
  /** The unit that it looks like. */
  monster: number;
  /** By difficulty: its team, how strong that is, and how far a victory wears the enemy down. */
  npc: readonly number[];
  power: readonly number[];
  score: readonly number[];
}

interface SlotRow {
  id: number;
  slot_id: readonly [row: number, column: number];
  slot_type: SlotType;
  /** 1: open from the start. */
  default: number;
  name: string;
}

export enum SlotType {
  start = 1,
  small,
  /** Takes two rows and columns, as do all that follow. */
  big,
  endlessBoss,
  bigPlain,
}

export enum EnemyType {
  ordinary = 1,
  elite,
  guard,
  boss,
}

export const isBigSlot = (type: SlotType): boolean => type > SlotType.small;

export interface AdventureSlot
  extends Omit<SlotRow, 'slot_type'>,
    Pick<AdventureServerSlot, 'userMap' | 'clear' | 'enemyId' | 'buffId'> {
  mapId: number;
  slotType: SlotType;
  id_x: number;
  id_y: number;
  /** Row and column, joined by "-". */
  keyId: string;
  enemy_type?: EnemyType;
  enemy_name?: string;
  /** Can be fought on. */
  isOpen: boolean;
  isEndlessBoss: boolean;
  isShow: boolean;
}

export interface AdventureMapView {
  /** Null while the guild has never started a stage. */
  stageInfo: Readonly<AdventureStageRow> | null;
  status: AdventurePhase;
  mapData: AdventureSlot[];
}

/** A cleared slot opens others beside it: small slots by the rules of type 1, big ones by those of type 2. */
export interface SlotOpenRule {
  type: 1 | 2;
  /** Which slots it opens: 0 any, 1 small, 2 big ones. */
  judgeType: 0 | 1 | 2;
  /** Rows down and columns to the right. */
  x: number;
  y: number;
}

type Way = readonly [x: number, y: number];

// A big slot lies where its upper left corner does.
const WAYS: readonly (readonly [SlotOpenRule['type'], SlotOpenRule['judgeType'], readonly Way[]])[] = [
  [
    1,
    0,
    [
      [1, 0],
      [0, 1],
    ],
  ],
  [
    1,
    1,
    [
      [-1, 0],
      [0, -1],
    ],
  ],
  [
    1,
    2,
    [
      [-1, -2],
      [0, -2],
      [-2, -1],
      [1, -1],
      [-2, 0],
      [-1, 1],
    ],
  ],
  [
    2,
    0,
    [
      [2, 0],
      [2, 1],
      [0, 2],
      [1, 2],
    ],
  ],
  [
    2,
    1,
    [
      [0, -1],
      [1, -1],
      [-1, 0],
      [-1, 1],
    ],
  ],
  [
    2,
    2,
    [
      [1, -2],
      [-2, -1],
      [-2, 0],
      [-2, 1],
      [-1, 2],
    ],
  ],
];

export const OPEN_RULES: readonly SlotOpenRule[] = WAYS.flatMap(([type, judgeType, ways]) =>
  ways.map(([x, y]) => ({ type, judgeType, x, y })),
);

export const slotKey = (row: number, column: number): string => `${row}-${column}`;

/** The map of the guild's stage as it is now. */
export function adventureMap(): AdventureMapView {
  const { advMapId, status = AdventurePhase.map, mapData = {} } = stateOfGuild();
  const stageInfo = advMapId ? Invoke.Config.getRowInfo('guild_adv_stage', 'id', advMapId) : null;
  if (!stageInfo) return { stageInfo: null, status, mapData: [] };
  const rows = Invoke.Config.getRowInfos('guild_adv_map', 'id', stageInfo.map_id);
  const slots = rows.map((row) => slotOf(row, mapData, status));
  if (status === AdventurePhase.map) openNeighbours(slots, mapData);
  return { stageInfo, status, mapData: slots };
}

type ServerSlots = Record<string, AdventureServerSlot>;

function slotOf({ slot_type, ...row }: SlotRow, served: ServerSlots, status: AdventurePhase): AdventureSlot {
  const [id_x, id_y] = row.slot_id;
  const keyId = slotKey(id_x, id_y);
  const { userMap, clear, enemyId = 0, buffId } = served[keyId] ?? {};
  const enemy = enemyId > 0 ? Invoke.Config.getRowInfo('guild_adv_enemy', 'enemy_id', enemyId) : null;
  const isEndless = status === AdventurePhase.endless;
  const isEndlessBoss = slot_type === SlotType.endlessBoss;
  return {
    ...row,
    mapId: row.id,
    slotType: slot_type,
    id_x,
    id_y,
    keyId,
    userMap,
    clear,
    enemyId,
    buffId,
    ...(enemy && { enemy_type: enemy.enemy_type, enemy_name: enemy.name }),
    isOpen: (isEndlessBoss && isEndless) || (row.default === 1 && !clear),
    isEndlessBoss,
    isShow: isEndlessBoss === isEndless,
  };
}

function openNeighbours(slots: readonly AdventureSlot[], served: ServerSlots): void {
  const byKey = new Map(slots.map((slot) => [slot.keyId, slot]));
  for (const { slotType, clear, id_x, id_y } of slots) {
    if (!clear) continue;
    for (const { type, judgeType, x, y } of OPEN_RULES) {
      if (type !== slotType - 1) continue;
      const key = slotKey(id_x + x, id_y + y);
      const target = byKey.get(key);
      const isFit = target && (judgeType === 0 || judgeType === target.slotType - 1);
      if (isFit && served[key] && served[key].clear !== 1) target.isOpen = true;
    }
  }
}

/** How many enemies of that type the guild has beaten. */
export function beaten(type: EnemyType): number {
  const typeOf = (id?: number) => id && Invoke.Config.getRowAttr('guild_adv_enemy', 'enemy_id', id, 'enemy_type');
  return Object.values(stateOfGuild().mapData ?? {}).filter(({ clear, enemyId }) => clear && typeOf(enemyId) === type)
    .length;
}
