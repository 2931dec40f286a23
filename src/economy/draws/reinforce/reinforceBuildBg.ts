import { orderBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';
import { nodes } from '@/ui/screens/nodes';
import '@/fleet/reinforce/reinforceTables';
import './reinforceBuildBgItem';

const PLACES = 6;
const [WIDE, NARROW] = [290, 155.6];
const [TURN, REST] = [0.5, 5];

/** The best robots that there are, side by side; one after the other comes alive and gets more room. */
@component('reinforceBuildBg')
export class reinforceBuildBg extends Diza {
  start(): void {
    const best = orderBy(Invoke.Config.getRowInfos('reinforce_robot_make'), ['quality'], ['desc']);
    for (const [i, place] of this.places.entries()) {
      if (best[i]) place.$reinforceBuildBgItem.setData(best[i].id);
    }
    this.showOne();
    this.schedule(this.showOne, REST);
  }

  private get places() {
    return nodes(this.$ui, '_reinforceBuildBgItem', PLACES);
  }

  private showOne(): void {
    const shown = Math.floor(Math.random() * PLACES);
    for (const [i, place] of this.places.entries()) {
      place.$reinforceBuildBgItem.setPause(i !== shown);
      tween(place)
        .to(TURN, { width: i === shown ? WIDE : NARROW })
        .start();
    }
  }
}
