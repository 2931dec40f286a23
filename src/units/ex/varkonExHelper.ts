import { ask } from '@/net/ask';
import type { StarUpPick } from '@/units/growth/starUpPicks';
import type { Done } from '@/units/growth/unitRequests';

interface ExStep {
  exId: number;
  race: number;
  heroCost?: readonly StarUpPick[];
  campCost?: readonly StarUpPick[];
}

/** Asks the server to raise extra skills. */
export class varkonExHelper {
  /** One step towards the next level. */
  static exSkillUp(step: ExStep, done: Done): void {
    ask('game.heroHandler.exSkillUp', step, done);
  }
}
