import { ofPlayer } from '@/net/loginData';
import { askForPower } from '@/units/growth/combat';
import { notePicks, type Picked, type StarUpPick, stillPicked } from '@/units/growth/starUpPicks';
import type { Done } from '@/units/growth/unitRequests';

export interface CoreRequest {
  idAlias: string;
  type: number;
}

interface Activation extends CoreRequest {
  exclusiveId: number;
  /** What was picked for the first and for the second need. */
  cost1: readonly StarUpPick[];
  cost2: readonly StarUpPick[];
}

/** Asks the server to awaken units, and keeps what the player has picked for the core in front. */
@ofPlayer
export class varkonAwakeHelper {
  /** By the place of the need. */
  private static picks: readonly Picked[] = [];

  static heroAwoke(data: { idAlias: string }, done: Done): void {
    askForPower(data.idAlias, 'game.heroHandler.heroAwoke', data, done);
  }

  static heroExclusiveActive(data: Activation, done: Done): void {
    askForPower(data.idAlias, 'game.heroHandler.heroExclusiveActive', data, done);
  }

  static heroExclusiveStrong(data: CoreRequest, done: Done): void {
    askForPower(data.idAlias, 'game.heroHandler.heroExclusiveStrong', data, done);
  }

  static heroExclusiveOneKeyStrong(data: CoreRequest, done: Done): void {
    askForPower(data.idAlias, 'game.heroHandler.heroExclusiveOneKeyStrong', data, done);
  }

  /** Gives back what the core's levels have cost. */
  static heroExclusiveReset(data: CoreRequest, done: Done): void {
    askForPower(data.idAlias, 'game.heroHandler.heroExclusiveReset', data, done);
  }

  /** The units that were picked for a need, and what stands in for some. */
  static picksFor(place: number): readonly StarUpPick[] {
    return stillPicked(varkonAwakeHelper.picks[place]);
  }

  static pick(place: number, picks: readonly StarUpPick[]): void {
    varkonAwakeHelper.picks = Object.assign([...varkonAwakeHelper.picks], { [place]: notePicks(picks) });
  }

  static cleanHeroDataByIdAliasArr(): void {
    varkonAwakeHelper.picks = [];
  }
}
