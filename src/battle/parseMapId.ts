import { BATTLE_SCENE } from '@/core/BattleGNS';

/** What a map id says: the scene, and one record with what was fought there. */
export interface MapIdInfo extends Partial<MapIdRecords> {
  battleScene: BATTLE_SCENE;
  /** A mode of the PvE hub, to which its battles return. */
  bPVE: boolean;
  /** The opponent is another player. */
  bPVP: boolean;
}

interface MapIdRecords {
  mainInfo: { threadId: number; id: number; bSkip: boolean };
  pveInfo: { pveSubType: number; pveFloor: number };
  fortInfo: { pveSubType: number; fbId: number };
  tacticInfo: { floor: number; bSkip: boolean };
  huntInfo: { mapIndex: number; eventIncId: number; finalEventId: number; eventId: number; bSkip: boolean };
  taskHuntInfo: { mapIndex: number; finalEventId: number };
  pveMineInfo: { type: number; lev: number };
  riftInfo: { id: number; floorId: number; index: number };
  guildBossInfo: { bossId: number };
  guildAdvInfo: { enemyId: number };
  fantasyInfo: { bossId: number; bossStar: number; buffId2: number };
  activityBossInfo: { activityId: number; bossType: number };
  activityStory: { activityId: number; id: number; order: number };
  activityInfinite: { activityId: number; id: number; order: number };
  activityAssistance: { activityId: number; sum: number; wave: number };
  simulateInfo: { activityId: number };
  activityKillBoss: { activityId: number };
}

type Form = {
  [K in keyof MapIdRecords]: [record: K, ...fields: (keyof MapIdRecords[K] & string)[]];
}[keyof MapIdRecords];

const S = BATTLE_SCENE;
const FLOOR: Form = ['pveInfo', 'pveSubType', 'pveFloor'];
const FORT: Form = ['fortInfo', 'pveSubType', 'fbId'];
const STORY: Form = ['activityStory', 'activityId', 'id', 'order'];

/** By scene: the record, and its fields in the order in which they follow the scene. */
const FORMS: { [scene in BATTLE_SCENE]?: Form } = {
  [S.MAIN]: ['mainInfo', 'threadId', 'id', 'bSkip'],
  [S.PVE_VIR]: FLOOR,
  [S.PVE_ANNI]: FLOOR,
  [S.PVE_PLANE]: FLOOR,
  [S.PVE_FORTRESS]: FLOOR,
  [S.WIZARDTRIAL_BATTLE]: FLOOR,
  [S.NEW_WORLD]: FLOOR,
  [S.PVE_ABYSS]: FLOOR,
  [S.TREASUREHALL_REAL]: FLOOR,
  [S.TREASUREHALL_UNREAL]: FLOOR,
  [S.MEMORYCORRIDOR]: FLOOR,
  [S.BOSSCAMPAIGN]: FLOOR,
  [S.SNOWSECRET]: FLOOR,
  [S.PVE_FORT]: FORT,
  [S.PVE_SOLO_FORT]: FORT,
  [S.PVE_TACTIC]: ['tacticInfo', 'floor', 'bSkip'],
  [S.PVE_HUNT]: ['huntInfo', 'mapIndex', 'eventIncId', 'finalEventId', 'eventId', 'bSkip'],
  [S.PVE_TASK_HUNT]: ['taskHuntInfo', 'mapIndex', 'finalEventId'],
  [S.PVE_MINE]: ['pveMineInfo', 'type', 'lev'],
  [S.PVE_RIFT]: ['riftInfo', 'id', 'floorId', 'index'],
  [S.GUILD_BOSS]: ['guildBossInfo', 'bossId'],
  [S.GUILD_ADV]: ['guildAdvInfo', 'enemyId'],
  [S.PVE_FANTASY]: ['fantasyInfo', 'bossId', 'bossStar', 'buffId2'],
  [S.ACTIVITY_BOSS]: ['activityBossInfo', 'activityId', 'bossType'],
  [S.STORY]: STORY,
  [S.SPECIAL_TRAINING]: STORY,
  [S.ACTIVITY_INFINITE]: ['activityInfinite', 'activityId', 'id', 'order'],
  [S.ACTIVITY_ASSISTANCE]: ['activityAssistance', 'activityId', 'sum', 'wave'],
  [S.SIMULATE_ARENA]: ['simulateInfo', 'activityId'],
  [S.ACTIVITY_TRIAL]: ['activityKillBoss', 'activityId'],
};

/** Battles against players outside of the arenas. */
const DUELS: readonly BATTLE_SCENE[] = [S.FRIEND_BATTLE, S.GUILD_WAR, S.GUILD_WAR_NEW];

const isSet = (part: string | undefined): boolean => part === 'true' || part === '1';

/**
 * Reads the id that names a battle: its scene, then what is fought there, joined by "_". Nothing comes back for what
 * names no scene.
 *
 *     parseMapId('11_3_7')?.pveInfo  // { pveSubType: 3, pveFloor: 7 }
 */
export function parseMapId(mapId: string | null | undefined): MapIdInfo | null {
  const [scene, ...parts] = String(mapId ?? '').split('_');
  const battleScene = Number(scene) as BATTLE_SCENE;
  const name = S[battleScene];
  if (!name) return null;
  const form = FORMS[battleScene];
  const info = {
    battleScene,
    bPVE: name.startsWith('PVE_') || form === FLOOR,
    bPVP: name.startsWith('PVP_') || DUELS.includes(battleScene),
  };
  if (!form || parts.length === 0) return info;
  const [record, ...fields] = form;
  const read = (field: string, i: number) => (field === 'bSkip' ? isSet(parts[i]) : Number(parts[i]) || 0);
  return { ...info, [record]: Object.fromEntries(fields.map((field, i) => [field, read(field, i)])) };
}
