import { component } from '@/engine';
import { LiveHero } from '../live/LiveHero';
import type { LiveUser } from '../live/liveRecords';

/** A slot of a duellist's formation; robots lead monsters. */
@component('pvpDuelInteractHero')
export class pvpDuelInteractHero extends LiveHero {
  protected isMonster(player: LiveUser | null): boolean {
    return Boolean(player?.bRobot);
  }
}
