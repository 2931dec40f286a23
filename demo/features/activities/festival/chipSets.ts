import { isEqual, sample } from 'es-toolkit';
import type { SetChip } from '@/activities/festival/panels/chipSet/chipSetHelper';
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { int, oneOf, optional, takes } from '../../../args';
import { Deed } from '../../../deeds';
import { feature, refuse } from '../../../feature';
import { refreshDay } from '../../../refreshDay';
import { sendMail } from '../../social/mail';
import { anyCommonSkill, anySkill } from '../../units/chipSkills';
import { addMeasured, MEASURED, madeToMeasure } from '../../units/chips';
import { activity } from '../activities';

/*
 * Chips that are made to measure with the points of tasks.
 */

const NOT_NOW = 21_161;
/** For chips that come by themselves when the event ends: they are in the bag already. */
const CHIP_MAIL = 96;
const [BASE, UPGRADE] = MEASURED;
const COSTS = { start_cost: 40, upgrade_cost: 120, recast_cost: 10 };
const [RECAST, KEEP_NEW, KEEP_OLD, ADVANCE] = [1, 2, 3, 5] as const;

type Attr = SetChip['attr'];

/** All that a chip can have: it becomes the very one that has what the player has settled on. */
const possible = (kind: number): { id: number; attr: Attr }[] =>
  madeToMeasure(kind).map(({ id, attr_fixed, attr_per }) => ({
    id,
    attr: Object.entries({ ...attr_fixed, ...attr_per }).map(([name, value]) => ({ id: name, value })),
  }));
const placeOf = (kind: number, attr: Attr): number => possible(kind).findIndex((one) => isEqual(one.attr, attr));

/** Others than the present ones, but for the place that is locked. */
function otherAttr(kind: number, attr: Attr, lock?: number): Attr {
  const others = possible(kind).filter(
    (one) => !isEqual(one.attr, attr) && (lock === undefined || isEqual(one.attr[lock], attr[lock])),
  );
  return sample(others).attr;
}

/** Each attribute becomes better by as much. */
const advance = (attr: Attr): Attr => possible(UPGRADE)[placeOf(BASE, attr)]?.attr ?? [];

/** The second place has rare skills only after the advance. */
const skillFor = (kind: number, place: number): number =>
  place === 0 || kind === UPGRADE ? anySkill() : anyCommonSkill();

const tasks = [
  [Deed.login, 1, 1, 20, '登录游戏 {0}/{1}', 'Log in ({0}/{1})'],
  [Deed.recruit, 5, 5, 20, '招募机体 {0}/{1}次', 'Recruit units ({0}/{1})'],
  [Deed.campaignFight, 10, 10, 40, '完成主线战斗 {0}/{1}次', 'Campaign battles ({0}/{1})'],
  [Deed.mergeChip, 3, 0, 60, '合成芯片 {0}/{1}次', 'Combine chips ({0}/{1})'],
  [Deed.raise, 20, 12, 80, '提升机体等级 {0}/{1}', 'Raise the levels of units ({0}/{1})'],
] as const;

const made = (): SetChip => ({
  id: BASE,
  attr: possible(BASE)[0].attr,
  skill: [0, 1].map((place) => skillFor(BASE, place)),
  reloadAttr: [],
  reloadSkill: [],
});

function chipSet(tag: ActivityTag, name: string, chipData?: SetChip): void {
  activity(
    {
      activityId: ActivityType.christmasSet * 100 + tag,
      type: ActivityType.christmasSet,
      tag,
      name,
      dataList: { sum: 1 },
      tasks: tasks.map(([follows, goal, , point]) => ({ follows, goal, point })),
      state: {
        point: 260,
        ...(chipData && { chipData }),
        taskMap: Object.fromEntries(tasks.map(([, , num], i) => [i + 1, { num, bReceive: false }])),
      },
      // The chip comes as it is; whoever has the points for one and hasn't begun gets it, too.
      due: [
        { chipId: 0 },
        ...(['attr', 'skill'] as const).map((side) => ({ chipId: 0, save: KEEP_OLD, side })),
        { chipId: 0, emit: 1 },
      ],
    },
    takes(
      {
        chipId: int,
        save: optional(oneOf(RECAST, KEEP_NEW, KEEP_OLD, ADVANCE)),
        emit: optional(oneOf(1)),
        side: optional(oneOf('attr', 'skill')),
        lock: optional(int),
      },
      (player, { save, emit, side = 'attr', lock }, { point = 0, chipData, clear }) => {
        const pay = (cost: number): number => (point >= cost ? point - cost : refuse(NOT_NOW));
        if (clear) refuse(NOT_NOW);
        if (!chipData?.id) {
          if (save || emit) refuse(NOT_NOW);
          return { state: { point: pay(COSTS.start_cost), chipData: made() } };
        }
        const { id, attr, skill, reloadAttr, reloadSkill } = chipData;
        if (emit) {
          if (reloadAttr.length || reloadSkill.length) refuse(NOT_NOW);
          const own = possible(id)[placeOf(id, attr)].id;
          addMeasured(player, own, skill);
          const isOver = player.present < refreshDay();
          if (isOver) sendMail(player, { format: CHIP_MAIL });
          return { state: { clear: 1 }, rewards: [{ id: own, num: 1 }] };
        }
        if (save === ADVANCE) {
          if (id !== BASE) refuse(NOT_NOW);
          const advanced = { id: UPGRADE, attr: advance(attr), reloadAttr: advance(reloadAttr) };
          return { state: { point: pay(COSTS.upgrade_cost), chipData: { ...chipData, ...advanced } } };
        }
        const isPending = (side === 'attr' ? reloadAttr : reloadSkill).length > 0;
        if ((save === RECAST) === isPending) refuse(NOT_NOW);
        const next = {
          [RECAST]: {
            reloadAttr: otherAttr(id, attr, lock),
            reloadSkill: skill.map((one, place) => (place === lock ? one : skillFor(id, place))),
          },
          [KEEP_NEW]: { attr: reloadAttr, skill: reloadSkill, reloadAttr: [], reloadSkill: [] },
          [KEEP_OLD]: { reloadAttr: [], reloadSkill: [] },
        }[save ?? KEEP_OLD];
        const own = Object.entries(next).filter(([key]) => key.toLowerCase().includes(side));
        return {
          state: {
            point: save === RECAST ? pay(COSTS.recast_cost) : point,
            chipData: { ...chipData, ...Object.fromEntries(own) },
          },
        };
      },
    ),
  );
}

/** The sample player has just recast its skills. */
const begun: SetChip = {
  id: BASE,
  attr: possible(BASE)[1].attr,
  skill: [6105, 6101],
  reloadAttr: [],
  reloadSkill: [6103, 6106],
};

chipSet(ActivityTag.labourDay, '定制芯片');
chipSet(ActivityTag.halloween, '万圣芯片', begun);
chipSet(ActivityTag.springOuting, '踏青芯片');

export default feature({
  tables: {
    mail: [{ id: CHIP_MAIL, title: 'mail_title96', text: 'mail_text96' }],
    event_chip_custom: [{ id: 1, chip_id: BASE, upgrade_chip_id: UPGRADE, ...COSTS }],
    event_chip_quest: tasks.map(([, quest_num, , point], i) => ({
      id: 1,
      quest_id: i + 1,
      quest_type: 1,
      quest_num,
      text: `chipTask_${i + 1}`,
      point,
    })),
  },

  codes: { [NOT_NOW]: ['现在无法进行', 'You cannot do this now'] },

  texts: {
    ...Object.fromEntries(tasks.map(([, , , , ...text], i) => [`chipTask_${i + 1}`, text])),
    mail_title96: ['定制芯片', 'Your custom chip'],
    mail_text96: [
      '指挥官：\n芯片定制活动已经结束，你的定制芯片已放入仓库。',
      'Commander,\nthe event is over. Your custom chip from it is in your storage.',
    ],
    '7_activity75': ['芯片制作成功', 'The chip is made'],
    '7_activity77': ['锁定后重铸不会改变该属性，确定锁定吗？', 'A recast leaves a locked attribute as it is. Lock it?'],
    '7_activity79': ['保留原有', 'Keep the old'],
    '7_activity80': ['使用新的', 'Take the new'],
    '7_activity82': ['可获得稀有特性', 'Can hold a rare skill'],
    // Also where no chip can advance.
    '7_activity83': ['仅进阶芯片可在此获得稀有特性', 'Only advanced chips can hold a rare skill here'],
    '1_cardChipCompound_10059': ['{1}', '{1}'],
    '7_activity84': ['重铸', 'Recast'],
    '7_activity85': ['锁定后重铸不会改变该特性，确定锁定吗？', 'A recast leaves a locked skill as it is. Lock it?'],
    '7_activity86': ['积分不足', 'Not enough points'],
    '7_activity88': ['芯片已领取', 'You have taken your chip'],
    '7_activity121': ['请先决定是否保留重铸结果', 'Decide on the recast first'],
    '7_activity122': ['领取后无法继续定制，确定领取吗？', 'Nothing can be changed afterwards. Take the chip?'],
    '7_activity195': ['芯片进阶成功', 'The chip has advanced'],
  },
});
