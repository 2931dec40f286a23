/*
 * Runs one card game behind two activities that store their state differently. Both handlers let
 * the player choose a big reward for the current floor, pass the floor's turned cards to turn, and
 * open the way onward once the drawn id equals the choice. The result of a card isn't fixed
 * beforehand: turn rebuilds the pool of remaining ids from what was already turned and samples it
 * at that moment. After the last floor, that same floor is played again with its cards cleared.
 */
import { sample } from 'es-toolkit';
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { int, oneOf, optional, takes } from '../../../args';
import { feature, refuse } from '../../../feature';
import { EMPTIED } from '../../../merge';
import { DIAMOND, GOLD, type Player } from '../../../player';
import { activity } from '../activities';
import type { Reward } from '../activityTasks';
import { CARD_TICKET } from './items';

/*
 * Floors of cards, with a big reward among them that the player has chosen. Two activities share the game: the older
 * one brings its floors along, the newer one has them in tables.
 */

const NOT_NOW = 22_120;
/** For the further turns of a day. */
const DIAMONDS = [20, 30, 40, 50, 60];

/**
 * The second number of a group is how many cards carry its reward. Together with the one big
 * reward, the floors hold 19, 27 and 35 cards.
 */
const floors: readonly { layout: 1 | 2 | 3; groups: readonly (readonly [Reward, cards: number])[] }[] = [
  {
    layout: 1,
    groups: [
      [{ id: 1102, num: 1 }, 1],
      [{ id: 1022, num: 2 }, 3],
      [{ id: 1002, num: 10 }, 6],
      [{ id: GOLD, num: 20_000 }, 8],
    ],
  },
  {
    layout: 2,
    groups: [
      [{ id: 1102, num: 2 }, 2],
      [{ id: 1014, num: 1 }, 4],
      [{ id: 1003, num: 5 }, 8],
      [{ id: GOLD, num: 40_000 }, 12],
    ],
  },
  {
    layout: 3,
    groups: [
      [{ id: 1103, num: 1 }, 3],
      [{ id: 1023, num: 1 }, 5],
      [{ id: 1003, num: 10 }, 10],
      [{ id: GOLD, num: 60_000 }, 16],
    ],
  },
];
/**
 * times limits how often a reward may be won on one floor. Just the older activity checks it; the
 * newer one ignores it.
 */
const grands: readonly (readonly [Reward, times: number])[] = [
  [{ id: 23401, num: 1 }, 1],
  [{ id: 21401, num: 1 }, 1],
  [{ id: 1103, num: 5 }, 3],
  [{ id: DIAMOND, num: 500 }, 3],
];

/**
 * Ids combine floor and position: floor 2 has 21 to 24. They are stored with the turned cards, so
 * the order of the groups matters.
 */
const groupsOf = (floor: number) =>
  floors[floor - 1].groups.map(([reward, below], i) => ({ id: floor * 10 + i + 1, reward, below }));
/**
 * The 900 keeps these apart from the group ids: floor 2 has 921 to 924. turn depends on that to
 * tell a big reward from a group.
 */
const grandsOf = (floor: number) => grands.map(([item, times], i) => ({ id: 900 + floor * 10 + i + 1, item, times }));
const everyFloor = floors.map((_, i) => i + 1);

/**
 * What turn needs, put into one shape by both handlers from their differently named state.
 */
interface Table {
  floor: number;
  /**
   * 0 while nothing is chosen, which makes turn refuse.
   */
  big: number;
  /**
   * Position of a card to the id found there; a missing position is still closed.
   */
  turned: Record<string, number>;
  diamondCount: number;
}

/**
 * Returns the new count of turns paid with diamonds. A ticket goes first and leaves the count
 * alone. Otherwise the count picks the price: used = 2 costs 40, and used = 5 runs past the list
 * and is refused.
 */
function pay(player: Player, used: number): number {
  const hasTicket = player.count(CARD_TICKET) > 0;
  player.spend([hasTicket ? { id: CARD_TICKET, num: 1 } : { id: DIAMOND, num: DIAMONDS[used] ?? refuse(NOT_NOW) }]);
  return hasTicket ? used : used + 1;
}

/** Turns the card at a position, from 1 on: the ones that are left are equally likely there. */
function turn(player: Player, { floor, big, turned, diamondCount }: Table, position: number) {
  const held = Object.values(turned);
  const groups = groupsOf(floor);
  const cards = 1 + groups.reduce((sum, { below }) => sum + below, 0);
  // Checked before payment. An open position within the range also means that at least one card
  // remains, so the sample below has something to take.
  if (!big || turned[position] !== undefined || position < 1 || position > cards) refuse(NOT_NOW);
  // Repeats each id for its cards still closed: 8 cards of group 14 with 2 already turned leave 6
  // copies. Larger groups are therefore likelier.
  const left = groups.flatMap(({ id, below }) =>
    Array<number>(below - held.filter((one) => one === id).length).fill(id),
  );
  // The big reward is in the pool once, until it is found. Cards turned before it raise its
  // chance: on floor 1 it is 1 in 19 at first, and 1 in 10 after nine others.
  if (!held.includes(big)) left.push(big);
  const used = pay(player, diamondCount);
  const id = sample(left);
  // An id outside the groups can just be the chosen big reward, since nothing else was put into
  // the pool.
  const item = groups.find((group) => group.id === id)?.reward ?? grandsOf(floor).find((one) => one.id === id)!.item;
  return { id, used, rewards: player.gain([item]) };
}

activity(
  {
    type: ActivityType.turnCardActivity,
    tag: ActivityTag.limitTimeActivity,
    name: 'turnCard_title',
    dataList: {
      levelConfig: everyFloor.map((id) => ({
        id,
        below: floors[id - 1].layout,
        groupId: groupsOf(id).map((group) => group.id),
        grandId: grandsOf(id).map((grand) => grand.id),
      })),
      rewardConfig: everyFloor.flatMap((floor) => [
        ...groupsOf(floor).map(({ id, reward, below }) => ({ id, below, reward: [reward] })),
        ...grandsOf(floor).map(({ id, item, times }) => ({ id, below: times, reward: [item] })),
      ]),
      costItemId: [CARD_TICKET, 1],
      costDiamond: DIAMONDS,
    },
    begin: { floor: 1 },
    state: { floor: 1, bigRewardId: 0, bigRewardMap: {}, cardReverseMap: {}, status: 0 },
    today: { diamondCount: 0 },
  },
  takes(
    { grid: optional(int), joinNext: optional(oneOf(true)), bigRewardId: optional(int) },
    (player, { grid = 0, joinNext, bigRewardId }, state) => {
      const {
        floor = 1,
        bigRewardId: big = 0,
        bigRewardMap = {},
        cardReverseMap = {},
        status,
        diamondCount = 0,
      } = state;
      // Wins are kept by floor and outlast a new deal, so the limit holds when the last floor is
      // repeated.
      const wonOf = (id: number): number => bigRewardMap[floor]?.[id] ?? 0;
      if (joinNext) {
        // status becomes 1 when the big reward turns up and is the pass to the next floor.
        if (!status) refuse(NOT_NOW);
        // The last floor is dealt anew.
        const next = Math.min(floor + 1, floors.length);
        // The choice has to be made again on the new floor. On the last floor next equals floor,
        // so EMPTIED is what closes its cards again.
        return { state: { floor: next, bigRewardId: 0, status: 0, cardReverseMap: { [next]: EMPTIED } } };
      }
      // The choice may be changed until the big reward is found, even after other cards were
      // turned. A limit already reached refuses it.
      if (bigRewardId) {
        const grand = grandsOf(floor).find(({ id }) => id === bigRewardId);
        if (status || !grand || wonOf(bigRewardId) >= grand.times) refuse(NOT_NOW);
        return { state: { bigRewardId } };
      }
      // The remaining case is turning a card. status isn't checked, so a player may go on turning
      // the floor's other cards after finding the big reward.
      const turned = cardReverseMap[floor] ?? {};
      const { id, used, rewards } = turn(player, { floor, big, turned, diamondCount }, grid);
      // Is false for an ordinary card, and spreading false adds nothing to the state.
      const found = id === big && { status: 1, bigRewardMap: { [floor]: { [id]: wonOf(id) + 1 } } };
      return { state: { diamondCount: used, cardReverseMap: { [floor]: { [grid]: id } }, ...found }, rewards };
    },
  ),
);

activity(
  {
    type: ActivityType.newTurnCardActivity,
    tag: ActivityTag.limitTimeActivity,
    name: 'newTurnCard_title',
    dataList: { sum: 1 },
    begin: { layer: 1 },
    state: { layer: 1, selectBigRewardMap: {}, gridRewardMap: {}, bEnableNextLayer: 0 },
    today: { diamondCount: 0 },
  },
  takes(
    { mode: oneOf(1, 2, 3), grid: optional(int), bigRewardId: optional(int) },
    (player, { mode, grid = 0, bigRewardId = 0 }, state) => {
      const { layer = 1, selectBigRewardMap = {}, gridRewardMap = {}, bEnableNextLayer, diamondCount = 0 } = state;
      if (mode === 3) {
        // bEnableNextLayer has the role that status has in the older activity.
        if (!bEnableNextLayer) refuse(NOT_NOW);
        const next = Math.min(layer + 1, floors.length);
        // Choices are stored by layer here, so the one of the next layer is set to 0; otherwise a
        // repeated last floor would start with its old choice.
        const anew = { selectBigRewardMap: { [next]: 0 }, gridRewardMap: { [next]: EMPTIED } };
        return { state: { layer: next, bEnableNextLayer: 0, ...anew } };
      }
      if (mode === 1) {
        // Refuses a change once the big reward is found, and an id belonging to another floor.
        if (bEnableNextLayer || !grandsOf(layer).some(({ id }) => id === bigRewardId)) refuse(NOT_NOW);
        return { state: { selectBigRewardMap: { [layer]: bigRewardId } } };
      }
      // A layer without a choice gives 0, and turn then refuses before anything is paid.
      const big = selectBigRewardMap[layer] ?? 0;
      const table = { floor: layer, big, turned: gridRewardMap[layer] ?? {}, diamondCount };
      const { id, used, rewards } = turn(player, table, grid);
      const found = id === big && { bEnableNextLayer: 1 };
      return {
        state: { diamondCount: used, gridRewardMap: { [layer]: { [grid]: id } }, ...found },
        rewardArr: rewards,
      };
    },
  ),
);

/**
 * These tables serve the newer activity; the older one gets the same floors through its dataList.
 * Both derive them from groupsOf and grandsOf, so the ids agree with those that turn draws.
 */
export default feature({
  tables: {
    event_new_turncard: [{ id: 1, cost_item_id: [{ id: CARD_TICKET, num: 1 }], cost_diamond: DIAMONDS }],
    event_new_turncard_floor: everyFloor.map((floor) => ({
      id: 1,
      floor,
      below: floors[floor - 1].layout,
      groups: groupsOf(floor),
      grands: grandsOf(floor).map(({ id, item }) => ({ id, item })),
    })),
  },

  codes: { [NOT_NOW]: ['现在无法翻牌', 'You cannot do this now'] },

  texts: {
    '4_activity10': ['选择大奖', 'Choose a big reward'],
    '4_activity12': ['今日剩余星钻次数 {0}', 'Diamond turns left today: {0}'],
    '4_activity13': [
      '每次消耗 <img src="{0}" width=36 height=36 align=center/> {1}',
      '<img src="{0}" width=36 height=36 align=center/> {1} for a card',
    ],
    '4_activity15': ['第{0}层', 'Floor {0}'],
    '4_activity22': ['点此重新选择', 'Tap to choose again'],
    '4_activity26': ['前往下层', 'Go on'],
    '4_activity27': ['已翻出大奖，请继续前进', 'You have found it: go on'],
    '4_activity28': [
      '继续前进后，本层剩余的牌将无法再翻开。是否继续？',
      'The cards that are left here stay closed then. Go on?',
    ],
    '7_activity55': ['牌面配置有误', 'The cards of this floor are not in order'],
  },
});
