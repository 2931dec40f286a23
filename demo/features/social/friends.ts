import { difference, groupBy, mapValues, partition, pick, sample, uniq } from 'es-toolkit';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import type { FriendGiftRecord, FriendRecord } from '@/social/friends/friendData';
import type { FriendHelpData, RentUnitRecord } from '@/units/data/friendHelpHeroData';
import { int, listOf, oneOf, optional, takes, text } from '../../args';
import { fightBattle } from '../../battle/battles';
import { lentFighter, otherTeam, unitKey, worthOf } from '../../battle/teams';
import { Deed, tell } from '../../deeds';
import { HOUR, MINUTE } from '../../durations';
import { feature, refuse } from '../../feature';
import { later } from '../../later';
import { DELETED, EMPTIED } from '../../merge';
import { OTHERS } from '../../others';
import { meets, personBy } from '../../people';
import { forever, keptFor } from '../../periods';
import { GOLD, type ItemAmount, type Player } from '../../player';
import { givenAt, Way } from '../../sources';
import { claimFor } from '../../unclaimed';
import { isBeginner } from '../app/account';
import { whenGone } from '../units/units';
import { unheard } from './chat';

/*
 * The player's friends, and the units that they lend each other.
 */

declare module '../../player' {
  interface UserData {
    friendHelpData: FriendHelpData;
  }
}

const NOT_NOW = 25_021;
export const NOBODY = 25_022;
const NO_ROOM = 25_023;
const MOST_OFFERS = 3;
const MOST_FRIENDS = 40;
const FIRST = OTHERS[0].userId;

/** Each player sees them come and go on his own. */
const some = (...places: readonly number[]) => places.map((i) => ({ ...OTHERS[i] }));

/** What the server keeps of a player's friends. */
interface Friends {
  friendList: FriendRecord[];
  requestFriendList: FriendRecord[];
  recommendList: FriendRecord[];
  blockList: FriendRecord[];
  friendGive: FriendGiftRecord[];
  presentedList: number[];
  giveNum: number;
  receiveNum: number;
}

let gifts = 0;
/** Whose gifts are there when the day begins. */
const EARLY = [0, 2, 4].map((i) => FIRST + i);
const giftsOfToday = (): FriendGiftRecord[] => EARLY.map((fromUserId) => ({ id: ++gifts, fromUserId, rewards: GIFT }));

const known = new WeakMap<Player, Friends>();
function friendsOf(player: Player): Friends {
  const isNew = isBeginner(player);
  const friends: Friends = known.get(player) ?? {
    friendList: isNew ? [] : some(0, 1, 2, 3, 4, 5),
    requestFriendList: some(6, 7),
    recommendList: [],
    blockList: isNew ? [] : some(15),
    friendGive: isNew ? [] : giftsOfToday(),
    presentedList: isNew ? [] : [FIRST + 1],
    giveNum: isNew ? 0 : 1,
    receiveNum: 0,
  };
  known.set(player, friends);
  return friends;
}

meets((player, userId) => {
  const { friendList = [], requestFriendList = [] } = known.get(player) ?? {};
  const here = [...friendList, ...requestFriendList].find((one) => one.userId === userId);
  return here && pick(here, ['online', 'logoutTime']);
});

/** Those whom he has refused or no longer wants as friends; they don't ask again. */
const turnedAway = keptFor(forever, () => new Set<number>());

/** Whom the player was told of stays among his lists. */
function suggest(player: Player, people: FriendRecord[]): FriendRecord[] {
  friendsOf(player).recommendList = people;
  return people;
}

const GIFT: readonly ItemAmount[] = [{ id: 1101, num: 1 }];
givenAt(Way.friends, GIFT);

const peopleBy = (player: Player, userIds: readonly number[]): FriendRecord[] =>
  userIds.flatMap((userId) => personBy(player, userId) ?? []);

const without = (list: FriendRecord[], gone: readonly number[]) => list.filter(({ userId }) => !gone.includes(userId));

/** Friends' units: some of the strongest kinds, each from another owner. */
const offers = [20401, 22401, 21403, 23403, 20405, 21401, 20401, 22406, 20405].map((heroId, i): RentUnitRecord => {
  const heroIdAlias = `f_${i + 1}`;
  return {
    userId: FIRST + (i % 6),
    heroIdAlias,
    heroId,
    level: 60 - i,
    syncLevel: 0,
    star: 7 - (i % 3),
    combat: 58_000 - 3_100 * i,
    count: i % 4,
    id: i,
  };
});
const byOwner = (units: readonly RentUnitRecord[]): FriendHelpData['rentHeroMap'] => {
  const owners = groupBy(units, ({ userId }) => userId);
  return Object.fromEntries(
    Object.entries(owners).map(([owner, own]) => [
      owner,
      Object.fromEntries(own.map((unit) => [unit.heroIdAlias, unit])),
    ]),
  );
};

/** Only friends give and lend. */
const isFriend = (player: Player, userId: number): boolean =>
  friendsOf(player).friendList.some((friend) => friend.userId === userId);

/** What friends have to lend. */
const lentTo = (player: Player): RentUnitRecord[] => offers.filter(({ userId }) => isFriend(player, userId));

/** They lend their units from then on. */
function welcome(player: Player, people: readonly FriendRecord[]): void {
  friendsOf(player).friendList.push(...people);
  const ids = people.map(({ userId }) => userId);
  const units = lentTo(player).filter(({ userId }) => ids.includes(userId));
  if (units.length > 0) player.changeUser({ friendHelpData: { enableRentHeroMap: byOwner(units) } });
}

function needRoomFor(player: Player, people: number): void {
  if (friendsMade(player) + people > MOST_FRIENDS) refuse(NO_ROOM);
}

function befriend(player: Player, person: FriendRecord): void {
  const friends = friendsOf(player);
  if (isFriend(player, person.userId) || friends.friendList.length >= MOST_FRIENDS) return;
  welcome(player, [person]);
  friends.requestFriendList = without(friends.requestFriendList, [person.userId]);
  player.push('req_ok_friend', person);
}

/** Gifts of theirs that wait come by mail: there is nobody left in the list to claim them from. */
function endFriendship(player: Player, userIds: readonly number[]): void {
  for (const userId of userIds) turnedAway(player).add(userId);
  const friends = friendsOf(player);
  const [left, friendGive] = partition(friends.friendGive, ({ fromUserId }) => userIds.includes(fromUserId));
  for (const { rewards } of left) claimFor(player, () => player.gain(rewards));
  Object.assign(friends, { friendList: without(friends.friendList, userIds), friendGive });
  const takenHome = Object.fromEntries(userIds.map((userId) => [userId, DELETED as never]));
  player.changeUser({ friendHelpData: { enableRentHeroMap: takenHome, rentHeroMap: takenHome } });
}

/** Friends come and go. */
function moveOn(player: Player): void {
  const friend = sample(friendsOf(player).friendList);
  if (!friend) return;
  friend.online = !friend.online;
  friend.logoutTime = Date.now();
  player.push(friend.online ? 'friend_online_state' : 'friend_leave_state', { data: { userId: friend.userId } });
}

const MOST_REQUESTS = 5;

/** Friends, those who ask to be, and the blocked. */
function listedBy(player: Player): number[] {
  const { friendList, requestFriendList, blockList } = friendsOf(player);
  return [...friendList, ...requestFriendList, ...blockList].map(({ userId }) => userId);
}

/** Somebody who has just come wants to be the player's friend, and thinks better of it when nobody answers. */
function askPlayer(player: Player): void {
  const { requestFriendList } = friendsOf(player);
  const one = sample(without(OTHERS, [...listedBy(player), ...turnedAway(player)]));
  if (!one || requestFriendList.length >= MOST_REQUESTS) return;
  const person = { ...one, online: true, logoutTime: Date.now() };
  requestFriendList.push(person);
  player.push('add_req_friend', person);
  later(30 * 60, () => takeBackRequest(player, person.userId));
}

function takeBackRequest(player: Player, userId: number): void {
  const friends = friendsOf(player);
  if (!friends.requestFriendList.some((one) => one.userId === userId)) return;
  friends.requestFriendList = without(friends.requestFriendList, [userId]);
  player.push('del_req_friend', { userId });
}

/** Whoever is blocked wants nothing of the player any more. */
function turnAway(player: Player, userId: number): void {
  if (!friendsOf(player).blockList.some((one) => one.userId === userId)) return;
  takeBackRequest(player, userId);
  if (!isFriend(player, userId)) return;
  endFriendship(player, [userId]);
  player.push('del_friend', { userId });
}

/** Whoever is online and hasn't sent anything today returns a gift. */
function returnGift(player: Player, userId: number): void {
  const { friendList, friendGive } = friendsOf(player);
  if (EARLY.includes(userId) || !friendList.some((friend) => friend.userId === userId && friend.online)) return;
  const gift = { id: ++gifts, fromUserId: userId, rewards: GIFT };
  friendGive.push(gift);
  player.push('send_friend_give', gift);
}

/** Counts units that the player rents from friends, or lends them. */
function count(player: Player, which: 'rentCount' | 'borrowCount', units = 1): void {
  const before = player.data.userData.friendHelpData[which] ?? 0;
  player.changeUser({ friendHelpData: { [which]: before + units } });
}

/** Offers units to friends as they are now. */
function offer(player: Player, keys: readonly string[]): void {
  const { heroMap } = player.data.bagData;
  const offered = keys.map((key) => {
    const { id: heroId, level, syncLevel, star } = heroMap[key] ?? refuse(NOT_NOW);
    return [key, { heroId, level, syncLevel, star }];
  });
  if (offered.length > 0) player.changeUser({ friendHelpData: { heroMap: Object.fromEntries(offered) } });
}

/** Ends the offer of some units to friends. */
function takeBack(player: Player, isOver: (idAlias: string) => boolean): void {
  const over = Object.keys(player.data.userData.friendHelpData.heroMap ?? {}).filter(isOver);
  if (over.length === 0) return;
  player.changeUser({ friendHelpData: { heroMap: Object.fromEntries(over.map((key) => [key, DELETED as never])) } });
}
whenGone.push((player) => takeBack(player, (idAlias) => !(idAlias in player.data.bagData.heroMap)));

unheard.push((player) => friendsOf(player).blockList.map(({ userId }) => userId));

export const friendsMade = (player: Player): number => friendsOf(player).friendList.length;

export default feature({
  begin: (player) => ({ userData: { friendHelpData: { enableRentHeroMap: byOwner(lentTo(player)) } } }),
  sample: () => ({
    userData: {
      friendHelpData: {
        rentHeroMap: byOwner(offers.slice(1, 2)),
        heroMap: {},
        bAutoRent: 0,
        pveRentCount: { '11_1': 1, 13: 2 },
      },
    },
  }),

  entered(player) {
    player.whileOnline(2 * MINUTE, () => moveOn(player));
    player.whileOnline(HOUR, () => askPlayer(player));
  },

  /** Units go home, to friends and from them; the player's are lent anew only by themselves. */
  newDay: (player) => {
    const { pveRentCount = {}, bAutoRent, heroMap = {} } = player.data.userData.friendHelpData;
    if (bAutoRent) count(player, 'borrowCount', Object.keys(heroMap).length);
    else takeBack(player, () => true);
    player.changeUser({
      friendHelpData: {
        pveRentCount: mapValues(pveRentCount, () => 0),
        rentHeroMap: EMPTIED,
        enableRentHeroMap: byOwner(lentTo(player).map((unit) => ({ ...unit, count: 0 }))),
      },
    });
    const friends = friendsOf(player);
    // They have been there since, some with gifts.
    for (const person of [...friends.friendList, ...friends.requestFriendList, ...friends.blockList]) {
      person.logoutTime = Math.max(person.logoutTime ?? 0, Date.now() - (1 + (person.userId % 20)) * HOUR);
    }
    // What was sent before waits on.
    const more = giftsOfToday().filter(({ fromUserId }) => isFriend(player, fromUserId));
    const friendGive = [...friends.friendGive, ...more];
    Object.assign(friends, { presentedList: [], giveNum: 0, receiveNum: 0, friendGive });
  },

  routes: {
    'game.friendHandler.getFriendList': (player) => friendsOf(player),
    'game.friendHandler.recommend': (player) => {
      const others = without(OTHERS, listedBy(player));
      return suggest(player, others.sort(() => Math.random() - 0.5).slice(0, 5));
    },
    'game.friendHandler.search': takes({ userId: int }, (player, { userId }) =>
      suggest(player, peopleBy(player, [userId])),
    ),
    /** Everybody likes to be asked. */
    'game.friendHandler.addFriend': takes({ userIds: listOf(int) }, (player, { userIds }) => {
      needRoomFor(player, userIds.length);
      for (const person of peopleBy(player, userIds)) later(3, () => befriend(player, person));
      return { blockList: [] };
    }),
    'game.friendHandler.accept': takes({ userIds: listOf(int) }, (player, { userIds }) => {
      const friends = friendsOf(player);
      const [accepted, others] = partition(friends.requestFriendList, ({ userId }) => userIds.includes(userId));
      needRoomFor(player, accepted.length);
      welcome(player, accepted);
      friends.requestFriendList = others;
    }),
    'game.friendHandler.refuse': takes({ userIds: listOf(int) }, (player, { userIds }) => {
      for (const userId of userIds) turnedAway(player).add(userId);
      friendsOf(player).requestFriendList = without(friendsOf(player).requestFriendList, userIds);
    }),
    'game.friendHandler.challenge': takes({ friendId: int }, (player, { friendId }) => {
      const enemies = otherTeam(personBy(player, friendId) ?? refuse(NOBODY));
      fightBattle(player, `${BATTLE_SCENE.FRIEND_BATTLE}_${friendId}`, enemies);
    }),
    'game.friendHandler.delFriend': takes({ userIds: listOf(int) }, (player, { userIds }) =>
      endFriendship(player, userIds),
    ),
    'game.friendHandler.give': takes({ userIds: listOf(int) }, (player, { userIds }) => {
      const friends = friendsOf(player);
      if (userIds.some((userId) => friends.presentedList.includes(userId))) refuse(NOT_NOW);
      friends.presentedList.push(...userIds);
      friends.giveNum += userIds.length;
      for (const userId of userIds) later(5, () => returnGift(player, userId));
      tell(player, Deed.sendGift, userIds.length);
      return { rewards: player.gain([{ id: GOLD, num: 500 * userIds.length }]) };
    }),
    'game.friendHandler.receiveGive': takes({ ids: listOf(int) }, (player, { ids }) => {
      const friends = friendsOf(player);
      const gifts = friends.friendGive.filter(({ id }) => ids.includes(id));
      if (gifts.length < ids.length) refuse(NOT_NOW);
      friends.friendGive = friends.friendGive.filter(({ id }) => !ids.includes(id));
      friends.receiveNum += ids.length;
      return { rewards: player.gain([{ id: 1101, num: ids.length }]) };
    }),
    'game.friendHandler.addBlack': takes({ userIds: listOf(int) }, (player, { userIds }) => {
      const friends = friendsOf(player);
      friends.blockList = [...without(friends.blockList, userIds), ...peopleBy(player, userIds)];
      for (const userId of userIds) later(3, () => turnAway(player, userId));
      // Those who couldn't be blocked.
      return userIds.filter((userId) => !personBy(player, userId));
    }),
    'game.friendHandler.delBlack': takes({ userIds: listOf(int) }, (player, { userIds }) => {
      friendsOf(player).blockList = without(friendsOf(player).blockList, userIds);
    }),

    'game.friendHelpHandler.enter': (player) =>
      offer(player, Object.keys(player.data.userData.friendHelpData.heroMap ?? {})),
    'game.friendHelpHandler.autoRent': takes({ bAutoRent: optional(oneOf(0, 1)) }, (player, { bAutoRent }) =>
      player.changeUser({ friendHelpData: { bAutoRent } }),
    ),
    'game.friendHelpHandler.selectHeroList': takes({ idAliasArr: listOf(text) }, (player, { idAliasArr }) => {
      const lent = Object.keys(player.data.userData.friendHelpData.heroMap ?? {});
      if (new Set([...lent, ...idAliasArr]).size > MOST_OFFERS) refuse(NOT_NOW);
      offer(player, idAliasArr);
      count(player, 'borrowCount', difference(uniq(idAliasArr), lent).length);
    }),
    'game.friendHelpHandler.selectRentHero': takes(
      { fromUserId: int, idAlias: text },
      (player, { fromUserId, idAlias }) => {
        const { enableRentHeroMap } = player.data.userData.friendHelpData;
        const unit = enableRentHeroMap?.[fromUserId]?.[idAlias] ?? refuse(NOT_NOW);
        const rented = { [fromUserId]: { [idAlias]: { ...unit, count: (unit.count ?? 0) + 1 } } };
        player.changeUser({ friendHelpData: { enableRentHeroMap: rented, rentHeroMap: rented } });
        count(player, 'rentCount');
      },
    ),
    /** Of others: players know their own. */
    'game.currencyHandler.getBagDataHeroDetail': takes(
      { userId: int, idAliasArr: listOf(text) },
      (player, { userId, idAliasArr }) => {
        const isAsked = (key: string) => idAliasArr.includes(key);
        const other = personBy(player, userId);
        const teams = other ? [0, 1, 2].map((queue) => otherTeam(other, queue)) : [];
        const placed = teams.flatMap(({ heroes }, queue) => heroes.filter((_, i) => isAsked(unitKey(queue, i))));
        const offered = offers
          .filter((unit) => unit.userId === userId && isAsked(unit.heroIdAlias))
          .flatMap(({ heroId, level, star, combat }) => lentFighter(heroId, { id: 0, pos: 0, level, star, combat }));
        return [...offered, ...placed].map((unit) => {
          return { heroId: unit.data.heroId, attr: worthOf(unit), equipArr: [], chipArr: [] };
        });
      },
    ),
  },

  tables: {
    friendConfig: Object.entries({
      send_gift_limit: 20,
      receive_gift_limit: 20,
      refresh_recommend: 10,
      friend_max_limit: MOST_FRIENDS,
      blacklist_limit: 30,
    }).map(([id, value]) => ({ id, value: [value] })),
    friendHelp: Object.entries({ strength: 120, rent_hero_limit: 5, rented_hero_limit: 5 }).map(([id, value]) => {
      return { id, value: [value] };
    }),
  },

  codes: {
    [NOT_NOW]: ['今日已无法进行', 'Not possible any more today'],
    [NOBODY]: ['没有找到该玩家', 'There is no such player'],
    [NO_ROOM]: ['好友列表位置不足', 'Not enough room in your list of friends'],
  },

  texts: {
    '1_friend_2': ['好友', 'Friends'],
    '1_friend_7': ['申请', 'Requests'],
    '1_friend_6': ['添加', 'Add'],
    '1_friend_5': ['黑名单', 'Blocked'],
    '1_friend_100010': ['好友 {0}/{1}', 'Friends {0}/{1}'],
    '1_friend_100016': ['换一批', 'Others'],
    '1_friend_100017': ['今日赠送次数已用完', 'No more gifts to send today'],
    '1_friend_100018': ['请输入玩家ID', 'Enter a player ID'],
    '1_friend_100019': ['已发送申请', 'Request sent'],
    '1_friend_100022': ['没有找到该玩家', 'Nobody has this ID'],
    '1_friend_100024': ['不能添加自己', 'This is your own ID'],
    '1_friend_100025': ['无法添加该玩家', 'This player cannot be added'],
    '1_friend_100026': ['该玩家在黑名单中', 'You have blocked this player'],
    '1_friend_100032': ['今日领取次数已用完', 'No more gifts to claim today'],
    '1_friend_100033': ['确定删除好友 {0}？', 'End your friendship with {0}?'],
    '6_friend_10003': ['{0}秒后刷新', 'Others in {0}s'],
    friend_request_notice: ['收到新的好友申请', 'Somebody wants to be your friend'],
    friend_request_success: ['#0 已成为你的好友', '#0 is your friend now'],
    '9_friendhelp_2': ['自动出借', 'Lend automatically'],
    '9_friendhelp_3': ['可借用的好友机体', 'Friends’ units on offer'],
    '9_friendhelp_4': ['借用', 'Borrow'],
    '9_friendhelp_17': ['请选择机体', 'Choose a unit'],
    '9_friendhelp_21': ['借用次数已达上限', 'The limit for borrowing is reached'],
    '9_friendhelp_24': ['最多出借三台机体', 'Three units at most'],
    friendHelpTips: [
      '可同时借用5台好友机体，战力不超过自己最强机体的120%，可在幻影大厅、遗忘之地、空间跃迁和雷霆空间上阵，每日重置时归还。\n可出借3台自己的机体，出借期间仍可使用，但不能作为材料。勾选“自动出借”后，每天继续出借。',
      'Borrow up to 5 units from friends, each with up to 120% of the power of your best one. They can fight in the Phantom hall, the Forgotten land, Space warp and Thunder space, and go home when the day ends.\nYou can lend 3 units of your own. They still fight for you, but can’t be used up as material. With “Lend automatically” they are on offer every day.',
    ],
    // The halls of the phantom hall.
    ...Object.fromEntries(
      [1, 2, 3, 4, 5].map((type) => {
        const hall = `<LAN>drill_hall${type}</LAN>`;
        return [`7_friendHelp_${type}`, [hall, hall]];
      }),
    ),
    '7_friendHelp_6': ['遗忘之地', 'Forgotten land'],
    '7_friendHelp_7': ['空间跃迁', 'Space warp'],
    '7_friendHelp_8': ['雷霆空间', 'Thunder space'],
  },
});
