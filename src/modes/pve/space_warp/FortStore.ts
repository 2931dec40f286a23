import type { BattleInfo } from '@/battle/BattleInfo';
import type { BattleMode } from '@/battle/battleModes';
import { addFort, type FortRules } from '@/battle/forts';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { ask, askOr } from '@/net/ask';
import { takeData } from '@/net/mergeData';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { openWanted } from '@/ui/screens/openScreen';

/** A wave of a fort; a floor is some waves with consecutive ids. */
export interface FortFloorRow {
  fb_id: number;
  /** The kind of fort. */
  type: number;
  floor: number;
  wave: number;
  pass_item: readonly ItemAmount[];
  /** 1 if a skill is chosen before it. */
  show_skill: number;
  unit_id: number;
  recommend_power: number;
  /** The player's level that it takes. */
  player_lev?: number;
  /** The text key of what keeps the floor closed; only its first wave says so. */
  des?: string;
  /** What a sweep brings to those who have come so far. */
  hook_item: readonly ItemAmount[];
}

declare module '@/core/tables' {
  interface Tables {
    fb_fort_floor: FortFloorRow;
    fb_fort_floor_solo: FortFloorRow;
    fb_fort_config: { name: string; value: readonly number[] };
  }
}

/** How far a run has come, in ids of waves. */
export interface FortProgress {
  finishFbId?: number;
  lastFinishFbId?: number;
  lastUnfinishFbId?: number;
}

/** A run through a fort. */
export interface FortRunState extends FortProgress {
  /** Waves whose reward was taken. */
  rewardMap?: Record<number, unknown>;
  /** The skills chosen for this run, and those that wait to be chosen from. */
  skillMap?: Record<string, { skillId?: number }>;
  offers?: readonly number[];
  isEndBattle?: boolean;
  /** The floors that were passed today, and the sweeps. */
  dayPassNum?: number;
  sweepNum?: number;
}

export type FortTable = 'fb_fort_floor' | 'fb_fort_floor_solo';

/** The kind of fort that is fought over; others are kept for the rankings of earlier seasons. */
export const KIND = 1;

type Failed = (reply: RouteResponse) => void;

const setting = (name: string): number => Invoke.Config.getRowAttr('fb_fort_config', 'name', name, 'value')?.[0] ?? 0;

/** What the server keeps of the player in one form of the forts, what follows from it, and how it is attacked. */
export abstract class FortStore<Data extends FortRunState = FortRunState> implements FortRules {
  protected data = {} as Data;

  constructor(
    readonly floors: FortTable,
    /** The row of `fb_fort_config` with the number of waves of a floor. */
    private readonly waves: string,
    /** Whom the requests go to, and what they name. */
    private readonly handler: string,
    private readonly target: object,
  ) {}

  /** How far the player is in the forts of a kind. */
  abstract progressOf(type: number): FortProgress;

  getPveFortData = (): Data => this.data;

  mergePveFortData = (delta: Data, isChange?: boolean): void => {
    takeData(this.data, delta, isChange);
    Invoke.Event.emit(EventKeyEnum.REFRESH_PVEFORTRESSASSAULT);
  };

  /** All floors have as many. */
  getMaxWave(_fbId?: number): number {
    return setting(this.waves) || 1;
  }

  /** The floor that is fought on; the last one when all are done. */
  getCurFloorByType(type: number): number {
    const next = this.nextWave(type);
    return next?.floor ?? this.rowsOf(type).at(-1)?.floor ?? 1;
  }

  getCurFloorFinishWaveByType(type: number): number {
    const next = this.nextWave(type);
    return next ? next.wave - 1 : this.getMaxWave();
  }

  isCompleteAllByType(type: number): boolean {
    return this.rowsOf(type).length > 0 && !this.nextWave(type);
  }

  /** A run waits until a skill is chosen. */
  isBackSelectSkillTag = (): boolean => Boolean(this.data.offers?.length);

  rowsOf(type: number): FortFloorRow[] {
    return Invoke.Config.getRowInfos(this.floors, 'type', type);
  }

  /** The wave that is fought next; 0 when all are done. */
  getNextFbId = (type: number): number => this.nextWave(type)?.fb_id ?? 0;

  isEndBattle = (): boolean => Boolean(this.data.isEndBattle);

  // ---- What a day allows

  getDayPassCount = (): number => this.data.dayPassNum ?? 0;
  getDayPassMax = (): number => setting('day_pass_num');

  /** There is a floor left, and the day allows it. */
  canGoOn = (): boolean => this.getNextFbId(KIND) > 0 && this.getDayPassCount() < this.getDayPassMax();

  getSweepMax = (): number => setting('single_count');
  getSweepNum = (): number => this.data.sweepNum ?? 0;

  /** What a sweep brings. */
  getCurHookItemsByType(type: number): readonly ItemAmount[] {
    const { lastFinishFbId } = this.progressOf(type);
    return this.rowsOf(type).find(({ fb_id }) => fb_id === lastFinishFbId)?.hook_item ?? [];
  }

  // ---- Requests

  /** Begins a run: the reply shows who will fight. */
  beforeChallenge(done: (reply: RouteResponse<{ battleData: BattleInfo }>) => void): void {
    askOr(`${this.handler}.beforeChallenge`, this.target, done, done);
  }

  /** Asks for the battle of the next wave. */
  challenge(_type: number, failed: Failed): void {
    askOr(`${this.handler}.challenge`, this.target, undefined, failed);
  }

  endChallenge(_type: number, giveUp: boolean, done: (rewards: ItemAmount[]) => void, failed: Failed): void {
    const request = { ...this.target, giveUp };
    askOr<{ rewards?: ItemAmount[] }>(
      `${this.handler}.endChallenge`,
      request,
      ({ result }) => done(result?.rewards ?? []),
      failed,
    );
  }

  sweep(done: (rewards: ItemAmount[]) => void): void {
    ask<{ rewards: ItemAmount[] } | undefined>(`${this.handler}.sweep`, this.target, (result) => {
      if (result) done(result.rewards);
    });
  }

  private nextWave(type: number): FortFloorRow | undefined {
    const { lastFinishFbId = 0 } = this.progressOf(type);
    return this.rowsOf(type).find(({ fb_id }) => fb_id > lastFinishFbId);
  }
}

const stores = new Map<BATTLE_SCENE, FortStore>();

const SCREEN = 'mainScene/prefabs/pveSpaceWarp/pveSpaceWarp';

export function addFortStore(scene: BATTLE_SCENE, store: FortStore): void {
  stores.set(scene, store);
  const back: BattleMode['back'] = (_place, _settlement, done) => openWanted(SCREEN, 'TopFullScreen', done);
  addFort(scene, store, { back, hasNext: store.canGoOn });
}

/** The fort whose battles are fought in the scene; nothing for all others. */
export const fortOf = (scene: BATTLE_SCENE | null): FortStore | undefined => stores.get(scene ?? BATTLE_SCENE.TEST);
