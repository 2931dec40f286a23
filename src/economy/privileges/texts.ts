/*
 * Registers the Chinese and English texts of the privilege and monthly card screens under the keys
 * that their labels use.
 */
import { i18nMgr } from '@/core/i18nMgr';

// Each pair is Chinese first, then English. `{0}` takes the first parameter given to `init`, such
// as the price in `grandPrivilegePrefab`.
i18nMgr.addOwnTexts({
  privilege_list: ['专属特权', 'Privileges'],
  privilege_grand: ['至尊特权', 'Grand privilege'],
  privilege_charge: ['充值特权', 'Top-up privilege'],
  privilege_look: ['查看奖励', 'Rewards'],
  privilege_renew: ['续期 ￥{0}', 'Renew ￥{0}'],
  privilege_days: ['持续30天', 'For 30 days'],
  privilege_15days: ['持续15天', 'For 15 days'],
  privilege_daily: ['持续30天，每日奖励：', 'For 30 days, and every day:'],
  privilege_desc: [
    '购买后30天内享受全部特权，重复购买可延长时间。',
    'All of it for 30 days; buying again adds 30 more.',
  ],
  monthlyCard_1: ['月卡', 'Monthly card'],
  monthlyCard_2: ['尊享月卡', 'Premium card'],
  monthlyCard_daily: ['每日奖励', 'Every day'],
  monthlyCard_claimed: ['今日已领取', 'Claimed today'],
  monthlyCard_activate: ['激活', 'Activate'],
  monthlyCard_rules: ['说明', 'Rules'],
  monthlyCard_desc: [
    '累计充值达到要求后可激活月卡，激活后30天内每日可领取奖励。',
    'Top up enough to activate the card; it then brings a reward on each of 30 days.',
  ],
});
