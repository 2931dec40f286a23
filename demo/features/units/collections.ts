/*
 * Runs a collection of pieces and the timetable of expedition themes that goes with it. A draw
 * picks a piece, store turns it into parts or marks, starUp spends the parts, and the stars then
 * feed both the fight attributes and the scores that clubLevelUp asks for. Draws also advance the
 * tasks of the themes, one's own in userData and the shared ones in expeditionThemeData. On a new
 * day turnTheme has to see the player's previous day, since it works out from it what the others
 * drew meanwhile and whether a group has ended.
 */
import { mapValues, sample, sumBy } from 'es-toolkit';
import type { CollectInfo, CollectRecord } from '@/units/collections/collectData';
import type { ThemeRow } from '@/units/collections/expedition/expeditionThemeHelper';
import { raise, sumAttr } from '@/units/data/attributes';
import { count, flag, int, oneOf, takes } from '../../args';
import { PIECE_PICTURES } from '../../art/pictures/collection';
import { addsInFights } from '../../battle/attributes';
import { weighted } from '../../chance';
import { DAY } from '../../durations';
import { ownLevel } from '../../experience';
import { feature, type Row, refuse } from '../../feature';
import { materials } from '../../materials';
import { EMPTIED, merge } from '../../merge';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { dayStart, refreshDay, refreshWeek } from '../../refreshDay';
import { wayTo } from '../../sources';
import { claimFor, mailUnclaimed, numbered } from '../../unclaimed';
import { product } from '../economy/pay';
import { shop } from '../economy/shops';

/*
 * The collection: pieces in three rooms that are drawn, put up and given stars, and the themes of the expedition.
 */

interface SharedTheme {
  group: number;
  /**
   * Place of the running theme in its group, counted from 1; tasks of later themes cannot be
   * claimed yet.
   */
  order: number;
  groupStartTime: number;
  /**
   * Tells one run of a theme from another, which order cannot do because it repeats with each
   * group.
   */
  themeStartTime: number;
  bCycle: number;
  /**
   * Holds progress just for themes that all players work on together, keyed by theme id.
   */
  taskMap: Record<string, { progress: number }>;
}

declare module '../../player' {
  interface PlayerData {
    expeditionThemeData: SharedTheme;
  }
  interface BagData {
    /**
     * Keyed by the alias, such as cl_8801, not by the bare id. A piece has no entry until its
     * first star is paid for.
     */
    collectMap: Record<string, CollectRecord>;
  }
  interface UserData {
    collectData: CollectInfo;
    /**
     * progress is the player's own count, while isReceive is also set here for shared themes,
     * whose progress lies in the shared data.
     */
    expeditionThemeData: { taskMap: Record<string, { progress: number; isReceive?: boolean }> };
  }
}

const [NOT_NOW, TOO_FEW_SCORES] = [1504, 1505];
const [TO_DRAWS, TO_PACKS] = [9151, 9152];
const [MARK, TICKET, THEME_TICKET] = [8891, 8892, 8893];
const TOP_STAR = 8;
const OPENS_AT = 60;
/**
 * Parts that one drawn piece is worth, and also the step by which stars get dearer. All eight
 * stars take 10 * (1 + 2 + ... + 8) = 360 parts, or 36 draws of the same piece.
 */
const SHARDS = 10;
const CLUB_TOP = 10;
const CLUB = 1;

/**
 * Columns are read by position in several places, for example piece[1] for quality and piece[3]
 * for the group, so their order must stay.
 */
const PIECES = [
  // id, quality, room, group, names
  [8801, 3, 1, 1, '黄铜勋章', 'Brass medal'],
  [8802, 4, 1, 1, '泛黄明信片', 'Old postcard'],
  [8803, 5, 1, 1, '旧港钥匙', 'Key to the old port'],
  [8804, 3, 1, 2, '城市蓝图', 'Plan of the city'],
  [8805, 4, 1, 2, '市长徽章', 'Mayor’s badge'],
  [8806, 5, 1, 2, '坠落之星', 'Fallen star'],
  [8807, 3, 2, 3, '首航日志', 'Log of the first voyage'],
  [8808, 4, 2, 3, '舰钟齿轮', 'Clock gear'],
  [8809, 5, 2, 3, '初代核心', 'The first core'],
  [8810, 3, 3, 4, '海沙瓶', 'Bottle of sand'],
  [8811, 4, 3, 4, '深海水晶', 'Crystal of the deep'],
  [8812, 5, 3, 4, '潮汐宝石', 'Gem of the tides'],
] as const;

/**
 * A second column of 0 means the gain goes straight to the units; another number names the room
 * whose pieces are raised instead.
 */
const GROUPS = [
  // id, what it strengthens, its picture and names, those of what it gives
  [1, 0, 'attack', '旧港记忆', 'The old port', '不灭之志', 'Undaunted'],
  [2, 1, 'heal', '城市往事', 'Tales of the city', '精心陈列', 'Well displayed'],
  [3, 0, 'defend', '远航时代', 'The age of sail', '坚船利炮', 'Stout ships'],
  [4, 0, 'speed', '深海之歌', 'Song of the deep', '顺流而行', 'With the tide'],
] as const;
/**
 * step is the lowest star within the group. The gain of group 2 never reaches the units as such:
 * its hp_max_per is used as a raise of 10 % per step on the pieces of room 1.
 */
const GROUP_GAINS: Record<number, (step: number) => Record<string, number>> = {
  1: (step) => ({ atk_per: 50 * step }),
  2: (step) => ({ hp_max_per: 1_000 * step }),
  3: (step) => ({ def_per: 50 * step }),
  4: (step) => ({ speed: 2 * step }),
};

const ROOM_GAIN: Record<number, [key: string, each: number]> = {
  1: ['add_hp', 240],
  2: ['add_atk', 22],
  3: ['add_def', 8],
};

/**
 * A piece of quality 5 in room 1 with 2 stars gives 240 * 5 * 2 = 2400 hull. Star 0 gives 0, so
 * callers need not leave out pieces that are not up.
 */
const gainOf = (room: number, quality: number, star: number) => {
  const [key, each] = ROOM_GAIN[room];
  return { [key]: each * quality * star };
};
const ofClub = (lev: number) => ({ hp_max_per: 50 * lev, atk_per: 50 * lev });

// Works in two passes: first the complete groups are found, then the pieces are summed with the
// raise their room gets from those groups.
addsInFights('collectAttr', (_unit, player) => {
  const starOf = (id: number): number => player.data.bagData.collectMap?.[aliasOf(id)]?.star ?? 0;
  const groups = GROUPS.flatMap(([group, room]) => {
    // One missing piece has star 0 and so switches the whole group off. Stars 3, 2 and 1 in group
    // 1 make step 1, which is atk_per 50.
    const lowest = Math.min(...PIECES.filter((piece) => piece[3] === group).map(([id]) => starOf(id)));
    return lowest > 0 ? [{ room, gain: GROUP_GAINS[group](lowest) }] : [];
  });
  // A group of one room raises what its pieces give.
  const more = (room: number): number =>
    groups.reduce((all, one) => all + (one.room === room ? (one.gain.hp_max_per ?? 0) : 0), 0);
  // A group gain of 1000 is a tenth, so it is divided by 10 000 before raise gets it.
  const pieces = PIECES.map(([id, quality, room]) =>
    mapValues(gainOf(room, quality, starOf(id)), (value) => raise(value, more(room) / 10_000)),
  );
  // Groups that strengthen a room are left out here, because they are already contained in the
  // pieces and would count twice.
  return sumAttr([...pieces, ...groups.flatMap(({ room, gain }) => (room ? [] : [gain])), ofClub(clubLevel(player))]);
});

/**
 * Maps 8801 to 8851 and so on up to 8862, which keeps clear of the pieces and of the marks and
 * tickets. It must stand above the materials and the shop, which call it while the module loads.
 */
const shardOf = (id: number): number => id + 50;
const aliasOf = (id: number): string => `cl_${id}`;
/**
 * star is the one to be reached, not the present one: going from 2 to 3 costs 30 parts.
 */
const starCost = (id: number, star: number): ItemAmount[] => [{ id: shardOf(id), num: SHARDS * star }];
/**
 * What one surplus piece becomes once all its stars are reached: quality 5 turns into 50 marks.
 */
const resolved = (quality: number): ItemAmount => ({ id: MARK, num: 10 * quality });
/** A room is strong in one kind of score. */
const scoresOf = (room: number, quality: number, star: number) => {
  // The kind whose number equals the room counts five times. Quality 4 with 2 stars in room 2
  // gives 8, 40 and 8.
  const scores = [1, 2, 3].map((kind) => (kind === room ? 5 : 1) * quality * star);
  return { art: scores[0], culture: scores[1], practical: scores[2] };
};

const stuff = materials(
  ['用于收藏。', 'For the collection.'],
  [
    [MARK, 4, 'badge_collector', '收藏家印记', 'Collector’s mark', 120],
    [TICKET, 4, 'ticket_vault', '珍藏券', 'Collection ticket', 12],
    [THEME_TICKET, 5, 'ticket_expedition', '主题珍藏券', 'Theme ticket', 6],
    ...PIECES.map(
      ([id, quality, , , cn, en], i) =>
        [shardOf(id), quality, PIECE_PICTURES[id], `${cn}碎片`, `Part of: ${en}`, [35, 0, 10, 0][i % 4]] as const,
    ),
  ],
);

/**
 * The odds add up to 10 000, so they read as 70 %, 25 % and 5 %. The tables show this same list,
 * which keeps the displayed odds equal to the drawn ones.
 */
const POOL: [group: number, odds: number][] = [
  [3, 7_000],
  [4, 2_500],
  [5, 500],
];

// ---- Packs

const PACKS = [
  // kind, how it is paid, price, limit, names
  [1, 1, 0, 1, '每周赠礼', 'Weekly present'],
  [1, 2, 280, 5, '珍藏券礼包', 'Collection tickets'],
  [1, 3, 600, 3, '收藏家礼包', 'Collector’s pack'],
  [2, 1, 0, 1, '主题赠礼', 'Present of the theme'],
  [2, 2, 280, 5, '主题券礼包', 'Theme tickets'],
] as const;
/**
 * Shared by the table and by buyPack. Price type 1 brings 1 ticket and 10 marks, type 2 brings 2
 * and 20, type 3 brings 10 and 30.
 */
const packRewards = (kind: number, priceType: number): ItemAmount[] => [
  { id: kind === 1 ? TICKET : THEME_TICKET, num: priceType === 3 ? 10 : priceType === 2 ? 2 : 1 },
  { id: MARK, num: 10 * priceType },
];
/**
 * The two kinds are counted apart because they are reset at different times: the first with a new
 * week, the second with a new theme.
 */
const counterOf = (kind: number) => (kind === 1 ? 'fixPackBuyMap' : 'themePackBuyMap');

/**
 * A pack's id is its place in PACKS plus one. The id has to be a valid one, since the row is read
 * without a check.
 */
const boughtOf = (player: Player, packId: number): number =>
  stateOf(player)[counterOf(PACKS[packId - 1][0])][packId] ?? 0;
const countPack = (player: Player, packId: number, num: number): void =>
  change(player, { [counterOf(PACKS[packId - 1][0])]: { [packId]: boughtOf(player, packId) + num } });

const packs = PACKS.map(([kind, type, price, num], i) => {
  const reward = packRewards(kind, type);
  const id = i + 1;
  // Type 3 is sold as a product and counted in its callback, once per purchase; the other types
  // keep their plain price and go through buyPack.
  const pay = type === 3 ? product({ price, rewards: reward, bought: (player) => countPack(player, id, 1) }) : price;
  return {
    id,
    pack_type: kind,
    group: kind === 2 ? 1 : 0,
    name: `collect_pack${id}`,
    reward,
    num,
    type,
    pay,
    sort: id,
  };
});

/**
 * The numbers are compared with buildTimes, which goes back to 0 with each new theme, so the whole
 * ladder can be climbed again.
 */
const COUNT_REWARDS = [
  [5, { id: MARK, num: 30 }],
  [10, { id: TICKET, num: 2 }],
  [20, { id: DIAMOND, num: 200 }],
  [30, { id: THEME_TICKET, num: 3 }],
  [50, { id: 8806, num: 1 }],
] as const;

shop(112, {
  table: 'shopCollect',
  name: ['收藏商店', 'Collectors'],
  coins: [MARK],
  goods: [
    [TICKET, 1, MARK, 40, 10],
    [shardOf(8803), 5, MARK, 50, 4],
    [shardOf(8809), 5, MARK, 50, 4],
    [GOLD, 100_000, MARK, 10],
  ],
});

// ---- Themes

const THEMES = (
  [
    // days, whether each player counts alone, how much there is to do
    [2, 1, 5],
    [3, 1, 10],
    [2, 0, 2_000],
  ] as const
).map(([sustain_day, own, num], i) => ({
  id: i + 1,
  group: 1,
  order: i + 1,
  sustain_day,
  count: own,
  num,
  name: `theme_${i + 1}`,
  task: own ? 'theme_ownTask' : 'theme_allTask',
  reward: [
    { id: THEME_TICKET, num: 2 },
    { id: DIAMOND, num: 100 },
  ],
}));
/**
 * 2 + 3 + 2 = 7 days; the wrap-around in turnTheme and the count in themesUntil both rest on this
 * sum.
 */
const GROUP_DAYS = sumBy(THEMES, ({ sustain_day }) => sustain_day);
/** How far the group has come when the server starts. */
const DAYS_GONE = 3;

/** On which day of the group each theme begins. */
const FIRST_DAYS = THEMES.map((_, i) => sumBy(THEMES.slice(0, i), ({ sustain_day }) => sustain_day));

function themeOn(
  day: number,
  groupStartTime: number,
): Pick<SharedTheme, 'order' | 'groupStartTime' | 'themeStartTime'> {
  // Takes the last theme that has begun: day 4 finds the start at 2 and so order 2. The day must
  // not be negative, as no theme would be found then.
  const index = FIRST_DAYS.findLastIndex((first) => first <= day);
  return { order: index + 1, groupStartTime, themeStartTime: groupStartTime + FIRST_DAYS[index] * DAY };
}

/** How many themes there have been, and how many groups of them. */
function themesUntil(day: number, { data }: Player): { themes: number; groups: number } {
  // May be longer than one group, since the stored start still belongs to the group the player
  // last saw.
  const passed = day - refreshDay(data.expeditionThemeData.groupStartTime);
  const groups = Math.floor(passed / GROUP_DAYS);
  const { order } = themeOn(passed - groups * GROUP_DAYS, 0);
  // The number keeps rising across groups: day 6 gives 3, day 7 gives 3 + 1 = 4.
  return { themes: groups * THEMES.length + order, groups };
}
// Counted in themes, because the draws and the rewards taken for them are cleared whenever the
// theme changes.
mailUnclaimed({ on: (day, player) => themesUntil(day, player).themes }, 'game.collectHandler.receiveNumReward');
// Counted in groups, because the players' own task records last until a new group begins.
mailUnclaimed(
  { on: (day, player) => themesUntil(day, player).groups },
  'game.expeditionThemeHandler.taskReceive',
  numbered('id', THEMES),
);

/** What the other players draw together in a day. */
const OTHERS_DRAWS = 350;
/**
 * Leaves out themes that each player does alone, so the shared map never carries progress for
 * them.
 */
const drawnTogether = (progressOf: (theme: ThemeRow) => number): SharedTheme['taskMap'] =>
  Object.fromEntries(
    THEMES.filter(({ count }) => count !== 1).map((theme) => [theme.id, { progress: progressOf(theme) }]),
  );

/** What all players see. */
const theme = (): SharedTheme => ({
  group: 1,
  ...themeOn(DAYS_GONE, dayStart(refreshDay() - DAYS_GONE)),
  bCycle: 1,
  taskMap: drawnTogether(() => OTHERS_DRAWS * DAYS_GONE),
});

/**
 * The push carries the merged whole and not just the delta.
 */
const changeTheme = (player: Player, delta: Partial<SharedTheme>): void =>
  player.push('on_expedition_theme_change', merge(player.data.expeditionThemeData, delta));

/**
 * Serves both the route and the end of a group, so the same conditions hold for a reward claimed
 * by hand and for one claimed late.
 */
function receiveTheme(player: Player, { id }: { id: number }): { rewards: readonly ItemAmount[] } {
  const theme = THEMES.find((one) => one.id === id) ?? refuse(NOT_NOW);
  if (ownLevel(player) < OPENS_AT) refuse(NOT_NOW);
  const own = player.data.userData.expeditionThemeData.taskMap[id];
  // The count comes from the own or the shared map, depending on the theme. A task that nobody has
  // touched has no entry and counts as 0.
  const { progress = 0 } = (theme.count === 1 ? own : player.data.expeditionThemeData.taskMap[id]) ?? {};
  // The order has to be checked as well as the progress, because the shared draws for theme 3 add
  // up from the first day of the group, long before it runs.
  if (own?.isReceive || theme.order > player.data.expeditionThemeData.order || progress < theme.num) refuse(NOT_NOW);
  // The mark is kept in the player's own data even for a shared theme, so that each player can
  // take its reward once.
  player.changeUser({ expeditionThemeData: { taskMap: { [id]: { isReceive: true } } } });
  return { rewards: player.gain(theme.reward) };
}

/** The others go on until the group ends: what all reach together then is also for those who have left before. */
function endGroup(player: Player): void {
  const { groupStartTime, taskMap } = player.data.expeditionThemeData;
  // Counts the days from the player's last one to the final day of the group. Someone last seen on
  // day 3 of 7 gets 350 * (7 - 1 - 3) = 1050 draws added.
  const more = OTHERS_DRAWS * (refreshDay(groupStartTime) + GROUP_DAYS - 1 - player.day);
  const drawn = drawnTogether(({ id }) => (taskMap[id]?.progress ?? 0) + more);
  // Moves to the last day first, since receiveTheme refuses themes whose order has not come up
  // yet.
  changeTheme(player, { ...themeOn(GROUP_DAYS - 1, groupStartTime), taskMap: drawn });
  // Object keys are strings, while receiveTheme looks for a numeric id. It still checks level,
  // progress and whether the reward was taken.
  for (const id of Object.keys(drawn)) claimFor(player, () => receiveTheme(player, { id: Number(id) }));
}

/** Themes turn with the daily reset; after the last one the group begins anew. */
function turnTheme(player: Player): void {
  // Read before anything is changed, because endGroup below writes a new theme start to the same
  // data.
  const { groupStartTime, themeStartTime, taskMap } = player.data.expeditionThemeData;
  const day = Math.floor((Date.now() - groupStartTime) / DAY);
  const dayOfGroup = day % GROUP_DAYS;
  // Whole groups are skipped at once: on day 10 the group start moves on by 7 days and the theme
  // is that of day 3.
  const next = themeOn(dayOfGroup, groupStartTime + (day - dayOfGroup) * DAY);
  const isNewGroup = next.groupStartTime !== groupStartTime;
  // Must run before the changes below: it needs the counts of the old group, and the records of
  // taken rewards that are emptied at the end.
  if (isNewGroup) endGroup(player);
  const drawn = ({ id }: ThemeRow): number =>
    isNewGroup ? OTHERS_DRAWS * dayOfGroup : (taskMap[id]?.progress ?? 0) + OTHERS_DRAWS * (refreshDay() - player.day);
  changeTheme(player, { ...next, taskMap: drawnTogether(drawn) });
  // Comparing the start and not the order also notices a player who returns after a full group to
  // a theme of the same number.
  if (next.themeStartTime === themeStartTime) return;
  // Theme packs and the draw count belong to one theme, the task records to the whole group.
  // Spreading false adds nothing, so the records stay while the group goes on.
  player.changeUser({
    collectData: { themePackBuyMap: EMPTIED, buildTimes: 0, buildRewardArr: [] },
    ...(isNewGroup && { expeditionThemeData: { taskMap: EMPTIED } }),
  });
}

const stateOf = (player: Player): CollectInfo => player.data.userData.collectData;
const change = (player: Player, collectData: Partial<CollectInfo>): void => player.changeUser({ collectData });
/**
 * A player without a club entry counts as level 0, for which ofClub gives zeros.
 */
const clubLevel = (player: Player): number => stateOf(player).clubMap[CLUB]?.level ?? 0;
const clubCost = (level: number): ItemAmount[] => [{ id: MARK, num: 20 * level }];
/**
 * Asked of each of the three scores by itself: level 10 needs 150 in art, in culture and in
 * practical.
 */
const clubScore = (level: number): number => 15 * level;
/** The club gives more free draws with some of its levels. */
const freeDraws = (level: number): number => 1 + Math.floor(level / 3);

/**
 * Quality is decided first by the odds, then a piece of that quality with equal chances. With four
 * pieces of quality 5, each comes up in 500 / 10 000 / 4 = 1.25 % of draws. A quality in the pool
 * without a piece would leave nothing to pick from.
 */
function draw(group: readonly (readonly [quality: number, odds: number])[]): number {
  const [quality] = weighted(group, ([, odds]) => odds);
  const pieces = PIECES.filter((piece) => piece[1] === quality);
  return sample(pieces)[0];
}

/** Each draw counts for the tasks of the themes, also for those of all players together. */
function countDraws(player: Player, num: number): void {
  const { order } = player.data.expeditionThemeData;
  const { taskMap } = player.data.userData.expeditionThemeData;
  // Themes that are over still count within their group, so a task missed on its days can be
  // finished later; those to come do not count yet.
  const own = THEMES.filter((theme) => theme.count === 1 && theme.order <= order);
  const counted = own.map(({ id }) => [id, { progress: (taskMap[id]?.progress ?? 0) + num }]);
  player.changeUser({ expeditionThemeData: { taskMap: Object.fromEntries(counted) } });
  const together = player.data.expeditionThemeData.taskMap;
  // The shared count has no such condition and grows with draws made during any theme.
  changeTheme(player, { taskMap: drawnTogether(({ id }) => (together[id]?.progress ?? 0) + num) });
}

export default feature({
  // One free draw is what freeDraws gives for club level 0, so the first day matches the later
  // ones.
  begin: () => ({ expeditionThemeData: theme(), userData: { collectData: { freeCount: 1 } } }),
  sample: () => ({
    bagData: {
      ...stuff.bag,
      collectMap: Object.fromEntries(
        (
          [
            [8801, 3],
            [8802, 2],
            [8803, 1],
            [8807, 2],
            [8810, 8],
          ] as const
        ).map(([id, star]) => [aliasOf(id), { id, idAlias: aliasOf(id), num: 1, star }]),
      ),
    },
    userData: {
      collectData: {
        clubMap: { [CLUB]: { level: 1 } },
        fixPackBuyMap: {},
        themePackBuyMap: {},
        buildTimes: 7,
        buildRewardArr: [],
      },
      expeditionThemeData: { taskMap: { 1: { progress: 5 }, 2: { progress: 3 } } },
    },
  }),

  /** Free draws come every day, the packs of the vault on Mondays. */
  newDay(player) {
    // Relies on player.day still being the day of the last visit, as does the week check below.
    turnTheme(player);
    // Sets the number instead of adding to it, so unused free draws do not pile up.
    change(player, { freeCount: freeDraws(clubLevel(player)) });
    // Comparing weeks, not testing for Monday, also resets the packs for a player who was away on
    // that day.
    if (refreshWeek(player.day) !== refreshWeek()) change(player, { fixPackBuyMap: EMPTIED });
  },

  /** A piece comes in parts; one that can rise no further becomes collector's marks. */
  store(player, { id, num }) {
    const piece = PIECES.find((one) => one[0] === id);
    // Anything that is not a piece is left to others by returning undefined.
    if (!piece) return undefined;
    const isTop = player.data.bagData.collectMap[aliasOf(id)]?.star === TOP_STAR;
    const part = isTop ? resolved(piece[1]) : { id: shardOf(id), num: SHARDS };
    // propMap takes the new total, not the increase. With 30 marks in the bag, two surplus pieces
    // of quality 5 give 30 + 50 * 2 = 130.
    const sum = player.count(part.id) + part.num * num;
    return { propMap: { [part.id]: { id: part.id, idAlias: String(part.id), num: sum } } };
  },

  routes: {
    'game.collectHandler.starUp': takes({ collectId: int, bActive: flag }, (player, { collectId, bActive }) => {
      if (!PIECES.some(([id]) => id === collectId)) refuse(NOT_NOW);
      const star = player.data.bagData.collectMap[aliasOf(collectId)]?.star ?? 0;
      // The request has to say whether it puts a piece up or raises it: bActive must be true at
      // star 0 and false from star 1 on.
      if (bActive !== (star === 0) || star >= TOP_STAR) refuse(NOT_NOW);
      player.spend(starCost(collectId, star + 1));
      // The record is written whole, since the first star creates it. num stays 1 because further
      // copies are kept as parts.
      const record = { id: collectId, idAlias: aliasOf(collectId), num: 1, star: star + 1 };
      player.changeBag({ collectMap: { [aliasOf(collectId)]: record } });
    }),

    'game.collectHandler.clubLevelUp': takes({ type: oneOf(CLUB) }, (player) => {
      const level = clubLevel(player) + 1;
      if (level > CLUB_TOP) refuse(NOT_NOW);
      // Pieces that are not up score 0, so the list can cover all of them without a filter.
      const scores = PIECES.map(([id, quality, room]) =>
        scoresOf(room, quality, player.data.bagData.collectMap[aliasOf(id)]?.star ?? 0),
      );
      // The weakest score decides. Scores of 140, 76 and 148 are enough for level 5, which needs
      // 75 in each, but not for level 6 with 90.
      for (const kind of ['art', 'culture', 'practical'] as const)
        if (scores.reduce((sum, score) => sum + score[kind], 0) < clubScore(level)) refuse(TOO_FEW_SCORES);
      player.spend(clubCost(level));
      // Adds just the difference, so reaching level 3 brings one more free draw the same day
      // without giving back those already used.
      const more = freeDraws(level) - freeDraws(level - 1);
      change(player, { clubMap: { [CLUB]: { level } }, freeCount: stateOf(player).freeCount + more });
    }),

    'game.collectHandler.lottery': takes({ bFix: oneOf(0, 1), num: oneOf(1, 5) }, (player, { bFix, num }) => {
      const { freeCount, buildTimes } = stateOf(player);
      // Applies to a single draw from the fixed pool; five at once cost five tickets even when a
      // free draw is left.
      const isFree = bFix === 1 && num === 1 && freeCount > 0;
      if (!isFree) player.spend([{ id: bFix ? TICKET : THEME_TICKET, num }]);
      // Each draw also brings a mark.
      const drawn = Array.from({ length: num }, () => ({ id: draw(POOL), num: 1 }));
      // Pieces are gained as whole items here, and store turns them into parts or marks.
      const rewardArr = player.gain([...drawn, { id: MARK, num }]);
      change(player, { buildTimes: buildTimes + num, freeCount: freeCount - (isFree ? 1 : 0) });
      // Free draws count for the themes as well, like those paid with tickets.
      countDraws(player, num);
      return { rewardArr };
    }),

    'game.collectHandler.receiveNumReward'(player) {
      const { buildTimes, buildRewardArr } = stateOf(player);
      // Collects all steps reached and not yet taken: 12 draws with nothing taken give the rewards
      // for 5 and 10 together.
      const due = COUNT_REWARDS.filter(([num]) => num <= buildTimes && !buildRewardArr.includes(num));
      if (due.length === 0) refuse(NOT_NOW);
      // The earlier steps are written again with the new ones, as the array is handed over whole.
      change(player, { buildRewardArr: [...buildRewardArr, ...due.map(([num]) => num)] });
      return { rewardArr: player.gain(due.map(([, item]) => item)) };
    },

    'game.collectHandler.buyPack': takes({ packId: int, num: count }, (player, { packId, num }) => {
      // An id outside the list finds no row and is refused here, before boughtOf reads the same
      // row unchecked.
      const [kind, type, price, limit] = PACKS[packId - 1] ?? refuse(NOT_NOW);
      // The amount asked for counts towards the limit: with 3 of 5 bought, 2 more are fine and 3
      // are refused. Type 3 is turned away because it is paid as a product.
      if (type === 3 || boughtOf(player, packId) + num > limit) refuse(NOT_NOW);
      // The presents have price 0 and skip the spending, but they are counted against their limit
      // all the same.
      if (price) player.spend([{ id: DIAMOND, num: price * num }]);
      countPack(player, packId, num);
      return { rewards: player.gain(packRewards(kind, type).map((item) => ({ ...item, num: item.num * num }))) };
    }),

    'game.expeditionThemeHandler.taskReceive': takes({ id: int }, receiveTheme),
  },

  tables: {
    item: [
      ...stuff.tables.item.map((row) => ({
        ...row,
        obtain: [row.id === TICKET || row.id === THEME_TICKET ? TO_PACKS : TO_DRAWS],
      })),
      ...PIECES.map(
        ([id, color]): Row => ({
          id,
          name: `collect_${id}`,
          text: 'collect_text',
          img: PIECE_PICTURES[id],
          itemType: 12,
          color,
          useType: 0,
          bagType: 0,
          maxLimit: 0,
          sales: [],
          obtain: [TO_DRAWS],
        }),
      ),
    ],
    jump: [
      wayTo(TO_DRAWS, 'collect/collectBuild/collectBuild', 'recruit', 'collect_draws', 1114),
      wayTo(TO_PACKS, 'collect/collectBuild/collectBuildGift', 'shop', 'collect_packs', 1114),
    ],
    system_open: [1113, 1114, 1115].map((id) => ({
      id,
      condition: `level=${OPENS_AT}`,
      icon: '',
      text: 'unlock_tip_level',
    })),
    collect: PIECES.map(([id, quality, type, group]) => ({ id, type, group, resolve: [{ ...resolved(quality) }] })),
    collect_star: PIECES.flatMap(([id, quality, room]) =>
      Array.from(
        { length: TOP_STAR },
        (_, i): Row => ({
          id,
          star: i + 1,
          need: starCost(id, i + 1),
          star_pram: gainOf(room, quality, i + 1),
          skill: '',
          desc: `collect_gain${room}`,
          ...scoresOf(room, quality, i + 1),
        }),
      ),
    ),
    collect_cp: GROUPS.flatMap(([group, target_type, img]) =>
      Array.from({ length: TOP_STAR }, (_, star) => ({
        group,
        star,
        name: `collect_group${group}`,
        img,
        skill_name: `collect_skill${group}`,
        target_type,
        pram: GROUP_GAINS[group](star + 1),
        desc: `collect_bonus${group}`,
      })),
    ),
    collect_club: Array.from(
      { length: CLUB_TOP + 1 },
      (_, lev): Row => ({
        type: CLUB,
        lev,
        need: lev ? clubCost(lev) : [],
        need_art: clubScore(lev),
        need_culture: clubScore(lev),
        need_practical: clubScore(lev),
        pram: lev ? ofClub(lev) : '',
        pram_desc: ['collect_clubHull', 'collect_clubAttack'],
        special_pram: freeDraws(lev) > 1 ? [1, freeDraws(lev) - 1] : '',
        special_pram_desc: 'collect_clubFree',
      }),
    ),
    collect_fixed_raffle: [
      {
        id: 1,
        name: 'collect_fixed',
        show: [8803, 8806, 8809, 8812],
        group: POOL,
        one_need: [{ id: TICKET, num: 1 }],
        five_need: [{ id: TICKET, num: 5 }],
      },
    ],
    collect_theme_raffle: THEMES.map(({ id }) => ({
      id,
      name: `theme_${id}`,
      theme: id,
      pack_group: 1,
      show: [8809, 8812],
      group: POOL,
      one_need: [{ id: THEME_TICKET, num: 1 }],
      five_need: [{ id: THEME_TICKET, num: 5 }],
    })),
    collect_jackpot: PIECES.map(([id, group], i) => ({ group, open_day: 1, reward: [{ id, num: 1 }], sort: i })),
    collect_raffle_num: COUNT_REWARDS.map(([num, item]) => ({ num, reward: [item] })),
    collect_pack: packs,
    expedition_theme_group: THEMES,
  },

  codes: {
    [NOT_NOW]: ['当前无法进行该操作', 'This is not possible now'],
    [TOO_FEW_SCORES]: ['收藏评分不足', 'The collection’s scores are too low'],
  },

  texts: {
    ...stuff.texts,
    ...Object.fromEntries(PIECES.map(([id, , , , cn, en]) => [`collect_${id}`, [cn, en]])),
    ...Object.fromEntries(GROUPS.map(([id, , , cn, en]) => [`collect_group${id}`, [cn, en]])),
    ...Object.fromEntries(GROUPS.map(([id, , , , , cn, en]) => [`collect_skill${id}`, [cn, en]])),
    ...Object.fromEntries(PACKS.map(([, , , , cn, en], i) => [`collect_pack${i + 1}`, [cn, en]])),
    collect_text: ['陈列后强化全体机体。', 'Strengthens all units once it is on display.'],
    collect_club: ['收藏俱乐部', 'Collectors’ club'],
    collect_clubHull: ['全体机体生命提升{0}', 'All units: {0} more hull'],
    collect_clubAttack: ['全体机体攻击提升{0}', 'All units: {0} more attack'],
    collect_clubFree: ['每日免费珍藏次数+{0}', 'Free draws a day: +{0}'],
    collect_fixed: ['常驻珍藏', 'Collection draws'],
    collect_gain1: ['{0}星：全体机体生命+{1}', 'Star {0}: +{1} hull for all units'],
    collect_gain2: ['{0}星：全体机体攻击+{1}', 'Star {0}: +{1} attack for all units'],
    collect_gain3: ['{0}星：全体机体防御+{1}', 'Star {0}: +{1} armour for all units'],
    collect_bonus1: ['全体机体攻击提升{0}', 'All units: {0} more attack'],
    collect_bonus2: ['艺术厅藏品的生命加成提升{0}', 'Pieces in the hall of art give {0} more hull'],
    collect_bonus3: ['全体机体防御提升{0}', 'All units: {0} more armour'],
    collect_bonus4: ['全体机体速度+{0}', 'All units: +{0} speed'],
    '5_collect_22': ['已集齐 +{0}', 'Complete +{0}'],
    '5_collect_23': ['未集齐', 'Incomplete'],
    '5_collect_25': ['下一级效果', 'With the next level'],
    '5_collect_28': ['收藏评分不足', 'The scores are too low'],
    '5_collect_29': ['当前效果（已满级）', 'Now (max)'],
    '5_collect_31': ['等级{0}', 'Level {0}'],
    '5_collect_33': ['陈列', 'Put it up'],
    '5_collect_34': ['升星', 'Next star'],
    '5_collect_35': ['集齐{0}后生效', 'Takes all of: {0}'],
    '5_collect_36': ['{0}已集齐', '{0} is complete'],
    '5_collect_37': ['{0}加成提升', '{0} gives more'],
    '5_collect_39': ['满星预览', 'At its best'],
    '5_collect_47': ['已满星', 'All stars reached'],
    '5_collect_49': [
      '陈列藏品可强化全体机体并提高评分，集齐一套可获得额外加成。评分足够时可提升俱乐部等级。',
      'Pieces on display strengthen all units and raise your scores; complete groups give more. With high scores the club can level up.',
    ],
    '3_buySysShop1': ['{0}{1}', '{0}{1}'],
    '5_collectBuild_9': ['尚未陈列，转化为{0}', 'Not on display yet, so you get {0}'],
    '5_collectBuild_10': ['已陈列，转化为{0}', 'On display already, so you get {0}'],
    '5_collectBuild_11': ['已满星，转化为{0}', 'All stars reached, so you get {0}'],
    '5_collectBuild_13': ['{0}天{1}小时后更新', 'New in {0}d {1}h'],
    '5_collectBuild_14': ['{0}小时{1}分后更新', 'New in {0}h {1}m'],
    '5_collectBuild_15': ['{0}分{1}秒后更新', 'New in {0}m {1}s'],
    '5_collectBuild_16': [
      '抽取藏品的碎片，用于陈列与升星。每日有免费次数，累计次数可领取奖励。主题珍藏随远征主题更换。',
      'Draws bring parts of pieces, to put them up and give them stars. Some are free each day, and numbers of them are rewarded. The second pool goes with the theme of the expedition.',
    ],
    '5_collectBuildGift_1': ['常驻礼包', 'Always on sale'],
    '5_collectBuildGift_2': ['主题礼包', 'The theme'],
    theme_1: ['启程', 'Departure'],
    theme_2: ['深空回响', 'Echoes of deep space'],
    theme_3: ['归航', 'The way home'],
    theme_ownTask: ['进行{0}次珍藏', 'Make {0} collection draws'],
    theme_allTask: ['全服累计进行{0}次珍藏', 'All players together: {0} draws'],
  },
});
