import { anything, int, optional, takes, text } from '../../args';
import { closeBattle, fightBattle, runningBattles } from '../../battle/battles';
import { clearancesOf } from '../../battle/clearances';
import { monsters, monsterTexts, npcGroup, npcs } from '../../battle/monsters';
import { skillTables, skillTexts } from '../../battle/skills';
import { feature, table } from '../../feature';

/*
 * Battles: what they are made of, and the battles that players have left unfinished. The modes start and settle
 * theirs with `fightBattle` and `closeBattle`.
 */

export default feature({
  routes: {
    'game.currencyHandler.getBattlingList': (player) => ({
      list: [...runningBattles(player).values()].map(({ battleData, ...battle }) => battle),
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

    'game.currencyHandler.giveUpBattling': takes({ mapId: text }, (player, { mapId }) => {
      closeBattle(player, mapId);
    }),

    /** The report has got lost on its way. */
    'game.currencyHandler.getOnBattle': takes({ scene: int }, (player, { scene }) => {
      const battle = runningBattles(player).get(scene);
      if (battle) player.push('on_battle', battle.battleData);
    }),

    'game.currencyHandler.getClearanceList': takes({ scene: int, id: int }, (_player, { scene, id }) => ({
      recordMap: { [`${scene}_${id}`]: clearancesOf(scene, id) },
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
    combat_halo: table(
      ['id', 'halo_type', 'pos_info', 'tips_desc', 'hpMaxPer', 'atkPer'],
      [
        [1, 1, [[0, 2]], 'halo_1', 300, 300],
        [2, 1, [[0, 3]], 'halo_2', 600, 500],
        [3, 1, [[0, 4]], 'halo_3', 900, 800],
        [4, 1, [[0, 5]], 'halo_4', 1200, 1200],
        [5, 1, [[1, 2]], 'halo_5', 300, 200],
        [6, 2, [[0, 4]], 'halo_6', 800, 600],
      ],
    ),
    mothership_skill: table(
      ['id', 'name', 'energy', 'cd', 'is_active', 'cost', 'attr'],
      [
        [1201, 'shipSkill_1201', 50, 0, 1, [], {}],
        [1202, 'shipSkill_1202', 50, 0, 1, [], {}],
        [1203, 'shipSkill_1203', 50, 0, 1, [], {}],
      ],
    ),
  },

  texts: {
    ...skillTexts,
    ...monsterTexts,
    '3_battleEnd14': ['主线 #0', 'Campaign #0'],
    '3_battleEnd16': ['歼灭战 #0', 'Annihilation: #0'],
    '3_battleEnd20': ['魔术师试炼', 'Magician trial'],
    '5_battle3': ['机体试用', 'Unit trial'],
    '5_battle6': ['友谊战', 'Friendly match'],
    '7_abyss77': ['深渊 第#0层', 'Abyss, floor #0'],
    '7_newWorld3': ['新世界', 'New world'],
    '5_battleForbidCure': ['禁疗', 'No repairs'],
    halo_1: ['2台同阵营机体：生命+3%，攻击+3%', '2 units of one race: hull +3 %, attack +3 %'],
    halo_2: ['3台同阵营机体：生命+6%，攻击+5%', '3 units of one race: hull +6 %, attack +5 %'],
    halo_3: ['4台同阵营机体：生命+9%，攻击+8%', '4 units of one race: hull +9 %, attack +8 %'],
    halo_4: ['5台同阵营机体：生命+12%，攻击+12%', '5 units of one race: hull +12 %, attack +12 %'],
    halo_5: ['另有2台同阵营机体：生命+3%，攻击+2%', '2 more units of one race: hull +3 %, attack +2 %'],
    halo_6: ['4种不同阵营：生命+8%，攻击+6%', '4 different races: hull +8 %, attack +6 %'],
    shipSkill_1201: ['主炮齐射', 'Broadside'],
    shipSkill_1202: ['能量穹顶', 'Energy dome'],
    shipSkill_1203: ['聚能光束', 'Focused beam'],
  },
});
