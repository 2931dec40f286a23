import type { BattleUserData } from '@/battle/BattleInfo';
import { DizaView } from '@/ui/screens/DizaView';
import { showPoints } from './points';

interface ArenaResult {
  settlementInfo: { userData1?: BattleUserData; userData2?: BattleUserData };
}

/** The base of what the arenas add to their results: the points of both players. */
export abstract class ArenaPanel extends DizaView<ArenaResult> {
  protected show({ settlementInfo: { userData1, userData2 } }: ArenaResult): void {
    showPoints(this.$ui, userData1 && userData2 && { userData1, userData2 });
  }
}
