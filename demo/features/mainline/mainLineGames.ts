import { sumBy } from 'es-toolkit';
import { flag, int, oneOf, optional, takes } from '../../args';
import { feature, table } from '../../feature';
import type { Player } from '../../player';

/*
 * The events of the main line that are played on screens of their own.
 */

const PROFESSIONS = [
  ['商人', 'Trader'],
  ['技师', 'Engineer'],
  ['医官', 'Medic'],
] as const;

const QUESTIONS = [
  // profession, question, three answers, which is right
  [
    1,
    ['这批货要运到哪里？', 'Where is this cargo bound?'],
    [
      ['晨星港', 'Morningstar Port'],
      ['无可奉告', 'None of your business'],
      ['前线', 'The front'],
    ],
    1,
  ],
  [
    1,
    ['通行税是多少？', 'What is the toll?'],
    [
      ['从不交税', 'I never pay'],
      ['货值的一成', 'A tenth of the cargo'],
      ['忘了', 'I forgot'],
    ],
    2,
  ],
  [
    2,
    ['反应堆过热时先做什么？', 'The reactor runs hot. What comes first?'],
    [
      ['加大功率', 'More power'],
      ['离开', 'Leave'],
      ['切断负载', 'Cut the load'],
    ],
    3,
  ],
  [
    3,
    ['失压伤员如何处理？', 'How do you treat decompression?'],
    [
      ['给氧静卧', 'Oxygen and rest'],
      ['立刻手术', 'Surgery at once'],
      ['多喝水', 'Plenty of water'],
    ],
    1,
  ],
] as const;

/** Items that make a disguise better: profession, item, chance in ten-thousandths. */
const CAMOUFLAGE = [
  [1, 1001, 2_000],
  [1, 1002, 1_500],
  [1, 1102, 2_500],
  [2, 1011, 1_500],
  [2, 1021, 3_000],
  [2, 1072, 1_000],
  [3, 1031, 2_000],
  [3, 1103, 3_500],
  [3, 1071, 1_500],
] as const;

/** How likely a disguise passes without any of its items, and at most, in ten-thousandths. */
const PASSES = { base: 2_000, max: 8_000 };

/** What is told of an inquiry: the disguise that was chosen, or how a question was answered. */
const [DISGUISE, ANSWER] = [1, 2];
const [RIGHT, WRONG] = [1, 2];
const EXPOSED = 2;

/** As the player sees it beside the disguise. */
function chanceOf(player: Player, profession: number): number {
  const owned = CAMOUFLAGE.filter(([type, item]) => type === profession && player.count(item) > 0);
  return Math.min(PASSES.max, PASSES.base + sumBy(owned, ([, , chance]) => chance));
}

export default feature({
  routes: {
    'game.threadHandler.tortureEvent': takes(
      {
        id: int,
        type: oneOf(DISGUISE, ANSWER),
        index: int,
        branch: int,
        code: optional(oneOf(RIGHT, WRONG)),
        back: optional(flag),
      },
      (player, { type, index, code }) => {
        const { threadData } = player.data.userData;
        // Whoever asks again, such as after a lost answer, hears the same.
        const { whether = Number(10_000 * Math.random() < chanceOf(player, index)) } = threadData.torture ?? {};
        if (type === DISGUISE) threadData.torture = { whether };
        // Who is found out has to fight, also after a break.
        else if (code === WRONG) threadData.torture = { whether, clear: EXPOSED };
        return { torture: threadData.torture };
      },
    ),
  },

  tables: {
    public: [{ name: 'blue_light', value: [1] }],
    principal_camouflage: CAMOUFLAGE.map(([type, itemid, add_pass_per]) => ({
      type,
      type_name: `inquiry_profession_${type}`,
      itemid,
      add_pass_per,
    })),
    principal_config: table(
      ['name', 'value'],
      [
        ['camouflage_per_base', [PASSES.base]],
        ['camouflage_per_max', [PASSES.max]],
      ],
    ),
    principal_inquiry: QUESTIONS.map(([type, , , right_answer], i) => ({
      type,
      desc: `inquiry_question_${i}`,
      answer1: `inquiry_answer_${i}_0`,
      answer2: `inquiry_answer_${i}_1`,
      answer3: `inquiry_answer_${i}_2`,
      right_answer,
    })),
  },

  texts: {
    event_name_8: ['盘问', 'Inquiry'],
    event_desc_8: [
      '哨兵拦住了去路。换上伪装，设法通过盘查。',
      'Guards bar the way. Put on a disguise and get past them.',
    ],
    event_name_9: ['潜行', 'Sneak in'],
    event_desc_9: ['避开巡逻探照，一步步抵达出口。', 'Keep out of the searchlights and reach the exit.'],
    event_name_10: ['破译', 'Decipher'],
    event_desc_10: ['让每一行亮起的字母与密码一致。', 'Light the letter of the code in every row.'],
    event_desc_11: ['这片空域没有星图。找到跃迁门。', 'No map shows this space. Find the gate that leads out.'],
    ...Object.fromEntries(PROFESSIONS.map((name, i) => [`inquiry_profession_${i + 1}`, name])),
    ...Object.fromEntries(QUESTIONS.map(([, text], i) => [`inquiry_question_${i}`, text])),
    ...Object.fromEntries(
      QUESTIONS.flatMap(([, , answers], i) => answers.map((text, nth) => [`inquiry_answer_${i}_${nth}`, text])),
    ),
    '4_thread3': ['破译成功', 'Deciphered'],
    '4_thread6': ['时间耗尽，破译失败', 'The time is up'],
    principal_jm_explain1: [
      '让每一行亮起的字母，与上方密码从左到右依次一致。',
      'From top to bottom, light the letters of the code above.',
    ],
    principal_jm_explain2: [
      '点击按钮会点亮下一个字母，上下相邻的行也会一起变化。',
      'A button lights the next letter, in its row and in those right above and below.',
    ],
    principal_qr_explain1: ['点击相邻的格子移动，抵达出口即可。', 'Tap a cell beside you to move. Reach the exit.'],
    principal_qr_explain2: [
      '每走一步，探照灯就会切换。亮着的格子下一步会熄灭，暗黄的会亮起。',
      'The searchlights change with every step: lit cells go dark, and the dim ones light up.',
    ],
    '4_thread19': ['通过率 {0}', 'Passes: {0}'],
    '4_thread20': ['你顺利通过了盘查', 'You got past the guards'],
    '4_thread21': ['成功', 'Success'],
    '4_thread22': ['失败', 'Failure'],
    '4_thread23': ['伪装被识破了', 'The disguise was seen through'],
    '4_thread25': ['哨兵挥手放行。', 'The guards wave you through.'],
    '4_thread26': [
      '“{0}？”哨兵起了疑心，“真正的{1}一定答得上来。”',
      '“{0}?” The guard frowns. “A real {1} would know this.”',
    ],
    '4_thread27': ['“拿下他们！”', '“Seize them!”'],
    '6_principalline_10001': ['身份暴露，准备战斗', 'You are found out. Prepare for battle'],
  },
});
