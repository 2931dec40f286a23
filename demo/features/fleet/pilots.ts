import { feature } from '../../feature';

/*
 * The pilots whom units can carry.
 */

const SKILL = 96_000;

const PILOTS = [
  [1, 3, '林澈', 'Lin Che', 8],
  [2, 4, '维拉', 'Vera', 12],
  [3, 5, '苏曼', 'Suman', 15],
] as const;

export default feature({
  tables: {
    pilot: PILOTS.map(([id, quality]) => ({
      id,
      name: `pilot_name${id}`,
      quality,
      max_star: quality,
      skill: SKILL + id,
      sound: '0',
      sound_ex: '0',
      step_type: 0,
      lev_type: 0,
      fetterid: 0,
      fetter_pilot_id: [id],
    })),
    skill_desc: PILOTS.map(([id, , , , percent]) => ({
      id: SKILL + id,
      name: `pilot_name${id}`,
      base_desc: 'pilot_skill',
      value_desc: [{ value: percent }],
    })),
  },

  texts: {
    ...Object.fromEntries(PILOTS.map(([id, , cn, en]) => [`pilot_name${id}`, [cn, en] as const])),
    pilot_skill: [
      '所乘机体的攻击提高{0}%，并在战斗开始时获得护盾。',
      'Raises the attack of the unit by {0}% and shields it at first.',
    ],
    rentHeroPilot_title: ['驾驶员', 'Pilot'],
    rentHeroPilot_none: ['该机体没有驾驶员', 'This unit has no pilot'],
    '7_varkon_45': ['已拥有', 'Available'],
    '4_wish116': ['未拥有', 'Not available'],
  },
});
