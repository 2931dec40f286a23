import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { HOUR } from '@/core/TimeTool';
import {
  type AdventureMapView,
  type AdventureSlot,
  type AdventureStageRow,
  adventureMap,
  beaten,
  EnemyType,
  OPEN_RULES,
  type SlotOpenRule,
} from './adventureMap';
import { type AdventureMessage, adventureMessages, type MessageType, placeName } from './adventureRecords';
import { stateOfGuild } from './adventureState';
import { adventureSetting, guildAdventureHelper } from './guildAdventureHelper';

declare module '@/core/tables' {
  interface Tables {
    /** The first value is the reward. */
    guild_adv_treasure: { id: number; type: number; value: readonly ItemAmount[] };
  }
}

export interface AdventureStageEntry extends AdventureStageRow {
  /** Whether the stage before it was cleared often enough. */
  isOpen: boolean;
}

export interface AdventureTreasureEntry {
  id: number;
  reward: ItemAmount;
}

/** What the tables and the guild's record say of the adventure. */
export class guildAdventureData {
  static readonly getRecordMapName = placeName;

  static openJudgeData(): readonly SlotOpenRule[] {
    return OPEN_RULES;
  }

  static getMapData(): AdventureMapView {
    return adventureMap();
  }

  static getMapDataByPosXy(key: string): AdventureSlot | undefined {
    return adventureMap().mapData.find(({ keyId }) => keyId === key);
  }

  static getStageCfg(): AdventureStageEntry[] {
    const { clearCountMap = {} } = stateOfGuild();
    return stages().map((stage) => ({
      ...stage,
      isOpen: (clearCountMap[stage.id - 1] ?? 0) >= stage.clear_limit,
    }));
  }

  /** What the boxes of the present stage can hold. */
  static getTreasureCfg(): AdventureTreasureEntry[] {
    const type = adventureMap().stageInfo?.treasure_type;
    if (!type) return [];
    const rows = Invoke.Config.getRowInfos('guild_adv_treasure', 'type', type);
    return rows.map(({ id, value }) => ({ id, reward: value[0] }));
  }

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

  /** What members have done, the newest first; 0 for all of them, and for all kinds. */
  static getLastMessage(limit = 0, kind: MessageType | 0 = 0): AdventureMessage[] {
    const messages = adventureMessages(kind);
    return limit ? messages.slice(0, limit) : messages;
  }

  /** The fights that the player has left today. */
  static getAdventureChallengeNum(): number {
    return guildAdventureHelper.getCurrentAdventureId() ? guildAdventureHelper.getFightsLeft() : 0;
  }

  /** The boxes that the player can open: one for each beaten guard, and some for a boss that fell soon. */
  static getBoxRewardNum(): number {
    const player = guildAdventureHelper.getUserGuildAdventureData();
    const { beginTime = 0, killBossTime = 0, killMemberList = [] } = stateOfGuild();
    if (!player || !guildAdventureHelper.getCurrentAdventureId()) return 0;
    const { openBoxCount = 0, guardRewardBoxCount = 0 } = player;
    const ofGuards = Math.min(adventureSetting('guard_chest_limit')[0], beaten(EnemyType.guard));
    const boxes = Math.max(0, ofGuards - openBoxCount);
    const { userId } = Invoke.userData.getUserInfo();
    if (guardRewardBoxCount > 0 || !beaten(EnemyType.boss) || !killMemberList.includes(userId!)) return boxes;
    const hours = Math.ceil((killBossTime - beginTime) / HOUR);
    const rewards = adventureSetting('clear_time_reward');
    const reached = adventureSetting('clear_time').findIndex((limit, i) => hours <= limit && rewards[i]);
    return boxes + (rewards[reached] ?? 0);
  }
}

const stages = (): AdventureStageRow[] => Invoke.Config.getRowInfos('guild_adv_stage');

const least = (values: number[]): number => (values.length ? Math.min(...values) : 0);
