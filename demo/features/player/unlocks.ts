import { feature, type Row } from '../../feature';

/*
 * When features open: the places that players are told of by a pop-up, and what has no file of its own.
 */

const ANNOUNCED = [
  // id, level, sign, name, what it is for
  [
    199,
    8,
    'units',
    'assembly_title',
    '分解多余的机体。入口在机体列表下方。',
    'Dismantle surplus units. See below their list.',
  ],
  [1013, 10, 'gold', 'gold_6', '用星钻兑换金币。', 'Trade diamonds for gold.'],
  [163, 12, 'pve', '13_pvePhantomHall1', '逐层挑战，奖励越来越好。', 'Floor by floor, for better and better rewards.'],
  [118, 14, 'guild', 'city_guild', '与其他指挥官并肩作战。', 'Fight side by side with other commanders.'],
  [1101, 14, 'pve', '13_pveDemonPalace1', '多种挑战，部分在特定日子开放。', 'Challenges, some on certain days only.'],
  [101, 16, 'pve', '13_pveMagicianTrial1', '挑战五位法师，层层深入。', 'Five magicians, floor by floor.'],
  [18, 20, 'pvp', '13_pvp_5', '与实力相近的指挥官对战。', 'Fight commanders of your own strength.'],
  [251, 24, 'pve', '13_pveKingdomTour1', '挑战首领，之后还有旅行与狩猎。', 'Bosses at first, later travels and hunts.'],
  [252, 30, 'pve', '13_pveMemoryCorridor1', '重温过去的战斗与故事。', 'Battles of the past, and their stories.'],
  [1116, 35, 'pvp', '5_pvpPeak31', '三支队伍依次对战。', 'Three teams fight, one after the other.'],
  [50, 40, 'pvp', '13_pvp_6', '参赛，或到现场观战。', 'Take part, or come and watch.'],
  [
    1111,
    45,
    'pve',
    '5_knightExp_1',
    '为远征做好准备，与强者一同出发。',
    'Prepare for an expedition with the strongest.',
  ],
] as const;

/** The server's day on which its first championship is played. */
export const ELITE_DAY = 8;

/** The server's day that has to have come, besides. */
const DAYS: Partial<Record<number, number>> = { 50: ELITE_DAY };

/** The player's level that opens a feature which is announced. */
export const levelFor = (id: number): number => ANNOUNCED.find(([announced]) => announced === id)![1];

/** The player's level that opens most events. */
export const EVENTS_LEVEL = 15;

const SILENT = {
  2: 'level=1',
  10: `level=${EVENTS_LEVEL}`,
  11: 'level=8',
  12: 'level=5',
  13: 'level=12',
  21: 'level=2',
  140: 'level=30',
  141: 'level=50',
  178: 'level=40',
  222: 'level=55',
  1020: 'level=8',
  1023: 'level=30',
  1089: 'level=6',
  1301: 'level=20 or vip=3',
};

const text = 'unlock_tip_level';

export default feature({
  tables: {
    system_open: [
      ...ANNOUNCED.map(([id, level, icon, sys_name]): Row => {
        const row = { id, condition: `level=${level}`, icon, text, sys_name, sys_desc: `unlock_desc_${id}` };
        const day = DAYS[id];
        return day ? { ...row, condition: `${row.condition}, open_server_day=${day}`, text: 'unlock_tip_day' } : row;
      }),
      ...Object.entries(SILENT).map(([id, condition]): Row => ({ id: Number(id), condition, icon: '', text })),
    ],
  },

  // What nobody has said anything about is open from the start.
  defaults: {
    system_open: Array.from({ length: 3000 }, (_, id): Row => ({ id, condition: 'level=1', icon: '', text: '' })),
  },

  texts: {
    unlock_tip_level: ['指挥官等级达到 {0} 级后开放', 'Opens at commander level {0}'],
    unlock_tip_day: ['指挥官{0}级且开服第{1}天起开放', 'Opens at level {0}, on day {1} of the server'],
    unlock_tip_chapters: ['通关主线 {0}-{1} 后开放', 'Opens after stage {0}-{1} of the campaign'],
    ...Object.fromEntries(ANNOUNCED.map(([id, , , , cn, en]) => [`unlock_desc_${id}`, [cn, en]])),
  },
});
