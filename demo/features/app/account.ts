import { anything, int, listOf, optional, shape, takes, text, textUpTo } from '../../args';
import { DAY } from '../../durations';
import { EXP, expOf, learn, TOP_LEVEL } from '../../experience';
import { feature, table } from '../../feature';
import { DIAMOND, type ItemAmount, type Player } from '../../player';
import { payRename } from '../social/profile';
import { exPower } from '../units/exSkills';

/*
 * The player record, and what a player may change of it.
 */

/** Accounts named so begin at the first stage, with the tutorial and without a name. */
export const isBeginner = ({ uid }: { uid: string }): boolean => /^(new|cadet)/.test(uid);

/** The record of a player's combat may count elsewhere: each feature adds what it does for itself. */
const recordCounters: ((player: Player, combat: number) => void)[] = [];
export const whenStronger = (count: (typeof recordCounters)[number]): void => void recordCounters.push(count);

const reported = new WeakMap<Player, number>();
/** How strong the player is now; `combat` of the record is the highest ever, which opens gates. */
export function combatNow(player: Player): number {
  const team = reported.get(player);
  return team === undefined ? Number(player.data.userData.combat ?? 0) : team + exPower(player);
}

/** For naming the role. */
const WELCOME: readonly ItemAmount[] = [
  { id: DIAMOND, num: 300 },
  { id: 1101, num: 5 },
  { id: 2008, num: 1 },
];

/** Letters in a name. Those that are put together by chance, from `name1` and `name2`, have to fit, too. */
const LONGEST_NAME = 12;

const PROFILE = shape({
  nickname: optional(textUpTo(LONGEST_NAME)),
  flag: optional(text),
  bust: optional(text),
  headFrame: optional(int),
  mainPage: optional(text),
  title: optional(int),
});

export default feature({
  begin: ({ uid, userId }) => ({
    userData: {
      userId,
      uid,
      level: 1,
      gender: '0',
      flag: '1401',
      headFrame: 1,
      bust: '20401',
      mainPage: '20401',
      createTime: Date.now(),
      loginDayCount: 1,
      userStep: 1,
      skillLevel: 1,
      atlasData: { level: 1 },
    },
  }),
  sample: () => ({
    userData: {
      nickname: '星港指挥官',
      bCreateRole: 1,
      level: 62,
      levelExp: 11_480,
      vip: 6,
      vipExp: 12_000,
      flag: '23401',
      headFrame: 2,
      bust: '23401',
      mainPage: '23401',
      title: 0,
      titleMap: {},
      createTime: Date.now() - 74 * DAY,
      loginDayCount: 71,
      payTotalAmount: 32_800,
      payData: {},
      renameCount: 0,
      userStep: 12,
      skillLevel: 12,
      clientData: {},
      commonCountData: { vipReceiveList: [] },
      playerSkinData: { heroSkinList: [] },
      atlasData: { level: 1, data: {} },
      heroStarMap: {},
    },
  }),

  newDay: (player) => player.changeUser({ loginDayCount: Number(player.data.userData.loginDayCount) + 1 }),

  store(player, { id, num }) {
    if (id !== EXP) return undefined;
    learn(player, num);
    return {};
  },

  routes: {
    'game.currencyHandler.heartbeat': () => ({ serverTime: Date.now() }),

    'game.userHandler.modifyUserData': takes({ updateData: PROFILE }, (player, { updateData }) => {
      const isFirstRename = Boolean(updateData.nickname) && !player.data.userData.nickname;
      const more = isFirstRename ? { bCreateRole: 1 } : updateData.nickname && payRename(player);
      player.changeUser({ ...updateData, ...(more || {}) });
      if (isFirstRename) player.gain(WELCOME);
      return { isFirstRename };
    }),

    'game.userHandler.setClientData': takes({ key: listOf(text), val: anything() }, (player, { key, val }) => {
      player.changeUser({ clientData: Object.fromEntries(key.map((name) => [name, val])) });
    }),

    'game.attrHandler.updateUserCombat': takes(
      { combat: int, heroAliasArr: listOf(text), campCombatMap: anything(), heroHighestCombat: anything() },
      (player, { combat }) => {
        reported.set(player, combat);
        // The record is what the player has reached once.
        const record = Math.max(combatNow(player), Number(player.data.userData.combat ?? 0));
        player.changeUser({ combat: record });
        for (const count of recordCounters) count(player, record);
      },
    ),
  },

  tables: {
    // The daily refresh comes at five in the morning.
    public: [
      { name: 'refreshTimeDelay', value: [5] },
      { name: 'initial_item_discount', value: WELCOME.flatMap(({ id, num }) => [id, num]) },
    ],
    playerlv: Array.from({ length: TOP_LEVEL }, (_, i) => ({ lv: i + 1, expmax: expOf(i + 1) })),
    headiconConfig: table(
      ['id', 'name', 'default', 'unlockid', 'name_desc', 'desc'],
      [
        [1401, '1401', 1, 0, 'looks_flag', ''],
        ...['20405', '21401', '23401', '23406'].map(
          (unit) => [Number(unit), unit, 0, Number(unit), `hero_${unit}`, 'looks_unit'] as const,
        ),
      ],
    ),
    name1: table(
      ['CN', 'EN'],
      [
        ['银河', 'Astral'],
        ['沉默的', 'Silent'],
        ['赤色', 'Red'],
        ['极光', 'Aurora'],
        ['孤独的', 'Lone'],
        ['北境', 'North'],
        ['破晓', 'Dawn'],
        ['疾风', 'Swift'],
      ],
    ),
    name2: table(
      ['CN', 'EN'],
      [
        ['旅人', 'Nomad'],
        ['猎手', 'Hunter'],
        ['领航员', 'Pilot'],
        ['工程师', 'Maker'],
        ['守望者', 'Warden'],
        ['飞行员', 'Flyer'],
        ['舰长', 'Chief'],
        ['信使', 'Envoy'],
      ],
    ),
  },

  texts: {
    '1_createName_2': ['请输入名字', 'Please enter a name'],
    '6_creatorole_10001': ['内容包含敏感词', 'This text contains a banned word'],
    '6_creatorole_10002': ['名字只能使用汉字、字母和数字', 'Names may use Chinese characters, letters and digits only'],
  },
});
