import { BATTLE_SCENE } from '@/battle/BattleGNS';
import '@/core/ConfigManager';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { takeData } from '@/net/mergeData';
import type { ItemAmount } from '@/player/bag/ItemAmount';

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
}

export type FortTable = 'fb_fort_floor' | 'fb_fort_floor_solo';

/** What the server keeps of the player in one form of the forts, and what follows from it. */
export abstract class FortStore<Data extends FortRunState = FortRunState> {
  protected data = {} as Data;

  constructor(
    readonly floors: FortTable,
    /** The row of `fb_fort_config` with the number of waves of a floor. */
    private readonly waves: string,
  ) {}

  /** How far the player is in the forts of a kind. */
  protected abstract progressOf(type: number): FortProgress;

  getPveFortData = (): Data => this.data;

  mergePveFortData = (delta: Data, isChange?: boolean): void => {
    takeData(this.data, delta, isChange);
    Invoke.Event.emit(EventKeyEnum.REFRESH_PVEFORTRESSASSAULT);
  };

  /** All floors have as many. */
  getMaxWave(_fbId?: number): number {
    return Invoke.Config.getRowAttr('fb_fort_config', 'name', this.waves, 'value')?.[0] ?? 1;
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

  private nextWave(type: number): FortFloorRow | undefined {
    const { lastFinishFbId = 0 } = this.progressOf(type);
    return this.rowsOf(type).find(({ fb_id }) => fb_id > lastFinishFbId);
  }
}

const stores = new Map<BATTLE_SCENE, FortStore>();

export const addFortStore = (scene: BATTLE_SCENE, store: FortStore): unknown => stores.set(scene, store);

/** The fort whose battles are fought in the scene; nothing for all others. */
export const fortOf = (scene: BATTLE_SCENE | null): FortStore | undefined => stores.get(scene ?? BATTLE_SCENE.TEST);
