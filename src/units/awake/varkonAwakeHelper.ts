import { askForPower } from '@/units/growth/combat';
import { notePicks, type PickingScreen, type StarUpPick, stillPicked } from '@/units/growth/starUpPicks';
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

/** Asks the server to awaken units, and knows what of the picks for their cores can still be used up. */
export class varkonAwakeHelper {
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
  static picksFor({ picks }: PickingScreen, place: number): readonly StarUpPick[] {
    return stillPicked(picks[place]);
  }

  static pick(core: PickingScreen, place: number, picks: readonly StarUpPick[]): void {
    core.picks = { ...core.picks, [place]: notePicks(picks) };
  }

  static cleanHeroDataByIdAliasArr(core: PickingScreen): void {
    core.picks = {};
  }
}
