import { Invoke } from '@/core/services';
import { GuildGifts } from './GuildGifts';

declare module '@/core/tables' {
  interface Tables {
    guildBoss: {
      id: number;
      npc: number;
      /** The unit that it looks like. */
      monster: number;
      level: number;
      skill_desc: string;
      bonus_type: number;
      /** Its column of table `guildBossReward`. */
      defeat_reward: string;
    };
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    /** The player's fights against the guild's bosses, by boss. */
    userBossMap: Record<string, { challengeCount?: number; maxDefHurt?: number }>;
  }
}

export interface GuildBossEntry {
  id: number;
  monsterGroup: number;
  monsterID: number;
  level: number;
  skill_desc: string;
  bonus_type: number;
  /** The one that the guild is fighting. */
  select: boolean;
  defeat_reward: string;
}

/** What the guild store says of the bosses, which the guild fights one after another. */
export abstract class GuildBosses extends GuildGifts {
  private bosses: GuildBossEntry[] = [];
  private nowBossIndex = 0;

  /** The present boss: the guild has beaten those before it. */
  getGuildBossId(): number {
    return this.getData()?.guildBossMap?.bossId ?? 0;
  }

  /** All bosses with the present one marked, read anew. */
  getAllGuildBossData(): GuildBossEntry[] {
    const current = this.getGuildBossId();
    this.bosses = [];
    this.nowBossIndex = 0;
    Invoke.Config.get('guildBoss') &&
      Invoke.Config.forEachTable('guildBoss', (row, index) => {
        const { npc, monster, ...boss } = row.getInfo();
        const select = boss.id === current;
        if (select) this.nowBossIndex = index;
        this.bosses.push({ ...boss, monsterGroup: npc, monsterID: monster, select });
      });
    return this.bosses;
  }

  /** As they were last read. */
  getAllGuildBossDatas(): GuildBossEntry[] {
    return this.bosses;
  }

  getNowBossIndex(): number {
    return this.nowBossIndex;
  }

  getGuildBossData(id: number): GuildBossEntry | undefined {
    return this.bosses.find((boss) => boss.id === id);
  }

  /** The present one has hit points again before anybody has hurt it, so they don't tell. */
  getIsKillBoss(id: number): boolean {
    return id < this.getGuildBossId();
  }

  /** A boss as letters name it: which one it is, counted from 1, and the unit that it looks like. */
  getMailGuildBossId(id: number): { index: number; id: number } | undefined {
    const row = Invoke.Config.getRow('guildBoss', { key: 'id', value: id, isAllowRowNull: true });
    return row ? { index: row.getRowIndex() + 1, id: row.getValFromColName('monster') } : undefined;
  }
}
