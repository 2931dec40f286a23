import type { KnightChat, KnightExpeditionData } from '@/modes/challenge/knight/knightExpHelper';
import { takes, text } from '../../args';
import { Deed, tell } from '../../deeds';
import { MINUTE } from '../../durations';
import { ownLevel } from '../../experience';
import { type DeepPartial, feature, refuse, table } from '../../feature';
import { materials } from '../../materials';
import { DELETED, merge } from '../../merge';
import { OTHERS } from '../../others';
import { DIAMOND, GOLD, type Player } from '../../player';
import { areTasksDone, tasks } from '../economy/tasks';
import { mentionedIn } from '../social/mentions';

/*
 * The knight expedition: tasks, a donation, and the chat of those who wait for it.
 */

declare module '../../player' {
  interface PlayerData {
    knightExpeditionData: Required<KnightExpeditionData>;
  }
}

const [NOT_NOW, TOO_LONG] = [26_111, 26_112];
const KIND = 43;
const PLEDGE = 8951;
const LONGEST = 30;
const KEPT = 30;

/** The levels that the steps before the donation take. */
const LEVELS = [45, 48, 52, 56, 60];
const FIRST = 12_301;
const DONATION = FIRST + LEVELS.length;
const reward = (step: number) => [
  { id: GOLD, num: 20_000 * step },
  { id: DIAMOND, num: 20 * step },
];

const chain = tasks([
  ...LEVELS.map((level, i) => {
    const names = [`指挥官等级达到${level}级`, `Reach commander level ${level}`] as const;
    return [FIRST + i, KIND, ownLevel, level, ...names, reward(i + 1), 0, i < LEVELS.length - 1 || 0] as const;
  }),
  [DONATION, KIND, Deed.pledge, 1, '为远征捐献1份誓约', 'Donate a pledge to the expedition', reward(6)],
]);

const stuff = materials(
  ['骑士远征需要的信物。', 'The knight expedition asks for it.'],
  [[PLEDGE, 5, 'badge_pledge', '远征誓约', 'Expedition pledge', 2]],
);

/** It is donated once. */
export const needsNoPledge = (player: Player): boolean => player.count(PLEDGE) > 0 || areTasksDone(player, [DONATION]);

const TALK = [
  '出发！Who is in?',
  '等这一天很久了',
  'See you in the Summit arena',
  '新人报到，请多关照',
  'For the fleet!',
  '战术演习第三关怎么过？',
  'Good luck, everyone',
  '今晚一起决斗吗',
];

const chatBy = (
  { userId, flag, headFrame }: Pick<KnightChat, 'userId' | 'flag' | 'headFrame'>,
  content: string,
  chatTime = Date.now(),
): KnightChat => ({ userId, flag, headFrame, content, chatTime });

/** The same for all players. */
const START = Date.now();
const SAID = Object.fromEntries(
  TALK.map((content, i) => chatBy(OTHERS[i], content, START - (i + 1) * MINUTE)).map((chat) => [chat.chatTime, chat]),
);

function change(player: Player, delta: DeepPartial<KnightExpeditionData>): void {
  player.push('on_knight_expedition_change', merge(player.data.knightExpeditionData, delta));
}
mentionedIn(({ data }) => data.knightExpeditionData, change);

export default feature({
  begin: () => ({ knightExpeditionData: { seasonId: 0, seasonDataMap: {}, chatRecordMap: SAID } }),
  sample: () => ({ bagData: stuff.bag }),

  routes: {
    'game.knightExpeditionHandler.donate': (player) => {
      const isOpen = areTasksDone(
        player,
        LEVELS.map((_, i) => FIRST + i),
      );
      if (!isOpen || areTasksDone(player, [DONATION])) refuse(NOT_NOW);
      player.spend([{ id: PLEDGE, num: 1 }]);
      tell(player, Deed.pledge);
      return { rewardArr: player.gain([{ id: DIAMOND, num: 50 }]) };
    },

    'game.knightExpeditionHandler.chat': takes({ content: text }, (player, { content }) => {
      if (!content || content.length > LONGEST) refuse(TOO_LONG);
      const chat = chatBy(player.data.userData as Pick<KnightChat, 'userId' | 'flag' | 'headFrame'>, content);
      const times = Object.keys(player.data.knightExpeditionData.chatRecordMap).sort();
      const old = times.slice(0, Math.max(0, times.length + 1 - KEPT));
      const chatRecordMap = { ...Object.fromEntries(old.map((time) => [time, DELETED])), [chat.chatTime]: chat };
      change(player, { chatRecordMap } as DeepPartial<KnightExpeditionData>);
    }),
  },

  tables: {
    ...stuff.tables,
    task: chain.tables.task.map((row) => (row.id === DONATION ? { ...row, params: [PLEDGE] } : row)),
    knight_expedition: table(
      ['id', 'task'],
      [...LEVELS, 0].map((_, i) => [i + 1, FIRST + i]),
    ),
    knight_expedition_config: table(
      ['id', 'value'],
      [
        ['open_day', [14]],
        ['knight_resetting', [28]],
        ['interval_item', [1_800]],
        ['barrage_time', [10]],
        ['barrage', [LONGEST]],
      ],
    ),
  },

  texts: {
    ...stuff.texts,
    ...chain.texts,
    '5_knightExp_16': ['最多输入{0}个字', 'At most {0} characters'],
  },

  codes: {
    [NOT_NOW]: ['现在无法捐献', 'There is nothing to donate for now'],
    [TOO_LONG]: ['内容过长', 'This is too long'],
  },
});
