import { BATTLE_SCENE } from '@/core/BattleGNS';
import { int, oneOf, takes } from '../../args';
import { fightBattle } from '../../battle/battles';
import type { Team } from '../../battle/fight';
import { npcGroup } from '../../battle/monsters';
import { lentTeam } from '../../battle/teams';
import { feature } from '../../feature';
import type { Player } from '../../player';
import { UNITS } from '../units/units';

/*
 * Battles that show a unit or a skin to players who don't have it.
 */

const TOP = { level: 60, star: 6 };
const ENEMIES = npcGroup(40, 1);

/** The unit at its best, in front of four others. */
function showing(player: Player, heroId: number): Team {
  const others = UNITS.filter(([id]) => id !== heroId).slice(0, 4);
  return lentTeam(player, { heroIdAliasList: [heroId, ...others.map(([id]) => id)].map(String) }, TOP);
}

export default feature({
  routes: {
    'game.commonViewHandler.heroIndexDemonstration': takes(
      { heroId: int, mapId: oneOf(BATTLE_SCENE.HERO_TEST) },
      (player, { heroId, mapId }) => {
        fightBattle(player, `${mapId}_${heroId}`, ENEMIES, [showing(player, heroId)]);
      },
    ),
    'game.commonViewHandler.heroSkinDemonstration': takes({ skinId: int }, (player, { skinId }) => {
      const team = showing(player, Math.floor(skinId / 10));
      team.heroes[0].data.skin = skinId;
      fightBattle(player, `${BATTLE_SCENE.HERO_SKIN_TEST}_${skinId}`, ENEMIES, [team]);
    }),
  },
});
