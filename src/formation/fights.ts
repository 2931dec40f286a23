import type { BATTLE_SCENE } from '@/core/BattleGNS';
import type { EmbattleParam } from './EmbattleParam';

/** What line-ups lead to. The battles answer, each beside its code. */
export const fights = {
  /** Starts the battle of the line-up that is edited; with `force` this is neither checked nor saved. */
  start: (_force?: boolean): boolean => false,

  /** Resumes the unfinished battle of a scene, if there is one; a new line-up gives way to it. */
  resume: (_scene: BATTLE_SCENE): boolean => false,

  /** The map that the battle will be fought on. */
  mapOf: (_lineUp: EmbattleParam): string => '',
};
