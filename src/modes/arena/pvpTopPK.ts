import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import { type ArenaName, arenaOf } from './arenas';

const PAUSE = 1.5;

/** Searches for an opponent, and leads on to the line-up against him. */
@component('pvpTopPK')
export class pvpTopPK extends Popup {
  private arenaName: ArenaName = 'pvpTop';

  setData(name: ArenaName): void {
    this.arenaName = name;
  }

  start(): void {
    const arena = arenaOf(this.arenaName);
    arena.matching(
      () => this.isValid && this.scheduleOnce(() => this.goOn(), PAUSE),
      () => this.isValid && this.node.destroy(),
    );
  }

  private goOn(): void {
    const arena = arenaOf(this.arenaName);
    this.node.destroy();
    arena.goEmbattle();
  }
}
