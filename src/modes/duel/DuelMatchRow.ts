import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { MatchRow } from '../live/MatchRow';
import { pvpDuelHelper } from './pvpDuelHelper';
import type { DuelStage } from './records';

/** The base of the rows with the player's own matches in the duel. */
export abstract class DuelMatchRow<T extends DuelStage> extends MatchRow<T> {
  protected readonly scene = BATTLE_SCENE.PVP_DUEL;
  protected readonly stageOf = pvpDuelHelper.getPlayedStep;

  protected get angle(): number | null {
    return Invoke.userData.getUserInfo().userId ?? null;
  }
}
