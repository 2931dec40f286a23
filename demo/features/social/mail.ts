import type { MailRecord } from '@/social/mail/mailHelper';
import { listOf, oneOf, takes, text } from '../../args';
import { HOUR } from '../../durations';
import { feature, refuse, table } from '../../feature';
import { oneOfMany } from '../../others';
import { hasTurned, weekly } from '../../periods';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { dayStart } from '../../refreshDay';

/*
 * The player's mails.
 */

declare module '../../player' {
  interface PlayerData {
    mails: MailRecord[];
  }
}

const NOTHING_LEFT = 25001;

const chosen = (player: Player, { ids }: { ids: string[] }): MailRecord[] =>
  player.data.mails.filter(({ _id }) => ids.includes(_id));

const mail = (id: number, hours: number, part: Partial<MailRecord>): MailRecord => ({
  _id: `mail_${id}`,
  read: false,
  receive: false,
  createTime: Date.now() - hours * HOUR,
  ...part,
});

/** The mail with what an event brings; it names the event. */
const OF_EVENT = 29;
/** The one with what could be claimed only until then. */
export const UNCLAIMED = 95;

let sent = 100;

/** What a day that is over has brought came when it ended, also to players who were away. */
export function sendMail(player: Player, part: Partial<MailRecord>): void {
  const createTime = Math.min(Date.now(), dayStart(player.present + 1));
  player.data.mails.unshift(mail(++sent, 0, { createTime, ...part }));
  player.push('add_new_mail', {});
}

export const sendFromEvent = (player: Player, name: string, reward: readonly ItemAmount[]): void =>
  sendMail(player, { format: OF_EVENT, params: [name], reward: [...reward] });

export default feature({
  begin: () => ({
    mails: [
      mail(1, 0, {
        format: 90,
        reward: [
          { id: GOLD, num: 2_000 },
          { id: 1101, num: 1 },
        ],
      }),
    ],
  }),
  sample: () => ({
    mails: [
      mail(1, 1, {
        format: 1,
        reward: [
          { id: DIAMOND, num: 300 },
          { id: 1001, num: 20 },
        ],
      }),
      mail(2, 5, { format: 27, params: [2001], reward: [{ id: 2001, num: 2 }] }),
      mail(3, 20, { format: 91 }),
      mail(4, 30, { format: 12, params: [...[0, 1].map((i) => oneOfMany(0, i).nickname), 2], reward: [] }),
      // Of the settlement that the qualifying tells of.
      mail(5, 52, {
        format: 17,
        params: ['5_pvpQualifying1', 17],
        reward: [
          { id: DIAMOND, num: 72 },
          { id: GOLD, num: 54_000 },
        ],
        read: true,
        receive: true,
      }),
    ],
  }),

  /** Each week all commanders get a letter. */
  newDay(player) {
    if (!hasTurned(player, weekly)) return;
    player.data.mails.unshift(mail(++sent, 0, { format: 91 }));
    player.push('global_mail_msg', {});
  },

  /** The client fetches the letters when they are looked at. */
  entered(player) {
    const isWaiting = ({ read, receive, reward }: MailRecord) => !read || (reward?.length && !receive);
    if (player.data.mails.some(isWaiting)) player.push('add_new_mail', {});
  },

  routes: {
    'game.mailHandler.getMail': takes({ msg: oneOf(-1) }, ({ data }) => ({ mails: data.mails })),
    'game.mailHandler.setMailStatus': takes({ ids: listOf(text) }, (player, body) => {
      for (const one of chosen(player, body)) one.read = true;
    }),
    'game.mailHandler.reward': takes({ ids: listOf(text) }, (player, body) => {
      const unclaimed = chosen(player, body).filter(({ receive }) => !receive);
      if (unclaimed.length === 0) refuse(NOTHING_LEFT);
      for (const one of unclaimed) one.read = one.receive = true;
      return { rewards: player.gain(unclaimed.flatMap(({ reward = [] }) => reward)) };
    }),
    'game.mailHandler.deleteMails': takes({ ids: listOf(text) }, (player, { ids }) => {
      player.data.mails = player.data.mails.filter(({ _id }) => !ids.includes(_id));
    }),
  },

  tables: {
    mail: table(
      ['id', 'title', 'text'],
      [
        [1, 'mail_title1', 'mail_text1'],
        [12, 'mail_title12', 'mail_text12'],
        [17, 'mail_title17', 'mail_text17'],
        [18, 'mail_title18', 'mail_text18'],
        [27, 'mail_title27', 'mail_text27'],
        [OF_EVENT, 'mail_title29', 'mail_text29'],
        [UNCLAIMED, 'mail_title95', 'mail_text95'],
        [90, 'mail_title90', 'mail_text90'],
        [91, 'mail_title91', 'mail_text91'],
      ],
    ),
  },

  codes: { [NOTHING_LEFT]: ['没有可领取的奖励', 'There is nothing left to claim'] },

  texts: {
    '13_mail_2': ['邮件数量：{0}', 'Mails: {0}'],
    mail_title1: ['维护补偿', 'Maintenance compensation'],
    mail_text1: [
      '指挥官：\n服务器维护已经结束，感谢你的耐心等待。\n随信附上补偿，请查收。',
      'Commander,\nthe maintenance is over. Thank you for your patience!\nPlease accept what comes with this mail as compensation.',
    ],
    mail_title12: ['公会职位变更', 'A new position in your guild'],
    mail_text12: ['{0} 将 {1} 的职位调整为 {2}。', '{0} has made {1} {2} of the guild.'],
    mail_title18: ['赛季奖励', 'Season rewards'],
    mail_text18: [
      '指挥官：\n赛季已经结束，“{0}”的奖励随信附上，请查收。',
      'Commander,\nthe season is over. Here is your reward for “{0}”!',
    ],
    mail_title17: ['排名奖励', 'Rank rewards'],
    mail_text17: [
      '指挥官：\n你在“{0}”中获得第{1}名，奖励随信附上，请查收。',
      'Commander,\nyou reached place {1} in “{0}”. Please accept your reward!',
    ],
    mail_title29: ['活动奖励', 'Event rewards'],
    mail_text29: ['指挥官：\n“{0}”的奖励已随信送达，请查收。', 'Commander,\nhere is what “{0}” brings you.'],
    mail_title95: ['未领取的奖励', 'Unclaimed rewards'],
    mail_text95: [
      '指挥官：\n以下奖励在到期前尚未领取，现随信补发，请查收。',
      'Commander,\nyou had earned these rewards, but not claimed them in time. Here they are!',
    ],
    mail_title27: ['补给送达', 'Supplies have arrived'],
    mail_text27: ['随信附上 {0}，请查收。', 'You have been sent: {0}.'],
    mail_title90: ['欢迎来到星港', 'Welcome to Starhold'],
    mail_text90: [
      '指挥官：\n舰队为你准备了第一批补给。祝你一路顺风！',
      'Commander,\nthe fleet has sent you a first supply. May your journey be a good one!',
    ],
    mail_title91: ['致全体指挥官', 'To all commanders'],
    mail_text91: [
      '感谢各位一路同行。\n前方还有更多星域，请整备你的舰队！',
      'Thank you for your company.\nMore sectors lie ahead of us. Get your fleet ready!',
    ],
  },
});
