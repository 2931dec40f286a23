/*
 * Derives the skill tables, the names of the skills and the sample player's progress from one
 * list. A skill's levels have consecutive ids from its first one on, and `taughtBy` counts them
 * the same way as the table rows, so both must change together.
 */
import { feature } from '../feature';

/*
 * The academy: the skills that its instructors teach for battles.
 */

declare module '../player' {
  // Both maps have numbers as keys: the instructor outside, the position inside.
  interface UserData {
    militaryCollegeData: {
      curInstructorType: number;
      instructorMap: Record<string, { level: number; skillMap: Record<string, { skill: number }> }>;
    };
  }
}

const LEVELS = [1, 2, 3, 4, 5];

/**
 * First ids must lie at least five apart, or rows would share ids: Relief takes 8101 to 8105. Its
 * sample level 2 gives skill 8102; a level of 0 leaves the position out of `skillMap`.
 */
const SKILLS = [
  // its first level's id, instructor, position, names; the sample player's level
  [8101, 1, 3, '紧急换防', 'Relief', 2],
  [8111, 1, 6, '火力覆盖', 'Barrage', 1],
  [8121, 2, 3, '电磁护盾', 'Field Shield', 3],
  [8131, 2, 6, '全军突击', 'General Assault', 0],
  [8141, 3, 3, '战地急修', 'Quick Repairs', 0],
] as const;

/**
 * Taken from the first entry, so reordering the list marks another group as `substitute`.
 */
const [SUBSTITUTE] = SKILLS[0];

/** What an instructor has taught, by position. */
const taughtBy = (instructor: number) =>
  Object.fromEntries(
    SKILLS.flatMap(([first, type, position, , , level]) =>
      type === instructor && level ? [[position, { skill: first + level - 1 }]] : [],
    ),
  );

export default feature({
  // Instructor 3 has no entry here, though the tables list its skill.
  sample: () => ({
    userData: {
      militaryCollegeData: {
        curInstructorType: 1,
        instructorMap: Object.fromEntries([1, 2].map((type) => [type, { level: 6, skillMap: taughtBy(type) }])),
      },
    },
  }),

  tables: {
    militaryCollegeSkill: SKILLS.flatMap(([group, , position]) =>
      LEVELS.map((skill_lev) => ({
        id: group + skill_lev - 1,
        skillid: group + skill_lev - 1,
        desc: 'academy_skillText',
        group,
        skill_lev,
        name: `academy_skill${group}`,
        icon: `skill${group}`,
        score: 1_500 * skill_lev + 300 * position,
        type: 3,
        upanad: 1,
        substitute: group === SUBSTITUTE ? 1 : 0,
        attribute: [],
      })),
    ),
    militaryCollegePosition: SKILLS.map(([skill_unlcok, type_id, position_lev]) => ({
      type_id,
      position_lev,
      skill_unlcok,
    })),
  },

  texts: {
    academy_skillText: ['在战斗中支援全队。', 'Supports the team in battle.'],
    ...Object.fromEntries(SKILLS.map(([group, , , cn, en]) => [`academy_skill${group}`, [cn, en]])),
    '6_militaryCollege_10001': ['{1} {0}级', '{1} Lv. {0}'],
    '6_militaryCollege_10027': ['{0}级', 'Lv. {0}'],
    '6_militaryCollege_10045': ['军校技能位已满', 'Both academy slots are taken'],
  },
});
