import type { BATTLE_SCENE } from '@/core/BattleGNS';
import type { HeroRecord } from '@/units/data/HeroRecord';
import type { EmbattleHeroInfo } from './EmbattleHeroInfo';
import type { EmbattleParam } from './EmbattleParam';

export type HeroGear = Pick<HeroRecord, 'wearEquipMap' | 'wearChipMap' | 'driverIdAlias' | 'pibroIdAlias'>;

/**
 * What the line-up screen has to know of single modes. Each mode answers for itself, beside its store:
 *
 *     lineUpModes.isFortSettling = pveFortHelper.isSettlementStage;
 */
export const lineUpModes = {
  /** Wins the battle of a chapter that is played again, without fighting it once more. */
  winReplay(_param: EmbattleParam): void {},

  /** Hears that the player has decided to fight. */
  onFight(): void {},

  /** No fort can be attacked while the forts are being settled. */
  isFortSettling: (): boolean => false,

  /** Whether the boss of a hunt task may (still) be fought. */
  checkHuntTask(_taskId: number, allowed: () => void, _refused: () => void): void {
    allowed();
  },

  /** Whether a team may attack a point of the star map; `tips` is the text key of why not. */
  checkStarPoint: (_point: number, _team: number): { enableAtk: boolean; isNullPoint?: boolean; tips: string } => ({
    enableAtk: true,
    tips: '',
  }),

  /** Takes a point of the star map that nobody holds. */
  takeStarPoint(_point: number, _team: number, _taken: () => void): void {},

  /** The present rank of an opponent in the qualifying; null when it can't be told. */
  askEnemyRank(_userId: number, answer: (rank: number | null) => void): void {
    answer(null);
  },

  /** The milliseconds in which the matched opponent of an arena has to be fought. */
  getLeaveTimeMatchUser: (_scene: BATTLE_SCENE): number => 0,

  /** What the units of a queue wear in the tactic exercise; null for one that wears nothing. */
  tacticGear: (_queueId: number, _place: number): HeroGear | null => null,

  /** Whether a team is out where it can't be changed: what it has stays with it. */
  isTeamOut: {} as { [scene in BATTLE_SCENE]?: (queueId: number) => boolean },

  /** Units that a mode lends for a battle. */
  lentUnits: {} as { [scene in BATTLE_SCENE]?: (param: EmbattleParam) => EmbattleHeroInfo[] },

  /** What is left of the life of the player's units, by their keys, where they go from one battle to the next. */
  hpRates: {} as { [scene in BATTLE_SCENE]?: (idAlias: string) => number },

  /** All units of a mode in which the player's own don't fight. */
  broughtUnits: {} as { [scene in BATTLE_SCENE]?: (param: EmbattleParam) => EmbattleHeroInfo[] },
};
