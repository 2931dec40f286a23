/*
 * Lets a player send one envelope for each full amount paid and grab shares of those that others
 * send. Payments raise payAmount, which the handler sets against the envelopes already sent. The
 * envelopes themselves are not in the activity's state but in activity565Data, and changes to them
 * go through changeAll, which also pushes them to the client. The player and the simulated others
 * take their shares through the same grab.
 */
import { sampleSize, without } from 'es-toolkit';
import type { Audience, Envelope } from '@/activities/general/redGift/redGiftHelper';
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { oneOf, optional, shape, takes, text } from '../../args';
import { MINUTE } from '../../durations';
import { feature, refuse } from '../../feature';
import { later } from '../../later';
import { EMPTIED, merge } from '../../merge';
import { OTHERS } from '../../others';
import { hasTurned } from '../../periods';
import { DIAMOND, type Player } from '../../player';
import { refreshDay } from '../../refreshDay';
import { whenPaid } from '../economy/pay';
import { guildOf } from '../guild/guild';
import { activity, progress, runsOf } from './activities';

/*
 * The envelopes that paying players send to the others.
 */

declare module '../../player' {
  interface PlayerData {
    activity565Data: Record<string, { redEnvolopeMap: Record<string, Envelope> }>;
  }
}

const NOT_NOW = 20008;
const NONE_LEFT = 20010;
const PRICE = 10_000;
const PRIZE = 88;
const GRABS = 5;
/** So many a player may grab. */
const MOST = 10;
const GUILD: Audience = 2;
/** Seconds between those who grab one. */
const EACH_AFTER = 8;

/**
 * Senders are written as FIRST + i with NAMES[i], which is right only while the ids in OTHERS
 * follow one another without gaps.
 */
const [FIRST, NAMES] = [OTHERS[0].userId, OTHERS.map(({ nickname }) => nickname)];

/**
 * Shares are numbered from 1 without gaps, as grab expects when it numbers the next one.
 */
const grabs = (count: number): Envelope['recordMap'] =>
  Object.fromEntries(
    Array.from({ length: count }, (_, i) => [
      `${i + 1}`,
      { userId: FIRST + i, timeStamp: Date.now() - i * MINUTE, num: PRIZE },
    ]),
  );

const sent = (userId: number, nickName: string, minutes: number, count: number): Envelope => ({
  userId,
  nickName,
  timeStamp: Date.now() - minutes * MINUTE,
  areaType: 1,
  recordMap: grabs(count),
});

/** Somebody takes what the next one finds in an envelope, who hasn't had any of it yet. */
function grab(player: Player, key: string, userId: number): void {
  // The envelope is looked up at the moment of the grab, so one that is unknown is refused.
  const { recordMap } = player.data.activity565Data[activityId]?.redEnvolopeMap[key] ?? refuse(NOT_NOW);
  const count = Object.keys(recordMap).length;
  // Nobody gets two shares of one envelope, and the sixth grab fails whoever tries it.
  if (count >= GRABS || Object.values(recordMap).some((one) => one.userId === userId)) refuse(NOT_NOW);
  // The count so far plus one is the next free number: with two shares taken, the new one gets key
  // 3, and the others stay as they are.
  change(player, key, { recordMap: { [count + 1]: { userId, timeStamp: Date.now(), num: PRIZE } } });
}

/** The others are quick: an envelope is empty within a minute. */
function grabbedByOthers(player: Player, key: string, areaType: Audience): void {
  const members = Object.values(guildOf(player).userMap).map(({ userId }) => userId);
  const others = areaType === GUILD ? members : OTHERS.map(({ userId }) => userId);
  // Five different people are drawn, never the sender, and they follow at 8, 16, 24, 32 and 40
  // seconds.
  for (const [i, userId] of sampleSize(without(others, player.userId), GRABS).entries()) {
    later(EACH_AFTER * (i + 1), () => grab(player, key, userId));
  }
}

/**
 * Merges a change of one or more envelopes into the player's data and pushes the result; change
 * does the same for a single one.
 */
function changeAll(player: Player, redEnvolopeMap: Record<string, Partial<Envelope>>): void {
  const delta = { [activityId]: { redEnvolopeMap } };
  player.push('on_activity_565_change', merge(player.data.activity565Data, delta));
}
const change = (player: Player, key: string, envelope: Partial<Envelope>): void =>
  changeAll(player, { [key]: envelope });

const activityId: number = activity(
  {
    type: ActivityType.redGift,
    tag: ActivityTag.limitTimeActivity,
    name: '星际红包',
    dataList: { sum: 1 },
    state: { payAmount: 32_000, totalSendNum: 1, sendNum: 1, receiveNum: 2 },
  },
  takes(
    {
      mode: oneOf(1, 2),
      mode1Args: optional(shape({ areaType: oneOf<Audience>(1, 2) })),
      mode2Args: optional(shape({ key: text })),
    },
    (player, { mode, mode1Args, mode2Args }, { payAmount = 0, totalSendNum = 0, sendNum = 0, receiveNum = 0 }) => {
      const { userId } = player;
      if (mode === 1) {
        // With 32,000 paid and one sent, 3 is compared with 1, so two more can go out. What is
        // left over from a full 10,000 counts towards the next.
        if (Math.floor(payAmount / PRICE) <= totalSendNum) refuse(NOT_NOW);
        const envelope = { ...sent(userId, '', 0, 0), areaType: mode1Args!.areaType };
        // The time in milliseconds is the key, which keeps it apart from the small numbers of the
        // first envelopes and the day numbers of the daily ones.
        const sentAt = `${Date.now()}`;
        // The envelope has to be stored under its key before the others come for it, since grab
        // finds it only there.
        change(player, sentAt, envelope);
        grabbedByOthers(player, sentAt, envelope.areaType);
        return { state: { totalSendNum: totalSendNum + 1, sendNum: sendNum + 1 } };
      }
      // Checked before grab, so a player who has used up all ten grabs takes no share from the
      // envelope.
      if (receiveNum >= MOST) refuse(NONE_LEFT);
      // If this refuses, neither the counter nor the diamonds below are reached.
      grab(player, mode2Args?.key ?? '', userId);
      return { state: { receiveNum: receiveNum + 1 }, rewards: player.gain([{ id: DIAMOND, num: PRIZE }]) };
    },
  ),
);

// Every payment counts here, whatever was bought, and it adds to the sum that mode 1 divides by
// PRICE.
whenPaid((player, paid) =>
  progress(player, ActivityType.redGift, activityId, ({ payAmount = 0 }) => ({ payAmount: payAmount + paid })),
);

const envelopes = (redEnvolopeMap: object) => ({ activity565Data: { [activityId]: { redEnvolopeMap } } });

export default feature({
  // One envelope with three shares left, one untouched and one already empty, so each condition is
  // there from the start.
  begin: () =>
    envelopes({
      2: sent(FIRST + 1, NAMES[1], 60, 2),
      3: sent(FIRST + 4, NAMES[4], 25, 0),
      4: sent(FIRST + 6, NAMES[6], 8, GRABS),
    }),
  // The player's own envelope has key 1, which the three above leave free, and one share is still
  // in it.
  sample: ({ userId }) => envelopes({ 1: sent(userId, '', 190, 4) }),

  /** Somebody sends one every day. */
  newDay(player) {
    const today = refreshDay();
    // The senders take turns by the day's number, so the same day gives the same sender.
    const sender = today % OTHERS.length;
    // Clearing comes first when a new run has begun; after the next line it would take today's
    // envelope along with the old ones.
    if (hasTurned(player, runsOf(activityId))) changeAll(player, EMPTIED);
    change(player, `${today}`, sent(FIRST + sender, NAMES[sender], 0, 0));
  },

  tables: {
    eventRedEnvolope: [
      {
        id: 1,
        pool_item: [{ id: DIAMOND, num: PRIZE }],
        add_action_con: PRICE,
        receive_limit: MOST,
        award_limit: GRABS,
      },
    ],
  },

  codes: {
    [NOT_NOW]: ['来晚一步，红包已经没有了', 'Too late: this envelope is gone'],
    [NONE_LEFT]: ['你的抢红包次数已用完', 'You have grabbed as many as you can'],
  },

  texts: {
    '11_activity145': [
      '活动期间每充值￥{0}，可发送1个红包。每个抢到红包的玩家可获得 <img src="{1}" width=30 height=30/> {2} x{3}',
      'Every ￥{0} that you top up lets you send one. All who grab it get <img src="{1}" width=30 height=30/> {2} x{3}',
    ],
    '11_activity147': ['已抢红包 {0}', 'Grabbed by you: {0}'],
    '11_activity149': ['已抢红包 {0}', 'Grabbed by you: {0}'],
    '11_activity150': ['红包已发送', 'Your envelope is on its way'],
    '11_activity151': ['可发送红包：{0}', 'You can send {0}'],
    '11_activity154': ['剩余 {0} 份', '{0} left'],
    '11_activity156': ['{0}的红包', 'From {0}'],
    '11_activity157': ['手慢了，红包已被抢完', 'Too late: nothing is left of it'],
    '11_activity159': ['你还没有抢过这个红包', 'You have not grabbed this one'],
    '11_activity78': ['累计：{0}', 'So far: {0}'],
    '9_hunt_98': ['次数已用完', 'None are left'],
    '1_chat_100007': ['你还没有加入公会', 'You are in no guild'],
  },
});
