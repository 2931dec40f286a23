import { BATTLE_MODE, type BATTLE_SCENE } from '@/core/BattleGNS';
import { copyJson } from '@/core/copyJson';
import type { OtherQueue } from '@/player/battleDataHelper';
import { type EmbattleQueueData, newQueue } from '@/player/EmbattleQueueData';

/** A flat list of pairs: the id of a race or job and a count, the next id … */
export type Pairs = readonly number[];

/** A line-up that somebody asks for: the scene it is fought in, and what sets it apart from a plain one. */
export interface EmbattleParam extends EmbattleModes {
  /** The line-up is read and saved under the scene and the mode. */
  battleScene: BATTLE_SCENE;
  /** An attack, unless it says otherwise. */
  battleMode?: BATTLE_MODE;
  /** 1 to 5; 1 unless it says otherwise. */
  queueTotal?: number;
  battleData?: (EmbattleQueueData | null)[];
  /** The enemies when the computer plays them; a list names a group for each queue. */
  npcGroup?: number | readonly number[] | null;
  /** The enemies when they are another player's. */
  battleDataEnemy?: readonly (OtherQueue | null)[] | null;
  /** The line-up is only saved, not fought with. */
  attackOnlySave?: boolean;
  onlyEditCurTeam?: boolean;
  /** The screen belongs to a page of settings, and stays open after saving. */
  formationSet?: boolean;
  /** Takes the line-up instead of the server. */
  cbSave?: (queues: (EmbattleQueueData | null)[]) => void;
  /** The formations that may be chosen, first that of new queues. */
  formation_limit?: readonly number[];
  /** The slots that may be used; all when there is none. */
  pos_limit?: readonly number[];
  /** How many units a queue may have. */
  heroCount_limit?: number;
  /** How many units of a race or job each queue needs. */
  race_limit?: Pairs;
  job_limit?: Pairs;
  /** What the quick add looks for, and how many of a kind it takes at most. */
  race_priority?: Pairs;
  job_priority?: Pairs;
  race_max_priority?: Pairs;
  job_max_priority?: Pairs;
}

/** What only one mode needs, for the start of its battle. */
export interface EmbattleModes {
  mainSceneParam?: { threadId: number; id: number; back: boolean; eventId?: number; branch?: number };
  friendPKInfo?: { friendId: number };
  guildBossInfo?: { bossId: number };
  guildWarInfo?: { strEnemyKey: string; layer: number; bSkip: boolean };
  huntInfo?: { mapIndex: number; eventIncId: number; finalEventId: number; eventId: number };
  taskHuntInfo?: { mapIndex: number; finalEventId: number; taskId: number };
  activityStory?: ActivityStage;
  activityInfinite?: ActivityStage;
  activityKillBoss?: { mode: number; big: number; activityId: number };
  activityAssistance?: { activityId: number; sum: number; wave: number };
  activityBossInfo?: { activityId: number; bossType: number };
  pveSceneParam?: { pveSubType?: number; pveFloor?: number };
  fantasyInfo?: { helpUserId: number; bossId: number; bossStar: number; buffId2: number };
  fortInfo?: { pveSubType: number; fbId: number };
  pveMineInfo?: { type: number; lev: number; area: number; point: number; onlyPlunder: 0 | 1 };
  pvpColstarInfo?: { strongPointId: number; teamIndex: number };
  heroTestInfo?: { heroId: number; view: string };
  heroSkinTestInfo?: { skinId: number };
  qualifyingInfo?: { userId: number; enemyRank?: number };
  simulateInfo?: {
    activityId: number;
    sum: number;
    enemyEmbattleInfos: readonly { formationId: number; heroIdList: readonly (number | null)[] }[];
  };
  riftInfo?: { id: number; floorId?: number; index?: number };
}

export interface ActivityStage {
  activityId: number;
  id: number;
  order: number;
}

type Given = 'battleMode' | 'queueTotal' | 'race_limit' | 'job_limit' | 'race_priority' | 'job_priority';

/** The line-up being edited: nothing that it needs is missing. */
export type CurEmbattleParam = Omit<EmbattleParam, 'battleData'> &
  Required<Pick<EmbattleParam, Given>> & { battleData: EmbattleQueueData[] };

/** Completes a copy, so that the caller's own object stays as it is. */
export function embattleParamAddDefault(param: EmbattleParam): CurEmbattleParam {
  const { battleData = [], queueTotal = 1, ...given } = copyJson(param);
  const formationId = given.formation_limit?.[0] ?? 1;
  const queues = [...battleData];
  for (let i = 0; i < queueTotal; i++) queues[i] = { ...newQueue(formationId), ...queues[i] };
  return {
    battleMode: BATTLE_MODE.ATTACK,
    race_limit: [],
    job_limit: [],
    race_priority: [],
    job_priority: [],
    ...given,
    queueTotal,
    battleData: queues as EmbattleQueueData[],
  };
}
