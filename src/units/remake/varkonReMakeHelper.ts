import { ask } from '@/net/ask';
import { ofPlayer } from '@/net/loginData';
import { askForPower, totalCombat } from '@/units/growth/combat';
import { notePicks, type Picked, type StarUpPick, stillPicked } from '@/units/growth/starUpPicks';

interface RemakeRequest {
  heroId: string;
}

type Reply = (result: unknown) => void;

/** Asks the server to remake units, and keeps the units that the player has chosen for the next level. */
@ofPlayer
export class varkonReMakeHelper {
  private static picks: Picked = [];

  static levelUp(data: RemakeRequest & { costs: readonly StarUpPick[] }, done: Reply): void {
    askForPower(totalCombat, 'game.reformHandler.levelUp', data, done);
  }

  static levelReset(data: RemakeRequest, done: Reply): void {
    askForPower(totalCombat, 'game.reformHandler.levelReset', data, done);
  }

  static back(data: RemakeRequest, done: Reply): void {
    ask('game.reformHandler.back', data, done);
  }

  static getVarkonReMakeRecord(): readonly StarUpPick[] {
    return stillPicked(varkonReMakeHelper.picks);
  }

  static setVarkonReMakeRecord(picks: readonly StarUpPick[]): void {
    varkonReMakeHelper.picks = notePicks(picks);
  }

  static cleanVarkonReMakeRecord(): void {
    varkonReMakeHelper.picks = [];
  }
}
