import { feature } from '../feature';

/*
 * Extra skills: who casts them, and what the sample player has learnt.
 */

declare module '../player' {
  interface UserData {
    exSkillData: { exMap: Record<string, { level: number; process: number }> };
  }
}

const LEVELS = Array.from({ length: 10 }, (_, i) => i + 1);

const SKILLS = [
  // id, race, its caster's skeleton, names, what it is for; the sample player's level
  [1, 1, '20405', '天穹审判', 'Judgement of the Sky', '群体伤害', 'Hits all enemies', 6],
  [2, 2, '21401', '极寒领域', 'Frozen Realm', '群体控制', 'Freezes the enemy', 4],
  [3, 3, '22406', '潮汐裂斩', 'Tidal Cleave', '单体爆发', 'Breaks one enemy', 2],
  [4, 4, '23401', '永夜降临', 'Nightfall', '削弱敌军', 'Weakens the enemy', 0],
  [5, 4, '23406', '星河协奏', 'Star Concerto', '全队强化', 'Strengthens the team', 1],
  [6, 1, '20402', '赤焰突袭', 'Crimson Raid', '后排打击', 'Hits the back row', 0],
] as const;

export default feature({
  sample: () => ({
    userData: {
      exSkillData: {
        exMap: Object.fromEntries(
          SKILLS.flatMap(([id, , , , , , , level]) => (level ? [[id, { level, process: 0 }]] : [])),
        ),
      },
    },
  }),

  tables: {
    ex_skill: SKILLS.flatMap(([ex_id, race, spine]) =>
      LEVELS.map((skill_lev) => ({
        ex_id,
        skill_lev,
        race,
        spine,
        ui_effect: '',
        skill_name: `exSkill_${ex_id}`,
        skill_icon: `skill_icon${ex_id}`,
        ex_avatar: spine,
        ex_location: `exSkill_${ex_id}_use`,
        skill_score: 1_800 * skill_lev + 400 * race,
      })),
    ),
  },

  texts: {
    ...Object.fromEntries(SKILLS.map(([id, , , cn, en]) => [`exSkill_${id}`, [cn, en]])),
    ...Object.fromEntries(SKILLS.map(([id, , , , , cn, en]) => [`exSkill_${id}_use`, [cn, en]])),
    '6_exskill_10007': ['{0}级', 'Lv. {0}'],
  },
});
