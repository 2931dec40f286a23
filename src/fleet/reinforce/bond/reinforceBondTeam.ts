import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { showRobotCard } from '../showRobot';
import type { ReinforceFetter } from './reinforceBondHelper';

/** The robot of a bond that stands at the index. */
@component('reinforceBondTeam')
export class reinforceBondTeam extends DizaView<ReinforceFetter> {
  protected show({ ids }: ReinforceFetter): void {
    const robot = ids[this.index];
    this.node.active = robot !== undefined;
    if (!robot) return;
    showRobotCard(this.$ui, robot);
    // Here the player sees which stars are missing.
    this.$ui._starsMaxPrefab.active = true;
  }
}
