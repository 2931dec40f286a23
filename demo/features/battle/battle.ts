import { anything, int, optional, takes, text } from '../../args';
import { fightBattle, giveUpBattle, runningBattles } from '../../battle/battles';
import { clearancesOf } from '../../battle/clearances';
import { haloRows, haloTexts } from '../../battle/halos';
import { monsters, monsterTexts, npcGroup, npcs } from '../../battle/monsters';
import { openBattles } from '../../battle/openBattles';
import { skillTables, skillTexts } from '../../battle/skills';
import { feature } from '../../feature';

/*
 * Battles: what they are made of, and the battles that players have left unfinished. The modes start and settle
 * theirs with `fightBattle` and `closeBattle`.
 */

export default feature({
  routes: {
    'game.currencyHandler.getBattlingList': (player) => ({
      list: openBattles(player).map(({ scene, mapId, progress }) => ({ scene, mapId, progress })),
    }),

    'game.currencyHandler.getBattlingData': takes({ mapId: text }, (player, { mapId }) => {
      const battle = [...runningBattles(player).values()].find((running) => running.mapId === mapId);
      return { battleData: battle?.battleData };
    }),

    'game.currencyHandler.setBattlingProgress': takes(
      { mapId: text, progress: anything<object>() },
      (player, { mapId, progress }) => {
        for (const battle of runningBattles(player).values()) if (battle.mapId === mapId) battle.progress = progress;
      },
    ),

    'game.currencyHandler.giveUpBattling': takes({ mapId: text }, (player, { mapId }) => giveUpBattle(player, mapId)),

    /** The report has got lost on its way. */
    'game.currencyHandler.getOnBattle': takes({ scene: int }, (player, { scene }) => {
      const battle = runningBattles(player).get(scene);
      if (battle) player.push('on_battle', battle.battleData);
    }),

    'game.currencyHandler.getClearanceList': takes({ scene: int, id: int }, (player, { scene, id }) => ({
      recordMap: { [`${scene}_${id}`]: clearancesOf(player, scene, id) },
    })),

    /** For developers: a battle without a mode. */
    'game.gmHandler.battle': takes({ level: optional(int) }, (player, { level = 60 }) => {
      fightBattle(player, '10000', npcGroup(level, 2));
    }),
  },

  tables: {
    ...skillTables,
    monster: monsters,
    npc: npcs,
    combat_halo: haloRows,
  },

  texts: {
    ...skillTexts,
    ...haloTexts,
    ...monsterTexts,
    '3_battleEnd14': ['主线 #0', 'Campaign #0'],
    '3_battleEnd16': ['歼灭行动 #0', 'Annihilation: #0'],
    '3_battleEnd20': ['法师试炼', 'Magician trial'],
    '5_battle3': ['机体试用', 'Unit trial'],
    '5_battle6': ['友谊战', 'Friendly match'],
    '7_abyss77': ['深渊难度#0', 'Abyss, depth #0'],
    '7_newWorld3': ['新世界', 'New world'],
    '5_battleForbidCure': ['禁疗', 'No repairs'],
  },
});
