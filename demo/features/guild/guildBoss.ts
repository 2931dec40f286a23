import { chunk, isEqual, mapValues } from 'es-toolkit';
import type { BattleInfo } from '@/battle/BattleInfo';
import { RankType } from '@/rankings/rankTypes';
import { int, oneOf, takes, text } from '../../args';
import { closeBattle, fightBattle } from '../../battle/battles';
import { clearedByOthers } from '../../battle/clearances';
import { added, type Effect, times } from '../../battle/effects';
import { fieldOf } from '../../battle/fields';
import type { Team } from '../../battle/fight';
import { chief, membersOf } from '../../battle/monsters';
import { battlesCountFor } from '../../battle/openBattles';
import { ruledBy } from '../../battle/rules';
import { npcTeam } from '../../battle/teams';
import { Deed, tell } from '../../deeds';
import { HOUR } from '../../durations';
import { feature, type Row, refuse } from '../../feature';
import { forMembers } from '../../members';
import { daily, forever, keptFor, weekly } from '../../periods';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { byPlace, payPlace, prizes, rewardFor } from '../../prizes';
import { placeIn, ranking } from '../../rankings';
import { refreshDay } from '../../refreshDay';
import { change, guildOf, guildsWith, membersWith, onJoin, othersIn, sharedOut } from './guild';

/*
 * The guild's bosses: fights, sweeps and the support that members buy for each other.
 */

const NO_TRIES = 23_011;
const TOO_STRONG = 23_012;
const NOT_FOUGHT = 23_013;

const SCENE = 17;
const FREE = 2;
const PRICES = [50, 100];
const SUPPORT = { id: DIAMOND, num: 80 };
/** After so many bosses in a day members are asked whether they want more. */
const BEATEN_MANY = 3;

/** The units that they look like. */
const BOSSES = [20401, 22401, 21403, 23403, 20405, 21401, 23401, 22406] as const;
/** They bring more. */
const RICH: readonly number[] = [22401, 20405, 22406];

/** The boss itself, and who follows it. */
const groupOf = (bossId: number): number => chief(`hero_${BOSSES[bossId - 1]}`);
clearedByOthers(SCENE, (bossId) => [`${SCENE}_${bossId}`, groupOf(bossId)]);

/** The boss has the hull that the guild has left it. */
function enemies(player: Player): Team {
  const { bossId, bossHpMap: { hp, hpMax } = { hp: 0, hpMax: 1 } } = bossOf(player);
  const team = npcTeam(groupOf(bossId));
  const boss = team.heroes.find(({ data }) => data.heroId === groupOf(bossId))!;
  Object.assign(boss.data, { hp: hp || hpMax, hpMax });
  return team;
}

/** One boss of the guild. The last one comes again, with more hull. */
interface Boss {
  bossId: number;
  hpMax: number;
}
const presentBoss = (player: Player): Boss => {
  const { bossId, bossHpMap: { hpMax } = { hpMax: 0 } } = bossOf(player);
  return { bossId, hpMax };
};

/** Whom battles were fought against: until they are settled, that boss may have fallen to a sweep. */
const fought = new WeakMap<BattleInfo, Boss>();

/** What a fight has taken from the boss, whose followers may have strengthened its hull, or repaired more of it. */
function damageIn({ result }: BattleInfo, { bossId, hpMax }: Boss): number {
  const boss = result[0].heroDataArr2!.find((unit) => unit?.heroId === groupOf(bossId))!;
  return Math.max(0, Math.round(((boss.hp - boss._hp!) / boss.hpMax) * hpMax));
}

/** The first place of each band. */
const FIRSTS = [1, 2, 3, 4, 11, 51];

/** Rewards by band; the first drop of each table. */
const BOSS_DROPS = 91_000;
const WEEK_DROPS = 92_000;

interface Fought {
  challengeCount: number;
  /** The best fight's. */
  maxDefHurt: number;
  /** That of all fights and sweeps, once there was more than one. */
  allHurt?: number;
}

const foughtBy = (player: Player, bossId: number): Fought => ({
  challengeCount: 0,
  maxDefHurt: 0,
  ...(player.data.userData.userBossMap as Record<number, Partial<Fought>>)[bossId],
});

/** Takes a try, and its price once the free ones are used up. */
function takeTry(player: Player, bossId: number): void {
  const { challengeCount } = foughtBy(player, bossId);
  const price = PRICES[challengeCount - FREE];
  if (price) player.spend([{ id: DIAMOND, num: price }]);
  else if (challengeCount >= FREE) refuse(NO_TRIES);
  player.changeUser({ userBossMap: { [bossId]: { challengeCount: challengeCount + 1 } } });
  tell(player, Deed.guildBossFight);
  tell(player, Deed.bossFight);
}

const bossOf = (player: Player) => guildOf(player).guildBossMap!;

/** What the player has done to a boss. */
function damageTo(player: Player, bossId: number): number {
  const { allHurt, maxDefHurt } = foughtBy(player, bossId);
  return allHurt ?? maxDefHurt;
}

// ---- Rankings

/** Each boss has so much more hull than the one before it. */
const TOUGHER = 3;

/** What the guild has done to a boss. */
function damageByAll(player: Player, bossId: number): number {
  const { bossId: present, bossHpMap: { hp, hpMax } = { hp: 0, hpMax: 0 } } = bossOf(player);
  if (bossId === present) return hp && hpMax - hp;
  return bossId < present ? Math.round(hpMax / TOUGHER ** (present - bossId)) : 0;
}

ranking(RankType.guildBoss, {
  contestants(player, { bossId = bossOf(player).bossId }) {
    const own = damageTo(player, bossId);
    return membersWith(player, sharedOut(player, own, damageByAll(player, bossId) - own));
  },
});

/** What the player has done for each guild. */
const damageThisWeek = keptFor(weekly, () => new Map<number, number>());
battlesCountFor(daily, SCENE, 'game.guildHandler.battleEnd');
/** Members do as much as they are active. */
const BY_ACTIVITY = 2_500;
ranking(RankType.guildBossGuilds, {
  contestants: (player) =>
    guildsWith(player, ({ guildId, active = 0 }) => active * BY_ACTIVITY + (damageThisWeek(player).get(guildId) ?? 0)),
});

const itemsOf = (drop: number[]) => chunk(drop, 3).map(([, id, num]) => ({ id: id, num: num }));
const bandsWith = (base: number): Row[] => byPlace(FIRSTS, 0, (band) => ({ reward: itemsOf(dropOf(6 - band, base)) }));
/** A boss pays for its damage when it falls. */
const baseOf = (bossId: number): number => (RICH.includes(BOSSES[bossId - 1]) ? 60 : 40) * bossId;
const WEEK_BASE = 300;
prizes(RankType.guildBossGuilds, 'guildBoss_week', weekly, bandsWith(WEEK_BASE), 'reward', forever);

function hurt(player: Player, boss: Boss, damage: number): ItemAmount[] {
  const { bossId } = boss;
  player.changeUser({ userBossMap: { [bossId]: { allHurt: damageTo(player, bossId) + damage } } });
  const { guildId } = guildOf(player);
  const ofWeek = damageThisWeek(player);
  ofWeek.set(guildId, (ofWeek.get(guildId) ?? 0) + damage);
  if (isEqual(boss, presentBoss(player))) takeHull(player, damage);
  return player.gain([
    { id: GOLD, num: 5_000 + Math.round(damage / 200) },
    { id: 1011, num: 4 },
  ]) as ItemAmount[];
}

/** Once the present boss has none left, the next one comes. */
function takeHull(player: Player, damage: number): void {
  const { bossId, bossHpMap = { hp: 0, hpMax: 0 }, everyDayKillBossCount = 0 } = bossOf(player);
  const left = (bossHpMap.hp || bossHpMap.hpMax) - damage;
  if (left > 0) change(player, { guildBossMap: { bossHpMap: { hp: left } } });
  else {
    const hpMax = Math.round(bossHpMap.hpMax * TOUGHER);
    // The last one comes again.
    const next = {
      bossId: Math.min(bossId + 1, BOSSES.length),
      bossHpMap: { hp: 0, hpMax },
      everyDayKillBossCount: everyDayKillBossCount + 1,
    };
    change(player, { guildBossMap: next });
    const place = placeIn(RankType.guildBoss, player, { bossId });
    payPlace(player, '4_guild141', place, rewardFor(place, bandsWith(baseOf(bossId))));
  }
}

/** What the other members take from the boss's hull in a day. Its end waits for the player. */
const BY_OTHERS = 0.08;

function othersFight(player: Player, days: number): void {
  const { bossHpMap: { hp, hpMax } = { hp: 0, hpMax: 0 } } = bossOf(player);
  const left = hp || hpMax;
  const rest = Math.max(left - Math.round(hpMax * BY_OTHERS * days), Math.round(hpMax * BY_OTHERS));
  if (rest < left && othersIn(player).length > 0) change(player, { guildBossMap: { bossHpMap: { hp: rest } } });
}

/** What somebody has done to the bosses of another guild doesn't count in this one. */
onJoin.push((player) => {
  const fought = player.data.userData.userBossMap as Record<number, Fought>;
  player.changeUser({ userBossMap: mapValues(fought, () => ({ allHurt: 0 })) });
});

/** Members buy it for all. */
const SUPPORT_MOST = 5;
const SUPPORTED: Effect = { what: 'atk', by: 5 };
ruledBy(SCENE, (player) => {
  const { endTimestamp = 0, count = 0 } = guildOf(player).fireSupportMap ?? {};
  return endTimestamp > Date.now() ? { own: times([SUPPORTED], count) } : {};
});

export default feature({
  sample: () => ({ userData: { userBossMap: { 2: { challengeCount: 1, maxDefHurt: 986_400 } } } }),

  newDay(player) {
    const fought = player.data.userData.userBossMap as Record<number, Fought>;
    player.changeUser({ userBossMap: mapValues(fought, () => ({ challengeCount: 0 })) });
    if (!player.data.userData.guildId) return;
    change(player, { guildBossMap: { everyDayKillBossCount: 0 } });
    othersFight(player, refreshDay() - player.day);
  },

  routes: forMembers({
    'game.guildHandler.battle': takes({ bossId: int }, (player, { bossId }) => {
      if (bossId !== bossOf(player).bossId) refuse(TOO_STRONG);
      takeTry(player, bossId);
      fought.set(fightBattle(player, `${SCENE}_${bossId}`, enemies(player)), presentBoss(player));
    }),

    'game.guildHandler.battleEnd': takes({ uuid: text, mapId: text }, (player, { mapId }) => {
      const report = closeBattle(player, SCENE, mapId, true) ?? refuse(TOO_STRONG);
      const boss = fought.get(report)!;
      const { bossId } = boss;
      const damage = damageIn(report, boss);
      const rewards = hurt(player, boss, damage);
      const best = Math.max(damage, foughtBy(player, bossId).maxDefHurt);
      player.changeUser({ userBossMap: { [bossId]: { maxDefHurt: best } } });
      // Whatever was taken from the boss helps the guild.
      return { bWin: true, rewards, totalDamage: damage };
    }),

    'game.guildHandler.sweep'(player) {
      const boss = presentBoss(player);
      const { bossId } = boss;
      if (!foughtBy(player, bossId).challengeCount) refuse(NOT_FOUGHT);
      takeTry(player, bossId);
      return { rewardData: hurt(player, boss, foughtBy(player, bossId).maxDefHurt) };
    },

    'game.guildHandler.fireSupport': takes({ count: oneOf(1) }, (player) => {
      player.spend([SUPPORT]);
      const { endTimestamp = 0, count = 0 } = guildOf(player).fireSupportMap ?? {};
      const isOn = endTimestamp > Date.now();
      const end = (isOn ? endTimestamp : Date.now()) + 2 * HOUR;
      change(player, { fireSupportMap: { endTimestamp: end, count: isOn ? Math.min(SUPPORT_MOST, count + 1) : 1 } });
    }),
  }),

  tables: {
    guildConfig: Object.entries({
      daily_challenge_chance: [FREE],
      daily_challenge_pay_chance: [PRICES.length],
      daily_challenge_cost: PRICES.map((num) => ({ id: DIAMOND, num })),
      daily_boss_defeat_limit: [BEATEN_MANY],
      atk_buff_cost: [SUPPORT],
      atk_buff_last: [2],
      atk_buff_effect: [added([SUPPORTED])],
      atk_buff_stack_limit: [SUPPORT_MOST],
    }).map(([id, value]) => ({ id, value })),
    guildBoss: BOSSES.map((monster, i) => ({
      id: i + 1,
      npc: groupOf(i + 1),
      monster,
      level: membersOf(groupOf(i + 1)).find(({ bid }) => bid === groupOf(i + 1))!.lv,
      skill_desc: '',
      bonus_type: RICH.includes(monster) ? 1 : 0,
      defeat_reward: `reward_${i + 1}`,
      mapid: fieldOf(SCENE, i + 1),
    })),
    guildBossReward: byPlace(FIRSTS, 0, (band) =>
      Object.fromEntries(BOSSES.map((_, i) => [`reward_${i + 1}`, BOSS_DROPS + i * 10 + band])),
    ),
    guildBossWeek: byPlace(FIRSTS, 0, (band) => ({ reward: WEEK_DROPS + band })),
    drop: [
      ...BOSSES.flatMap((_, i) =>
        FIRSTS.map((_, band) => ({ id: BOSS_DROPS + i * 10 + band, drop: dropOf(6 - band, baseOf(i + 1)) })),
      ),
      ...FIRSTS.map((_, band) => ({ id: WEEK_DROPS + band, drop: dropOf(6 - band, WEEK_BASE) })),
    ],
  },

  texts: {
    '4_guild141': ['公会首领', 'Guild boss'],
    guildBoss_week: ['公会首领·周榜', 'Guild boss of the week'],
    '3_battleEnd15': ['公会首领', 'Guild boss'],
    guild_boss_help: [
      '公会成员合力挑战首领，所有人的伤害都会累计。\n击败当前首领后，公会将迎战下一个。\n每天有免费次数，用完后可消耗星钻继续挑战。\n当天挑战过首领后，即可扫荡。',
      'All members fight the same boss, and everyone’s damage counts.\nOnce it falls, the next one awaits the guild.\nSome fights a day are free, more cost diamonds.\nOnce you have fought a boss today, you can sweep it.',
    ],
    '4_guild121': ['我的排名 {0}', 'Your rank {0}'],
    '4_guild128': ['危险等级 {0}', 'Danger {0}'],
    '4_guild129': ['公会榜', 'Guilds'],
    '4_guild130': ['请先击败前面的首领', 'Beat the previous bosses first'],
    '4_guild134': ['今日挑战次数已用完', 'No fights are left for today'],
    '4_guild136': ['伤害榜', 'Damage'],
    '4_guild138': ['今日挑战过一次后才能扫荡', 'Fight it once today before you sweep it'],
    '11_guild26': ['免费 {0}  付费 {1}', 'Free {0}  Paid {1}'],
    '7_guild52': [
      '花费 <img src="{0}" width=30 height=30/> {1} 再挑战一次吗？（还可购买 {2} 次）',
      'Fight again for <img src="{0}" width=30 height=30/> {1}? ({2} left today)',
    ],
    '7_guild53': [
      '花费 <img src="{0}" width=30 height=30/> {1} 再扫荡一次吗？（还可购买 {2} 次）',
      'Sweep again for <img src="{0}" width=30 height=30/> {1}? ({2} left today)',
    ],
    '7_guild54': [
      '花费 <img src="{0}" width=30 height=30/> {1} 为全体成员提供火力支援，攻击 +{2}%，持续 {3} 小时？',
      'Support all members for <img src="{0}" width=30 height=30/> {1}? Attack +{2}% for {3}h',
    ],
    '7_guild58': ['以最高伤害 {0} 进行扫荡？', 'Sweep with your best damage, {0}?'],
    '7_guild81': [
      `公会今日已击败至少${BEATEN_MANY}个首领，还要继续挑战吗？`,
      `Your guild has beaten at least ${BEATEN_MANY} bosses today. Do you want to fight on?`,
    ],
    '7_guild82': ['继续', 'Go on'],
    '7_guild220': [
      '支援已达上限 +{2}%。花费 <img src="{0}" width=30 height=30/> {1} 延长时间？',
      'Support is at its highest, +{2}%. Make it last longer for <img src="{0}" width=30 height=30/> {1}?',
    ],
    '4_WARORDER33': ['购买成功', 'Bought'],
  },

  codes: {
    [NO_TRIES]: ['今日挑战次数已用完', 'No fights are left for today'],
    [NOT_FOUGHT]: ['今日挑战过一次后才能扫荡', 'Fight it once today before you sweep it'],
    [TOO_STRONG]: ['这个首领还不能挑战', 'This boss can’t be fought now'],
  },
});

function dropOf(share: number, base: number): number[] {
  return [10_000, GOLD, base * share * 100, 10_000, DIAMOND, Math.round((base * share) / 10), 10_000, 6, base * share];
}
