import { mapValues, pick, pickBy, sample, sampleSize } from 'es-toolkit';
import type {
  GiftPlayer,
  GuildGiftClaim,
  GuildGiftData,
  GuildGiftInstance,
  GuildPlayerBrief,
} from '@/guild/core/GuildRecord';
import { int, takes, text } from '../../args';
import { HOUR } from '../../durations';
import { feature, refuse } from '../../feature';
import { later } from '../../later';
import { forMembers } from '../../members';
import { DELETED, EMPTIED } from '../../merge';
import { hasTurned, weekly } from '../../periods';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { refreshDay } from '../../refreshDay';
import { product, whenPaid } from '../economy/pay';
import { change, guildOf, oneInGuilds, othersIn } from './guild';

/*
 * Gifts among guild members: packs that one buys for all, and lucky ones that are found in other purchases.
 */

const ALL_GONE = 23_031;
const NONE_HELD = 23_032;
const ENOUGH = 23_033;

const LUCKY = 1;
const HEART = 2;

/** By the map of the gifts: how many a member can receive in a day, and what counts them. */
const SHARES = {
  heartGiftMap: { most: 20, count: 'dailyReceiveHeartGiftCount' },
  luckyGiftMap: { most: 10, count: 'dailyReceiveLuckyGiftCount' },
} as const;

const GIFTS = [
  // kind, what each member gets at most, members, price in cents, how many a player and the guild can buy, names
  [HEART, [DIAMOND, 600], 10, 600, 5, 20, '星辰之礼', 'Gift of stars'],
  [HEART, [DIAMOND, 3280], 15, 3000, 3, 10, '星河之礼', 'Gift of the galaxy'],
  [HEART, [DIAMOND, 6480], 20, 6800, 2, 5, '宇宙之礼', 'Gift of the universe'],
  [HEART, [GOLD, 900_000], 15, 1200, 5, 20, '补给之礼', 'Gift of supplies'],
  [LUCKY, [DIAMOND, 300], 5, 0, 0, 0, '幸运红包', 'Lucky envelope'],
  [LUCKY, [GOLD, 300_000], 8, 0, 0, 0, '幸运补给', 'Lucky supplies'],
] as const;

const senderReward = (price: number): ItemAmount[] => [
  { id: DIAMOND, num: price / 10 },
  { id: 6, num: price / 2 },
];

const briefOf = ({ userId, nickname = '', flag, headFrame }: GuildPlayerBrief): GiftPlayer => ({
  userId,
  nickname,
  flag,
  headFrame,
});
const playerOf = (i: number): GiftPlayer => {
  const { userId, nickname, flag, headFrame } = oneInGuilds(i);
  return { userId, nickname, flag, headFrame };
};

const selfOf = ({ userId, data }: Player): GiftPlayer => {
  const { nickname, flag, headFrame } = data.userData as unknown as GiftPlayer;
  return { userId, nickname, flag, headFrame };
};

type Sender = Pick<GuildGiftInstance, 'senderInfo' | 'position'>;

const senderOf = (player: Player): Sender => ({
  senderInfo: selfOf(player),
  position: guildOf(player).userMap[player.userId].position,
});

const gift = (giftId: number, sender: Sender, content = '', ageHours = 0): GuildGiftInstance => {
  const createTime = Date.now() - ageHours * HOUR;
  return { giftId, content, createTime, expireTime: createTime + 24 * HOUR, ...sender };
};

const claim = (giftId: number, receiverInfo: GiftPlayer, sender: Sender, share: number): GuildGiftClaim => {
  const [, [id, most], members] = GIFTS[giftId - 1];
  const num = Math.round((most / members) * share);
  return { giftId, rewardArr: [{ id, num }], receiverInfo, ...sender };
};

/** What the sample player finds. */
export function firstGifts({ userId }: Player): GuildGiftData {
  const a: Sender = { senderInfo: playerOf(0), position: 1 };
  const b: Sender = { senderInfo: playerOf(2), position: 3 };
  const c: Sender = { senderInfo: playerOf(4), position: 4 };
  const claims = (giftId: number, sender: Sender, shares: readonly number[]) =>
    Object.fromEntries(shares.map((share, i) => [7005 + i, claim(giftId, playerOf(5 + i), sender, share)]));
  return {
    heartGiftMap: { h1: gift(3, a, '祝大家旗开得胜！', 2), h2: gift(4, c, '今晚首领战加油', 5) },
    luckyGiftMap: { l1: gift(5, b, '', 1) },
    recordMap: { h1: claims(3, a, [0.9, 1.4, 0.6]), l1: claims(5, b, [1.2, 0.4, 1.1, 0.8, 1.5]) },
    luckyGiftNumMap: { [userId]: { 5: 2 } },
    buyNumMap: { 7000: { 3: 1 }, 7004: { 4: 1 } },
  };
}

const giftsOf = (player: Player): GuildGiftData => guildOf(player).giftData!;

/** The guild can buy so many packs in a week, whoever does. */
function countPack(player: Player, userId: number, giftId: number): void {
  const before = giftsOf(player).buyNumMap?.[userId]?.[giftId] ?? 0;
  change(player, { giftData: { buyNumMap: { [userId]: { [giftId]: before + 1 } } } });
}

/** Other members send some every day, while older ones end. */
function sendOthers(player: Player): void {
  const today = refreshDay();
  const members = othersIn(player);
  const from = (nth: number): Sender => {
    const { userId, userData = { userId }, position } = members[(today + nth) % members.length];
    return { senderInfo: briefOf(userData), position };
  };
  const withoutOld = (gifts: GuildGiftData['heartGiftMap'] = {}) =>
    mapValues(
      pickBy(gifts, ({ expireTime }) => expireTime <= Date.now()),
      () => DELETED,
    );
  const packs = [
    gift(1 + (today % 4), from(0), '祝大家旗开得胜！'),
    gift(1 + ((today + 1) % 4), from(3), '今晚首领战加油'),
  ] as const;
  for (const { senderInfo, giftId } of packs) countPack(player, senderInfo.userId, giftId);
  const { heartGiftMap, luckyGiftMap } = giftsOf(player);
  change(player, {
    giftData: {
      heartGiftMap: {
        ...withoutOld(heartGiftMap),
        [`h${today}_1`]: packs[0],
        [`h${today}_2`]: packs[1],
      },
      luckyGiftMap: { ...withoutOld(luckyGiftMap), [`l${today}`]: gift(5 + (today % 2), from(5)) },
    },
  });
}
let sent = 0;

/** Somebody's share of a gift, as long as there is one. */
function shareOf(player: Player, map: keyof typeof SHARES, uuid: string, receiver: GiftPlayer): GuildGiftClaim {
  const one = giftsOf(player)[map]?.[uuid] ?? refuse(ALL_GONE);
  const claims = giftsOf(player).recordMap?.[uuid] ?? {};
  if (Object.keys(claims).length >= GIFTS[one.giftId - 1][2] || claims[receiver.userId]) refuse(ALL_GONE);
  return claim(one.giftId, receiver, pick(one, ['senderInfo', 'position']), 0.5 + Math.random());
}

const noteShare = (player: Player, uuid: string, got: GuildGiftClaim): void =>
  change(player, { giftData: { recordMap: { [uuid]: { [got.receiverInfo.userId]: got } } } });

/** Seconds between the members who take their shares of what the player sends. */
const EACH_AFTER = 8;

/** Some of the others are there, and leave something for the player and whoever comes later. */
function send(player: Player, map: keyof typeof SHARES, giftId: number, content?: string): void {
  const uuid = `own${++sent}`;
  change(player, { giftData: { [map]: { [uuid]: gift(giftId, senderOf(player), content) } } });
  const takers = sampleSize(othersIn(player), Math.min(othersIn(player).length, GIFTS[giftId - 1][2] - 2));
  for (const [i, { userId, userData = { userId } }] of takers.entries()) {
    later(EACH_AFTER * (i + 1), () => noteShare(player, uuid, shareOf(player, map, uuid, briefOf(userData))));
  }
}

function receive(player: Player, map: keyof typeof SHARES, uuid: string): void {
  const got = shareOf(player, map, uuid, selfOf(player));
  const { most, count } = SHARES[map];
  const { [count]: before = 0 } = player.data.userData.guildGiftRecordMap as Record<string, number>;
  if (before >= most) refuse(ENOUGH);
  player.gain(got.rewardArr);
  player.changeUser({ guildGiftRecordMap: { [count]: before + 1 } });
  noteShare(player, uuid, got);
}

/** Whoever has left the guild before the payment arrives has nobody to send it to, and gets what is his. */
function bought(player: Player, giftId: number, content: string): void {
  if (!player.data.userData.guildId) return;
  countPack(player, player.userId, giftId);
  send(player, 'heartGiftMap', giftId, content);
}

const payIds = GIFTS.map(([, , , price], i) =>
  price
    ? product({
        price,
        rewards: senderReward(price),
        bought: (player, _payId, { content }) => bought(player, i + 1, String(content ?? '')),
      })
    : 0,
);

/** So much paid at once, in cents, has a lucky gift in it. */
const HAS_LUCK = 3_000;
const LUCKY_ONES = GIFTS.flatMap(([kind], i) => (kind === LUCKY ? [i + 1] : []));

whenPaid((player, paid) => {
  if (paid < HAS_LUCK || !player.data.userData.guildId) return;
  const giftId = sample(LUCKY_ONES);
  const held = giftsOf(player).luckyGiftNumMap?.[player.userId]?.[giftId] ?? 0;
  change(player, { giftData: { luckyGiftNumMap: { [player.userId]: { [giftId]: held + 1 } } } });
});

export default feature({
  sample: () => ({
    userData: { guildGiftRecordMap: { dailyReceiveHeartGiftCount: 1, dailyReceiveLuckyGiftCount: 0 } },
  }),

  newDay(player) {
    player.changeUser({ guildGiftRecordMap: { dailyReceiveHeartGiftCount: 0, dailyReceiveLuckyGiftCount: 0 } });
    if (!player.data.userData.guildId) return;
    if (hasTurned(player, weekly)) change(player, { giftData: { buyNumMap: EMPTIED } });
    if (Object.keys(guildOf(player).userMap).length > 1) sendOthers(player);
  },

  routes: forMembers({
    'game.guildHandler.giveLuckyGift': takes({ giftId: int, content: text }, (player, { giftId }) => {
      const held = giftsOf(player).luckyGiftNumMap?.[player.userId]?.[giftId] ?? 0;
      if (!held) refuse(NONE_HELD);
      change(player, { giftData: { luckyGiftNumMap: { [player.userId]: { [giftId]: held - 1 } } } });
      send(player, 'luckyGiftMap', giftId);
    }),
    'game.guildHandler.receiveLuckyGift': takes({ uuid: text }, (player, { uuid }) =>
      receive(player, 'luckyGiftMap', uuid),
    ),
    'game.guildHandler.receiveHeartGift': takes({ uuid: text }, (player, { uuid }) =>
      receive(player, 'heartGiftMap', uuid),
    ),
  }),

  tables: {
    guildConfig: [
      { id: 'gift_type1_num_day', value: [SHARES.heartGiftMap.most] },
      { id: 'gift_type2_num_day', value: [SHARES.luckyGiftMap.most] },
    ],
    guildGift: GIFTS.map(([type, [id, num], gift_num, price, person_limit_num, guild_limit_num], i) => ({
      id: i + 1,
      type,
      gift_name: `guildGift_${i + 1}`,
      gift_item: [{ id, num }],
      gift_num,
      person_limit_num,
      guild_limit_num,
      payid: payIds[i],
      sender_reward: price ? senderReward(price) : [],
    })),
  },

  texts: {
    ...Object.fromEntries(GIFTS.map((row, i) => [`guildGift_${i + 1}`, [row[6], row[7]]])),
    '7_guild18': ['心意礼物', 'Heart gift'],
    '7_guild19': ['幸运礼物', 'Lucky gift'],
    '7_guild28': ['个人剩余购买 {0}', 'You can buy {0} more'],
    '7_guild29': ['个人剩余购买 {0}', 'You can buy {0} more'],
    '7_guild30': ['公会剩余购买 {0}', 'The guild can buy {0} more'],
    '7_guild31': ['公会剩余购买 {0}', 'The guild can buy {0} more'],
    '7_guild32': ['￥{0}', '￥{0}'],
    '7_guild33': ['{0} 领取了{1} {2} 赠送的{3}×{4}', '{0} got {4} {3} from {1} {2}'],
    '7_guild38': ['{0} ×{1}', '{0} ×{1}'],
    '7_guild39': ['可供 {0} 人领取', 'For {0} members'],
    '7_guild40': [
      `单笔购买满￥${HAS_LUCK / 100}可获得一份幸运礼物`,
      `Each purchase of ￥${HAS_LUCK / 100} or more has a lucky gift in it`,
    ],
    '7_guild41': ['已赠送给公会成员', 'Sent to the guild'],
    '7_guild43': ['你的购买次数已用完', 'You can buy no more of these'],
    '7_guild44': ['公会的购买次数已用完', 'The guild can buy no more of these'],
    '7_guild45': ['今日可领取的{0}已达上限', 'You have had enough of this kind for today: {0}'],
    '7_guild47': ['{1} {0} 的礼物', 'From {1} {0}'],
    '7_guild48': ['剩余 {0}', '{0} left'],
    '7_guild50': ['“{0}”', '“{0}”'],
    '7_guild51': ['{0} 领取了{1} {2} 赠送的{3}×{4}', '{0} got {4} {3} from {1} {2}'],
  },

  codes: {
    [ALL_GONE]: ['礼物已被领完', 'This gift is all gone'],
    [NONE_HELD]: ['你还没有这种幸运礼物', 'You have no such lucky gift'],
    [ENOUGH]: ['今日领取次数已用完', 'You can receive no more of these today'],
  },
});
