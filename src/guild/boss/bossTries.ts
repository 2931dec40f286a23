import type { ItemAmount } from '@/bag/ItemAmount';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { asToastPrefab, type ToastOptions } from '@/player/asToastPrefab';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { guildSetting } from '../core/guildSettings';

declare module '../core/guildSettings' {
  interface GuildSettings {
    /** How often a day a player can fight each boss: free of charge, and then for a price. */
    daily_challenge_chance: readonly [number];
    daily_challenge_pay_chance: readonly [number];
    /** What each of the latter costs, all in the item of the first. */
    daily_challenge_cost: readonly ItemAmount[];
    /** After how many bosses in one day members are asked whether they want more. */
    daily_boss_defeat_limit: readonly [number];
  }
}

const { GUILD_BOSS } = BATTLE_SCENE;
const NO_TRIES = '4_guild134';
const TOO_FEW = '4_wish23';

export interface Tries {
  /** Of today, against that boss. */
  used: number;
  /** What the day begins with. */
  free: number;
  freeLeft: number;
  paidLeft: number;
}

export function triesAt(bossId: number): Tries {
  const used = Invoke.userData.getUserInfo().userBossMap?.[bossId]?.challengeCount ?? 0;
  const [free = 0] = guildSetting('daily_challenge_chance');
  const [paid = 0] = guildSetting('daily_challenge_pay_chance');
  return { used, free, freeLeft: Math.max(0, free - used), paidLeft: paid - Math.max(0, used - free) };
}

/** Opens the line-up for a fight against the guild's boss, once the player agrees to what that costs. */
export function challengeBoss(): void {
  if (BattlingDataMgr.checkBackBattling(GUILD_BOSS)) return;
  const bossId = Invoke.guildData.getGuildBossId();
  const tries = triesAt(bossId);
  warnOfLimit(() => {
    if (tries.freeLeft) fight(bossId);
    else if (tries.paidLeft > 0) askPrice(tries, '7_guild52', { maxWidth: 405 }, () => fight(bossId));
    else TooltipText.i18nShow(NO_TRIES);
  });
}

/** Takes what the player's best fight against the boss brings, without another fight; `swept` sends the request. */
export function sweepBoss(swept: () => void): void {
  const bossId = Invoke.guildData.getGuildBossId();
  const tries = triesAt(bossId);
  warnOfLimit(() => {
    const best = Invoke.userData.getUserInfo().userBossMap?.[bossId]?.maxDefHurt ?? 0;
    if (!tries.used || !(tries.freeLeft || tries.paidLeft > 0)) TooltipText.i18nShow(NO_TRIES);
    else if (tries.freeLeft) asToastPrefab.show('7_guild58', [Math.trunc(Number(best))], { left: true }, swept);
    else askPrice(tries, '7_guild53', {}, swept);
  });
}

/** The guild may have done enough for today. */
function warnOfLimit(goOn: () => void): void {
  const fallen = Invoke.guildData.getData()?.guildBossMap?.everyDayKillBossCount ?? 0;
  const [limit = Number.POSITIVE_INFINITY] = guildSetting('daily_boss_defeat_limit');
  if (fallen < limit) goOn();
  else asToastPrefab.show('7_guild81', [], { btnLabel: '7_guild82', left: true }, goOn);
}

function askPrice({ used, free, paidLeft }: Tries, question: string, options: ToastOptions, paid: () => void): void {
  const prices = guildSetting('daily_challenge_cost');
  const cost = { id: prices[0].id, num: prices[used - free].num };
  askCost(question, cost, [paidLeft], options, paid);
}

/** A question with a price, whose picture and number come first in the text. */
export function askCost(
  question: string,
  { id, num }: ItemAmount,
  params: readonly (string | number)[],
  options: ToastOptions,
  paid: () => void,
): void {
  const picture = Invoke.Config.getRowAttr('item', 'id', id, 'img') ?? '';
  asToastPrefab.show(question, [picture, `${num}`, ...params], { icon: [picture], left: true, ...options }, () => {
    if (Invoke.Bag.getPropertyCount(id) < num) TooltipText.i18nShow(TOO_FEW);
    else paid();
  });
}

function fight(bossId: number): void {
  const boss = Invoke.guildData.getGuildBossData(bossId);
  if (!boss) return;
  CurEmbattleMgr.goEmbattle({ battleScene: GUILD_BOSS, npcGroup: boss.monsterGroup, guildBossInfo: { bossId } });
}
