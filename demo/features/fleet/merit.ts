import { ChatMessageType } from '@/social/chat/chatData';
import { ChatShareType } from '@/social/chat/chatHelper';
import { readShare } from '@/social/chat/privateChat';
import { mergeAttr, sumAttr } from '@/units/data/attributes';
import { int, oneOf, takes, text } from '../../args';
import { addsInFights } from '../../battle/attributes';
import { addsToShip, raisesShip } from '../../battle/ship';
import { ownLevel } from '../../experience';
import { feature, type Row, refuse, table } from '../../feature';
import { later } from '../../later';
import { materials } from '../../materials';
import { OTHERS } from '../../others';
import { personBy } from '../../people';
import { forever, keptFor } from '../../periods';
import type { ItemAmount, Player } from '../../player';
import { Way } from '../../sources';
import { isBeginner } from '../app/account';
import { tasks } from '../economy/tasks';
import { chaptersCleared } from '../mainline/mainline';
import { shared, sharedBefore, whenWrittenTo } from '../social/chat';

/*
 * The merit ranks with their skills and honours, the captain's tasks, title and skill, and who inherits from whom.
 */

interface Brief {
  userId: number;
  nickname: string;
  level: number;
  flag: string;
  headFrame: string;
  gender: string;
  online: number;
  logoutTime: number;
  gameId: number;
}

declare module '../../player' {
  interface UserData {
    meritoriousData: { level: number; upNum: number; exchangeArr: number[] };
    inheritData: {
      inheritUserMap: Record<string, Brief>;
      beInheritUserMap: Record<string, Brief>;
      modifyTitleNameStatus: number;
      titleName?: string;
    };
    skillLevel: number;
    /** Until when each honour title is held; 0 for ever. */
    titleMap: Record<string, number>;
  }
}

const [AT_TOP, CLAIMED, FULL] = [12101, 12102, 12103];
const [MERIT, MEDAL, EMBLEM] = [5, 2041, 2042];
const TOP = 60;
const STEPS = 10;

const stuff = materials(
  ['见证舰长的功勋。', 'Tells of what a captain has done.'],
  [
    [MEDAL, 4, 'medal_service', '服役勋章', 'Service medal', 320],
    [EMBLEM, 5, 'badge_captain', '舰长徽记', 'Captain’s emblem', 46],
  ],
);

const RANKS = [
  // from level, names, how its holder is addressed
  [0, '列兵', 'Recruit', '', ''],
  [5, '先锋', 'Vanguard', '先锋', 'Vanguard'],
  [10, '骑士', 'Knight', '骑士', 'Knight'],
  [20, '统领', 'Marshal', '统领', 'Marshal'],
  [30, '执政官', 'Consul', '执政官阁下', 'Consul'],
  [40, '传奇', 'Legend', '传奇', 'Legend'],
  [60, '星辰守望', 'Star Warden', '守望者', 'Warden'],
] as const;
/** The first one is where all begin, and brings no title. */
const TITLED = RANKS.map((names, rank) => [rank, ...names] as const).slice(1);
/** The one that the captain names. */
const CAPTAIN_TITLE = 56;
const titleItem = (rank: number): number => 2050 + rank;
/** The honour title that the item of a rank grants, for ever. */
const titleOf = (rank: number): number => rank + 1;
const titlesOf = (...ranks: number[]) => Object.fromEntries(ranks.map((rank) => [titleOf(rank), 0]));

const titles = materials(
  ['授予称号，全舰将以此称呼你。', 'Grants a title by which the whole ship will address you.'],
  TITLED.map(([rank, , cn, en]) => [
    titleItem(rank),
    3 + (rank >> 1),
    `medal_rank${rank}`,
    `${cn}称号`,
    `Title: ${en}`,
    0,
  ]),
  [Way.carrier],
);

const SKILLS = [
  // what it raises, by how much per tier, names
  ['atk_per', 100, '先登', 'First in'],
  ['hp_max_per', 120, '坚韧', 'Fortitude'],
  ['crit', 60, '洞察', 'Insight'],
  ['atk_per', 150, '旗舰威仪', 'Flagship pride'],
] as const;
/** The merit levels at which a slot gets its next skill, after the delay of the slot. */
const TIERS = [1, 15, 30, 45];
const skillId = (slot: number, tier: number): number => 8100 + slot * 10 + tier;
const skills = SKILLS.flatMap(([attr, growth, cn, en], s) =>
  TIERS.map((from, t) => ({
    id: skillId(s + 1, t + 1),
    slot: s + 1,
    tier: t + 1,
    from: from + 4 * s,
    attr,
    growth,
    cn,
    en,
  })),
);

/** The skills that a merit level has brought, the latest of each slot. */
const skillsAt = (lev: number) =>
  SKILLS.flatMap((_, s) => skills.findLast(({ slot, from }) => slot === s + 1 && from <= lev) ?? []);
/** Its skills serve the carrier. */
const CAPTAIN_SLOT = 4;

/** What the merit level adds to the ship, and what each step towards the next one does. */
const merited = (lev: number) => ({ atk: 50 * lev, hp_max: 700 * lev, dam: 10 * lev, hit_magic: 5 * lev });
const MERITED_STEP = { atk: 5, hp_max: 70 };

const stepCost = (lev: number): ItemAmount[] =>
  lev < TOP
    ? [
        { id: MERIT, num: 12 * (lev + 1) },
        { id: MEDAL, num: 1 + (lev >> 2) },
      ]
    : [];

const SKILL_TOP = 30;
const skillCost = (lv: number): ItemAmount[] => [{ id: EMBLEM, num: 2 + lv }];

const duties = tasks([
  [
    12101,
    21,
    chaptersCleared,
    7,
    '通关主线第7章',
    'Finish chapter 7 of the campaign',
    [{ id: EMBLEM, num: 5 }],
    2,
    true,
  ],
  [12102, 21, ownLevel, 60, '指挥官等级达到60级', 'Reach commander level 60', [{ id: EMBLEM, num: 5 }], 0, true],
  [
    12103,
    21,
    (player) => meritOf(player).level,
    10,
    '功勋等级达到10级',
    'Reach merit level 10',
    [{ id: EMBLEM, num: 10 }],
  ],
]);

const PEOPLE = OTHERS.slice(0, 8).map(({ userId }) => userId);

/** Who can be bound to the player, as he is now. */
function briefOf(player: Player, id: number): Brief {
  const { userId, nickname, level, ...other } = (PEOPLE.includes(id) && personBy(player, id)) || refuse(FULL);
  const { flag, headFrame, gender, online, logoutTime = 0, gameId } = other;
  const looks = { flag: String(flag), headFrame: String(headFrame), gender: String(gender) };
  return { userId, nickname, level, ...looks, online: Number(online), logoutTime: online ? 0 : logoutTime, gameId };
}
const byId = (...briefs: Brief[]): Record<string, Brief> => Object.fromEntries(briefs.map((one) => [one.userId, one]));

const NAMED_WORTH = 4;
const honoured = (worth: number) => ({ hp_max: 500 * worth, atk: 40 * worth });
/** An honour title; of those of a group one counts. */
const honour = (id: number, cost: number, call: string, group: number, worth: number): Row => ({
  id,
  cost,
  call,
  group,
  time: 0,
  is_add_leader_attr: 0,
  is_show: 1,
  name_desc: call,
  desc: `${call}_how`,
  jump_id: Way.carrier,
  ...honoured(worth),
  hp_max_per: 0,
  atk_per: 0,
  speed: 0,
});

const meritOf = (player: Player) => player.data.userData.meritoriousData;

const HEIRS = 3;
/** Each merit step of that number is given to whoever inherits from somebody. */
const GIVEN = 5;
/** One of the people asks the player to inherit from them. */
const MENTOR = OTHERS[2];

/** The player and somebody else agree: the other one inherits, or is inherited from. */
function bind(player: Player, side: 'inheritUserMap' | 'beInheritUserMap', userId: number): void {
  const bonds = player.data.userData.inheritData[side];
  const other = briefOf(player, userId);
  if (Object.keys(bonds).length >= (side === 'inheritUserMap' ? 1 : HEIRS)) refuse(FULL);
  player.changeUser({ inheritData: { [side]: byId(other) } });
}

/** Whoever is invited agrees after a moment. */
whenWrittenTo((player, userId, content) => {
  const share = readShare(content, player.userId);
  if (share?.type !== ChatShareType.MERITORIOUS || !PEOPLE.includes(userId)) return;
  later(3, () => bind(player, share.info.type === 1 ? 'inheritUserMap' : 'beInheritUserMap', userId));
});

/** It names the player as he was called then, and so stays one invitation. */
const invitation = keptFor(forever, ({ data }) => ({ name: data.userData.nickname, type: 2 }));
sharedBefore((player) => {
  const { inheritUserMap } = player.data.userData.inheritData;
  if (isBeginner(player) || Object.keys(inheritUserMap).length > 0) return [];
  return [[ChatMessageType.private, MENTOR, shared(MENTOR, ChatShareType.MERITORIOUS, invitation(player))]];
});

/** What the captain's skill adds to the ship. */
const skilled = (lv: number) => ({ atk: 40 * lv, hp_max: 430 * lv, def: 12 * lv, speed: lv });
addsToShip((player) => {
  const { level, upNum } = meritOf(player);
  return mergeAttr(sumAttr([skilled(Number(player.data.userData.skillLevel)), merited(level)]), MERITED_STEP, upNum);
});

const gainsOf = (player: Player, isOfShip: boolean) =>
  sumAttr(
    skillsAt(meritOf(player).level)
      .filter(({ slot }) => (slot === CAPTAIN_SLOT) === isOfShip)
      .map(({ attr, tier, growth }) => ({ [attr]: tier * growth })),
  );
addsInFights('heroAttr', (_unit, player) => gainsOf(player, false));
/** Firepower is an attribute of the captain alone: units hit harder by it. */
addsInFights('heroAttr', (_unit, player, battle) => ({ damage: battle ? merited(meritOf(player).level).dam : 0 }));
raisesShip((player) => gainsOf(player, true));

addsInFights('heroAttr', (_unit, { data: { userData } }) => {
  const { titleMap } = userData;
  const rank = RANKS.findLastIndex((_, i) => titleOf(i) in titleMap);
  return honoured(Math.max(0, rank) + (CAPTAIN_TITLE in titleMap ? NAMED_WORTH : 0));
});

export default feature({
  begin: () => ({ userData: { inheritData: { modifyTitleNameStatus: 1 } } }),
  sample: () => ({
    bagData: { propMap: { ...stuff.bag.propMap } },
    userData: {
      meritoriousData: { level: 19, upNum: 8, exchangeArr: [5, 10] },
      titleMap: titlesOf(1, 2),
      inheritData: { inheritUserMap: {}, beInheritUserMap: {} },
    },
  }),

  routes: {
    'game.meritoriousHandler.agreeInherit': takes({ userId: int }, (player, { userId }) =>
      bind(player, 'inheritUserMap', userId),
    ),

    'game.meritoriousHandler.agreeBeInherit': takes({ userId: int }, (player, { userId }) =>
      bind(player, 'beInheritUserMap', userId),
    ),

    'game.meritoriousHandler.upLevel'(player) {
      const { level, upNum } = meritOf(player);
      if (level >= TOP) refuse(AT_TOP);
      player.spend(stepCost(level));
      const isHeir = Object.keys(player.data.userData.inheritData.inheritUserMap).length > 0;
      const steps = upNum + (isHeir && (upNum + 2) % GIVEN === 0 ? 2 : 1);
      player.changeUser({ meritoriousData: steps >= STEPS ? { level: level + 1, upNum: 0 } : { upNum: steps } });
    },

    'game.meritoriousHandler.receice': takes({ lev: int }, (player, { lev }) => {
      const { level, exchangeArr } = meritOf(player);
      const rank = RANKS.findIndex(([from]) => from === lev);
      if (rank < 1 || lev > level || exchangeArr.includes(lev)) refuse(CLAIMED);
      player.changeUser({ meritoriousData: { exchangeArr: [...exchangeArr, lev] }, titleMap: titlesOf(rank) });
      return { rewards: player.gain([{ id: titleItem(rank), num: 1 }]) };
    }),

    'game.meritoriousHandler.setTitleName': takes(
      { titleId: oneOf(CAPTAIN_TITLE), name: text },
      (player, { titleId, name: titleName }) => {
        const isFirst = Boolean(player.data.userData.inheritData.modifyTitleNameStatus);
        if (!isFirst) player.spend([{ id: EMBLEM, num: 10 }]);
        player.changeUser({ inheritData: { modifyTitleNameStatus: 0, titleName }, titleMap: { [titleId]: 0 } });
      },
    ),

    'game.meritoriousHandler.getEnableInheritList': takes({ type: oneOf(1, 2) }, (player) => {
      const { inheritUserMap, beInheritUserMap } = player.data.userData.inheritData;
      const free = PEOPLE.filter((userId) => !inheritUserMap[userId] && !beInheritUserMap[userId]);
      return { userDataArr: free.map((userId) => briefOf(player, userId)) };
    }),

    'game.shipHandler.enter': () => ({}),

    'game.shipHandler.upUserSkillLevel'(player) {
      const { skillLevel } = player.data.userData;
      if (skillLevel >= SKILL_TOP) refuse(AT_TOP);
      player.spend(skillCost(skillLevel));
      player.changeUser({ skillLevel: skillLevel + 1 });
    },
  },

  tables: {
    item: [...stuff.tables.item, ...titles.tables.item],
    task: duties.tables.task,
    meritorious_lev: Array.from(
      { length: TOP + 1 },
      (_, lev): Row => ({
        lev,
        cost: stepCost(lev),
        need_num: lev < TOP ? STEPS : 0,
        ...merited(lev),
        temporary_atk: MERITED_STEP.atk,
        temporary_hp_max: MERITED_STEP.hp_max,
        skill_id: skillsAt(lev).map(({ id }) => id),
      }),
    ),
    meritorious_skill: skills.map(({ id, slot, tier, from }) => ({
      skill_id: id,
      skill_pos: slot,
      icon: `merit_skill${slot}`,
      name: `merit_skill${slot}`,
      desc: `merit_skill${id}_desc`,
      unlock_lev: from,
      lev: tier,
      next_skill: tier < TIERS.length ? id + 1 : 0,
    })),
    skillPassive: skills.map(({ id, tier, attr, growth }) => ({ id, value: { [attr]: tier * growth } })),
    meritorious_reward_pic: RANKS.map(([lev], i) => ({
      lev,
      icon: `rank${2 * i + 1}`,
      desc: `merit_rank${i}`,
      reward: i ? [{ id: titleItem(i), num: 1 }] : '',
    })),
    honorConfig: [
      ...TITLED.map(([rank]) => honour(titleOf(rank), titleItem(rank), `merit_call${rank}`, 1, rank)),
      honour(CAPTAIN_TITLE, 0, 'merit_name', 2, NAMED_WORTH),
    ],
    meritorious_config: table(
      ['id', 'value'],
      [
        ['meritorious_inherit_lv', [20]],
        ['meritorious_player_num', [HEIRS]],
        ['meritorious_name_need', [{ id: EMBLEM, num: 10 }]],
      ],
    ),
    captain_skill_unlock: duties.tables.task.map(({ id }) => ({ id: id })),
    captain_skill_lv: Array.from({ length: SKILL_TOP }, (_, i) => {
      const lv = i + 1;
      const row: Row = {
        lv,
        shipAtt: Object.entries(skilled(lv)).map(([name, value]) => ({ [name]: value })),
        // All of it is passed on.
        convertAtt: [{ atk_per: 10_000 }, { hp_max_per: 10_000 }, { def: 10_000 }, { speed: 10_000 }],
        convertdesc: `captain_skillLv${lv}`,
        need: lv < SKILL_TOP ? skillCost(lv) : [{}],
      };
      return row;
    }),
  },

  texts: {
    ...stuff.texts,
    ...titles.texts,
    ...duties.texts,
    ...Object.fromEntries(
      TITLED.flatMap(([rank, from, , , cn, en]) => [
        [`merit_call${rank}`, [cn, en]],
        [`merit_call${rank}_how`, [`功勋等级达到${from}级`, `Reach merit level ${from}`]],
      ]),
    ),
    ...Object.fromEntries(RANKS.map(([, cn, en], i) => [`merit_rank${i}`, [cn, en]])),
    ...Object.fromEntries(SKILLS.map(([, , cn, en], i) => [`merit_skill${i + 1}`, [cn, en]])),
    ...Object.fromEntries(
      skills.map(({ id, slot, tier, growth }) => {
        const rate = `${(tier * growth) / 100}%`;
        const words: (readonly [string, string])[] = [
          [`全体机体攻击 +${rate}`, `All units: attack +${rate}`],
          [`全体机体生命 +${rate}`, `All units: hull +${rate}`],
          [`全体机体暴击率 +${rate}`, `All units: critical hits +${rate}`],
          [`母舰攻击 +${rate}`, `Carrier: attack +${rate}`],
        ];
        return [`merit_skill${id}_desc`, words[slot - 1]];
      }),
    ),
    ...Object.fromEntries(
      Array.from({ length: SKILL_TOP }, (_, i) => {
        const { atk, hp_max, def, speed } = skilled(i + 1);
        return [
          `captain_skillLv${i + 1}`,
          [
            `母舰与全体机体：攻击+${atk}，生命+${hp_max}，防御+${def}，速度+${speed}`,
            `Carrier and all units: attack +${atk}, hull +${hp_max}, armour +${def}, speed +${speed}`,
          ],
        ];
      }),
    ),
    merit_name_how: ['通过全部舰长考验', 'Pass all trials of the captain'],
    dam: ['火力', 'Firepower'],
    merit_next: ['下一级', 'Next'],
    meritorious_tips: [
      '消耗材料可提升功勋等级，强化母舰并激活功勋技能。达到新的军阶时获得称号。',
      'Each step makes the carrier stronger and leads to merit skills. A new rank brings its title.',
    ],
    meritorious_inherit_tips5: ['功勋等级达到20级后可被传承', 'Others can inherit from you from merit level 20'],
    '1_reversi_10035': ['提升成功', 'Advanced'],
    '1_friend_100007': ['在线', 'Online'],
    '7_meritorious_3': ['功勋等级 {0}', 'Merit level {0}'],
    '7_meritorious_5': ['指挥官', 'Commander'],
    '7_meritorious6': ['选择传承对象', 'Whom to inherit from'],
    '7_meritorious15': ['称号已保存', 'Title saved'],
    '7_meritorious17': ['Lv.{0}', 'Lv.{0}'],
    '7_meritorious18': ['称号需为{0}至{1}个字', 'A title has {0} to {1} characters'],
    '7_meritorious23': ['请求传承', 'Ask'],
    '7_meritorious24': ['选择继承人', 'Choose an heir'],
    '7_meritorious25': ['邀请', 'Invite'],
    '7_meritorious29': [
      '你已继承这位舰长的功勋：每5次晋升中有1次免费。',
      'You inherit from this captain: one in five merit steps is free.',
    ],
    '7_meritorious30': ['继承人已满。', 'You have as many heirs as you can have.'],
    '11_meritorious2': ['已解锁战术：{0}', 'You can now learn the tactic {0}'],
  },

  codes: {
    [AT_TOP]: ['已达到最高等级', 'Highest level reached'],
    [CLAIMED]: ['奖励已领取', 'You have claimed this already'],
    [FULL]: ['传承名额已满', 'No more bonds of this kind are possible'],
  },
});
