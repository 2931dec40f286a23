import { sum } from 'es-toolkit';
import { anything, int, optional, takes, text } from '../../args';
import { attributesOf, combatOf, partsOf } from '../../battle/attributes';
import { feature, refuse } from '../../feature';
import type { Player } from '../../player';
import { finishTasks } from '../economy/tasks';
import { companionCombat } from '../fleet/companions';
import { driverCombat } from '../fleet/drivers';
import { isHall, passHall } from '../modes/phantomHall';
import { UNITS } from '../units/units';

/*
 * What developers may do on a test server.
 */

const UNKNOWN_COMMAND = 1990;
const ITEMS = 0;
const HEROES = 3;

/** The unit that a command names by its key. */
const unitOf = (player: Player, key = '') => player.data.bagData.heroMap[key] ?? refuse(UNKNOWN_COMMAND);

export default feature({
  routes: {
    'game.debugHandler.addPro': takes(
      { type: int, rewards: optional(anything<Record<string, number>>()) },
      (player, { type, rewards = {} }) => {
        if (type === HEROES) player.gain(UNITS.map(([id]) => ({ id, num: 1 })));
        else if (type === ITEMS) player.gain(Object.entries(rewards).map(([id, num]) => ({ id: Number(id), num })));
        else refuse(UNKNOWN_COMMAND);
      },
    ),
    'game.debugHandler.gmCmd': takes({ cmd: text }, (player, { cmd }) => {
      const [command, key] = cmd.split(' ');
      if (command === 'attr') {
        const unit = unitOf(player, key);
        return { ...partsOf(player, unit), attr: attributesOf(player, unit) };
      }
      if (command === 'combat') {
        const unit = unitOf(player, key);
        const parts = {
          heroCombat: combatOf(attributesOf(player, unit)),
          driverCombat: driverCombat(player, unit),
          pibroCombat: companionCombat(player, unit),
        };
        return { debugCombat: { ...parts, combat: sum(Object.values(parts)) } };
      }
      return refuse(UNKNOWN_COMMAND);
    }),
    'game.debugHandler.setTask': finishTasks,
    'game.debugHandler.pveVdAll': takes({ pveType: isHall }, (player, { pveType }) => passHall(player, pveType)),
  },
  texts: { '10101': ['{0}测试{1}', '{0}Test{1}'] },
  codes: { [UNKNOWN_COMMAND]: ['没有这条命令', 'No such command'] },
});
