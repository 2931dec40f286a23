import { joinEqual } from '@/bag/ItemAmount';
import { RankType } from '@/rankings/rankTypes';
import { count, takes, text } from '../../args';
import { closeBattle, damageOf, fightBattle } from '../../battle/battles';
import { battlesCountFor } from '../../battle/openBattles';
import { ruledBy } from '../../battle/rules';
import { Deed, tell } from '../../deeds';
import { DAY } from '../../durations';
import { feature, refuse } from '../../feature';
import { merge } from '../../merge';
import { hasTurned, keptFor, type Period, season } from '../../periods';
import { DIAMOND, type ItemAmount, type Player } from '../../player';
import { bandsOf, prizes } from '../../prizes';
import { during, players, ranking } from '../../rankings';
import { refreshDay } from '../../refreshDay';
import { mailUnclaimed } from '../../unclaimed';
import { BOSS_TIERS, bossLevel, campaignRules, floorAfter } from './fortress';

/*
 * The boss campaign: one boss after another, each for some days. All damage together and the best battle both pay.
 */

declare module '../../player' {
  interface PlayerData {
    worldBossSeasonData: Season;
  }
}

const CLOSED = 27_134;
const NO_TRIES = 27_135;
const NOTHING_DUE = 27_136;

const SCENE = 105;
const WEEK = 7 * DAY;
const FREE = 3;

interface Season {
  campaigns: { type: number; startTime: number; endTime: number }[];
  battleNum: number;
  isCross: boolean;
  killed: number[];
}

/** A campaign goes on for five days of a week. Three of them make a season; the next one is told of as soon as it is over. */
const CAMPAIGN = season({ since: 2, lasts: 5, pause: 2 });
const BOSSES = 3;
const SEASON: Period = { on: (day, player) => Math.floor(CAMPAIGN.ended.on(day, player) / BOSSES) };
battlesCountFor(CAMPAIGN.ended, SCENE, 'game.worldBossHandler.battleEnd');
mailUnclaimed(CAMPAIGN.ended, 'game.worldBossHandler.getTotalReward');

function campaignsNow(player: Player): Season['campaigns'] {
  const { startTime, endTime } = CAMPAIGN.now(player);
  const now = CAMPAIGN.on(refreshDay(), player);
  const first = BOSSES * SEASON.on(refreshDay(), player);
  return Array.from({ length: BOSSES }, (_, i) => {
    const later = (first + i - now) * WEEK;
    return { type: i + 1, startTime: startTime + later, endTime: endTime + later };
  });
}

interface Known {
  type: number;
  floor: number;
  damage: number;
  maxHurt: number;
  reward: number[];
  /** The tiers of single battles that were paid. */
  paid: number[];
}

const recordOf = keptFor(CAMPAIGN, (player): Known => {
  const type = 1 + (CAMPAIGN.on(player.present, player) % BOSSES);
  return { type, floor: 1, damage: 0, maxHurt: 0, reward: [], paid: [] };
});

const change = (player: Player, delta: Partial<Season>): void => {
  player.push('on_worldboss_change', merge(player.data.worldBossSeasonData, delta));
};

function campaignOf(player: Player) {
  const { campaigns } = player.data.worldBossSeasonData;
  const now = Date.now();
  return campaigns.find(({ startTime, endTime }) => startTime <= now && now < endTime) ?? refuse(CLOSED);
}

ruledBy(SCENE, (_player, type = 1) => campaignRules(type));

const damageDone = (player: Player): number => recordOf(player).damage;
ranking(RankType.bossCampaign, players(damageDone, during(CAMPAIGN, 16_000_000), true));
ranking(RankType.bossCampaignCross, players(damageDone, during(CAMPAIGN, 16_000_000)));
const BANDS = bandsOf('reward').map((band, i) => ({ ...band, cross_reward: [{ id: DIAMOND, num: 1_000 - 150 * i }] }));
prizes(RankType.bossCampaign, 'bossCampaign_local', CAMPAIGN.ended, BANDS);
prizes(RankType.bossCampaignCross, 'bossCampaign_cross', CAMPAIGN.ended, BANDS, 'cross_reward');

function useTry(player: Player): void {
  const { battleNum } = player.data.worldBossSeasonData;
  if (battleNum >= FREE) refuse(NO_TRIES);
  change(player, { battleNum: battleNum + 1 });
}

/** The tiers that some damage has reached and that were not paid yet; they are from then on. */
function pay(damage: number, paid: number[]): ItemAmount[] {
  const due = BOSS_TIERS.filter(({ id, hurt }) => hurt <= damage && !paid.includes(id));
  paid.push(...due.map(({ id }) => id));
  return joinEqual(due.flatMap(({ reward }) => reward));
}

export default feature({
  begin: (player) => ({
    worldBossSeasonData: { campaigns: campaignsNow(player), battleNum: 0, isCross: true, killed: [] },
  }),
  sample: () => ({ worldBossSeasonData: { battleNum: 1 } }),

  newDay(player) {
    const next = hasTurned(player, SEASON) && { campaigns: campaignsNow(player), killed: [] };
    change(player, { battleNum: 0, ...next });
  },

  routes: {
    'game.worldBossHandler.getList': (player) => {
      const { endTime } = campaignOf(player);
      const { paid, ...record } = recordOf(player);
      return { ...record, battleNum: player.data.worldBossSeasonData.battleNum, endTime };
    },

    'game.worldBossHandler.battleStart': takes({ type: count, floor: count }, (player, { type, floor }) => {
      const record = recordOf(player);
      if (type !== campaignOf(player).type || floor !== record.floor) refuse(CLOSED);
      useTry(player);
      fightBattle(player, `${SCENE}_${type}_${floor}`, bossLevel(type, floor).unit_id);
    }),

    'game.worldBossHandler.battleEnd': takes({ uuid: text, mapId: text }, (player, { mapId }) => {
      const report = closeBattle(player, SCENE, mapId, true) ?? refuse(CLOSED);
      tell(player, Deed.bossFight);
      const record = recordOf(player);
      const damage = damageOf(report);
      record.damage += damage;
      record.maxHurt = Math.max(record.maxHurt, damage);
      record.floor = floorAfter(record.floor, report);
      const { killed } = player.data.worldBossSeasonData;
      if (report.winTeamId === 1) change(player, { killed: [...new Set([...killed, record.type])] });
      return { bWin: true, damage, rewards: player.gain(pay(damage, record.paid)) };
    }),

    /** Brings what the best battle has done to the boss, and its last reward again. */
    'game.worldBossHandler.sweep': (player) => {
      campaignOf(player);
      const record = recordOf(player);
      if (record.maxHurt <= 0) refuse(NOTHING_DUE);
      useTry(player);
      record.damage += record.maxHurt;
      return { rewards: player.gain(BOSS_TIERS.findLast(({ hurt }) => hurt <= record.maxHurt)?.reward ?? []) };
    },

    'game.worldBossHandler.getTotalReward': (player) => {
      const { damage, reward } = recordOf(player);
      const rewards = pay(damage, reward);
      return rewards.length > 0 ? { rewards: player.gain(rewards) } : refuse(NOTHING_DUE);
    },
  },

  tables: { worldboss_rank_reward: BANDS },

  codes: {
    [CLOSED]: ['当前没有进行中的战役', 'No campaign runs now'],
    [NO_TRIES]: ['今日挑战次数已用完', 'No tries left today'],
    [NOTHING_DUE]: ['没有可领取的奖励', 'Nothing is left to claim'],
  },

  texts: {
    bossCampaign_local: ['首领战役·本服', 'Boss campaign, this server'],
    bossCampaign_cross: ['首领战役·跨服', 'Boss campaign, all servers'],
    '13_pveBossCampaign2': ['首领存活', 'The boss has survived'],
    '13_pveBossCampaign3': ['已击破', 'Destroyed'],
    '13_pveBossCampaign5': ['剩余次数 {0}', 'Tries left {0}'],
    '13_pveBossCampaign11': ['{0} 开启', 'Open {0}'],
    '13_pveBossCampaign18': ['单场伤害达到{0}', '{0} damage in one battle'],
    '13_pveBossCampaign19': ['累计伤害达到{0}', '{0} damage altogether'],
    '13_pveTreasureHall4': ['{0}后结束', 'Ends in {0}'],
    fb_worldboss_stop: ['赛季结算中', 'The season is being settled'],
    fb_worldboss_tips: [
      '每场战役持续数日，每日可挑战三次。首领被击破后会变得更强。造成过伤害后可以扫荡。累计伤害与单场伤害均有奖励。战役结束时，未领取的奖励通过邮件发放。',
      'Each campaign lasts some days, with three battles a day. A boss that was destroyed comes back stronger. Whoever has done damage may sweep. Both the best battle and all damage together bring rewards, which come by mail if they are unclaimed when it ends.',
    ],
    fb_worldboss_tips2: ['今日挑战次数已用完', 'No tries left today'],
    fb_worldboss_tips3: ['造成伤害后才能扫荡', 'Fight the boss once before you sweep'],
  },
});
