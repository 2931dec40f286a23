import { Invoke } from '@/core/services';
import { adventureSetting, guildAdventureHelper, stateOfGuild } from './guildAdventureHelper';

declare module '@/core/tables' {
  interface Tables {
    guild_adv_stage: { id: number; guild_level_limit: number; clear_limit: number; needed_active: number };
    guild_adv_enemy: { enemy_id: number; enemy_type: EnemyType };
  }
}

declare module '@/guild/core/GuildRecord' {
  interface GuildRecord {
    adventureData?: AdventureGuildState;
  }
}

export interface AdventureGuildState {
  /** The stage that was started last. */
  advMapId?: number;
  beginTime?: number;
  /** What starting a stage costs. */
  moralePoint?: number;
  mapData?: Record<string, { clear?: number; enemyId?: number }>;
  /** Who gets boxes for the boss, and when it fell. */
  killMemberList?: number[];
  killBossTime?: number;
}

enum EnemyType {
  guard = 3,
  boss,
}

const HOUR = 3_600_000;

/** What the tables and the guild's record say of the adventure. */
export class guildAdventureData {
  /** The guild level from which on there are adventures. */
  static getAdventureUnlockLv(): number {
    return least(stages().map(({ guild_level_limit }) => guild_level_limit));
  }

  /** What the cheapest of the stages costs that are open from the start. */
  static getLeastMoralePoint(): number {
    return least(
      stages()
        .filter(({ clear_limit }) => !clear_limit)
        .map(({ needed_active }) => needed_active),
    );
  }

  /** The fights that the player has left today. */
  static getAdventureChallengeNum(): number {
    const player = guildAdventureHelper.getUserGuildAdventureData();
    if (!player || !guildAdventureHelper.getCurrentAdventureId()) return 0;
    return Math.max(0, adventureSetting('daily_challenge')[0]! - (player.battleCount ?? 0));
  }

  /** The boxes that the player can open: one for each beaten guard, and some for a boss that fell soon. */
  static getBoxRewardNum(): number {
    const player = guildAdventureHelper.getUserGuildAdventureData();
    const { beginTime = 0, killBossTime = 0, killMemberList = [] } = stateOfGuild();
    if (!player || !guildAdventureHelper.getCurrentAdventureId()) return 0;
    const { openBoxCount = 0, guardRewardBoxCount = 0 } = player;
    const ofGuards = Math.min(adventureSetting('guard_chest_limit')[0]!, beaten(EnemyType.guard));
    const boxes = Math.max(0, ofGuards - openBoxCount);
    const { userId } = Invoke.userData.getUserInfo();
    if (guardRewardBoxCount > 0 || !beaten(EnemyType.boss) || !killMemberList.includes(userId!)) return boxes;
    const hours = Math.ceil((killBossTime - beginTime) / HOUR);
    const rewards = adventureSetting('clear_time_reward');
    const reached = adventureSetting('clear_time').findIndex((limit, i) => hours <= limit && rewards[i]);
    return boxes + (rewards[reached] ?? 0);
  }
}

const stages = () => {
  const table = Invoke.Config.get('guild_adv_stage');
  return Array.from({ length: table?.size() ?? 0 }, (_, i) => table!.getRow(i)!.getInfo());
};

const least = (values: number[]): number => (values.length ? Math.min(...values) : 0);

/** How many enemies of that type the guild has beaten. */
function beaten(type: EnemyType): number {
  const typeOf = (id?: number) => id && Invoke.Config.getRowAttr('guild_adv_enemy', 'enemy_id', id, 'enemy_type');
  return Object.values(stateOfGuild().mapData ?? {}).filter(({ clear, enemyId }) => clear && typeOf(enemyId) === type)
    .length;
}
