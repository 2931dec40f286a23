import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';

/** The features that some entries wait for. */
export const HALL_UNLOCKS = { interior: 223, lab: 224, adventure: 225 } as const;

type Rule = readonly [isOn: () => unknown, label: string];

const guild = () => Invoke.guildData;
const count = (type: Red) => () => ReminderProxy.getReminderCount(type);

/** What each entry of the hall has to say, the most urgent first. */
const RULES = {
  build: [
    [() => guild().getActiveBoxRed(), '7_guild201'],
    [() => guild().getBuildRed(), '7_guild56'],
    [() => guild().getRed(), '7_guild8'],
  ],
  welfare: [
    [() => guild().getGiftsRed(), '7_guild7'],
    [() => guild().getLucketGiftsRed(), '7_guild27'],
  ],
  boss: [[() => guild().getBossRed(), '7_guild55']],
  war: [
    [count(Red.GuildNewWarChallenge), '7_guild55'],
    [count(Red.GuildNewWarReward), '7_guild201'],
  ],
  seasonWar: [
    [() => guild().getWarSignUpRed(), '7_guild99'],
    [() => guild().getWarApplyCommanderMapRed(), '7_guild8'],
    [() => guild().getWarClearCountRed(), '7_guild86'],
  ],
  interior: [
    [() => guild().getInteriorUpRed(), '7_guild202'],
    [() => guild().getInteriorRed(), '7_guild201'],
    [() => guild().getInteriorGoRed(), '7_guild203'],
  ],
  adventure: [
    [() => guild().getAdventureBoxRed(), '9_guild_61'],
    [() => guild().getAdventureChallengeRed(), '9_guild_62'],
  ],
} satisfies Record<string, readonly Rule[]>;

export type HallEntry = keyof typeof RULES;
export const HALL_ENTRIES = Object.keys(RULES) as HallEntry[];

/** The text key on the entry's badge; nothing if nothing waits there. */
export function hallBadge(entry: HallEntry): string | undefined {
  const unlock = (HALL_UNLOCKS as Partial<Record<HallEntry, number>>)[entry];
  if (unlock && !UnlockManager.getInstance().isUnlockByCfgId(unlock)) return undefined;
  return RULES[entry].find(([isOn]) => isOn())?.[1];
}
