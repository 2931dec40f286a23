import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { ask } from '@/net/ask';
import { watchCombat } from '@/units/growth/combat';
import { unitChanged } from '../unitNews';

interface RefitSkill {
  idAlias: string;
  type: number;
  id: number;
}

/** Raises a refit skill of a unit by one level; `done` may show what that has changed. */
export const repackLevelUp = (skill: RefitSkill, done: (showChange: () => void) => void): void =>
  send('game.heroHandler.repackLevelUp', skill, done);

/** Clears a unit's refit; what it has cost comes back. */
export const repackReset = (unit: { idAlias: string }, done: (showChange: () => void) => void): void =>
  send('game.heroHandler.repackReset', unit, done);

function send(route: string, data: { idAlias: string }, done: (showChange: () => void) => void): void {
  const { idAlias } = data;
  const showChange = watchCombat(idAlias);
  ask(route, data, () => {
    Invoke.Event.emit(EventKeyEnum.updateRefitMapData);
    unitChanged(idAlias);
    done(showChange);
  });
}
