import { CharTool } from '@/core/CharTool';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy, recountWith } from '@/player/ReminderProxy';
import { recountWhenDue } from '@/player/recountWhenDue';
import { UnlockManager } from '@/player/UnlockManager';
import { guildAdventureData } from '../adventure/guildAdventureData';
import { guildAdventureHelper } from '../adventure/guildAdventureHelper';
import { waitingBoxes } from './activeBoxes';
import { canDonateFree } from './donation';
import { GuildBosses } from './GuildBosses';
import { GiftType } from './GuildGifts';
import { type GuildRecord, Position } from './GuildRecord';
import { GUILD_UNLOCKS, guildSetting } from './guildSettings';
import { interiorTasks, nextInteriorLevel, TaskStatus } from './interior';

declare module '@/player/serverRedData' {
  interface ServerRedFlags {
    guildRedMap?: { newMemberRed?: boolean };
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    guildGiftRecordMap: { dailyReceiveHeartGiftCount?: number; dailyReceiveLuckyGiftCount?: number };
  }
}

/** What in the guild waits for the player: each of these answers 1 or 0. */
export abstract class GuildReds extends GuildBosses {
  /** Applications that the player may decide on. */
  getRed(): number {
    const { guildRedMap } = Invoke.serverRedData.getServerRedData();
    return this.when(
      (guild) => leads(guild) && (guildRedMap?.newMemberRed || Object.values(guild.applyMap ?? {}).some(isSet)),
    );
  }

  /** The server has told of an application, or by now the guild's record or the open list says who waits. */
  setApplicationRed(newMemberRed: boolean): void {
    Invoke.serverRedData.getServerRedData().guildRedMap = { newMemberRed };
    ReminderProxy.changeValue(Red.Guild);
  }

  /** Gifts of others to claim. */
  getGiftsRed(): number {
    const { dailyReceiveHeartGiftCount: hearts = 0, dailyReceiveLuckyGiftCount: lucky = 0 } =
      Invoke.userData.getUserInfo().guildGiftRecordMap ?? {};
    return this.when(
      () =>
        hearts < guildSetting('gift_type1_num_day')[0] &&
        lucky < guildSetting('gift_type2_num_day')[0] &&
        this.getGuildAllGift().some((gift) => !gift.isGetRewards && this.isLeft(gift)),
    );
  }

  /** Lucky gifts to send. */
  getLucketGiftsRed(): number {
    return this.when(() => {
      const held = this.gifts.luckyGiftNumMap?.[Invoke.userData.getUserInfo().userId!] ?? {};
      return this.getGuildGiftByType(GiftType.lucky).some(({ line }) => held[line.id]);
    });
  }

  getBossRed(): number {
    const fought = Invoke.userData.getUserInfo().userBossMap?.[this.getGuildBossId()]?.challengeCount ?? 0;
    return this.when(() => fought < guildSetting('daily_challenge_chance')[0]);
  }

  getBuildRed(): number {
    return this.when(canDonateFree);
  }

  getActiveBoxRed(): number {
    return this.when(() => !guildAdventureHelper.isCalculateTime() && waitingBoxes().length > 0);
  }

  /** Interior tasks with rewards to take. */
  getInteriorRed(): number {
    return this.whenOpen('interior', () => hasTasks(TaskStatus.finished));
  }

  /** Interior tasks to accept. */
  getInteriorGoRed(): number {
    return this.whenOpen('interior', () => hasTasks(TaskStatus.open));
  }

  getInteriorUpRed(): number {
    return this.whenOpen('interior', () => {
      const next = nextInteriorLevel();
      if (!next) return false;
      const { exp } = Invoke.userData.getUserInfo().guildInteriorData!;
      return exp >= next.exp && Invoke.Bag.getPropertyCount(next.cost.id) >= next.cost.num;
    });
  }

  /** An adventure to start or to fight in. */
  getAdventureChallengeRed(): number {
    return this.whenOpen('adventure', (guild) => {
      if (guildAdventureHelper.isCalculateTime()) return false;
      if (guildAdventureHelper.getCurrentAdventureId()) return guildAdventureData.getAdventureChallengeNum() > 0;
      const morale = guild.adventureData?.moralePoint ?? 0;
      const isUnlocked = guild.level >= guildAdventureData.getAdventureUnlockLv();
      return leads(guild) && isUnlocked && morale >= guildAdventureData.getLeastMoralePoint();
    });
  }

  getAdventureBoxRed(): number {
    return this.whenOpen('adventure', () => guildAdventureData.getBoxRewardNum() > 0);
  }

  /** The hall doesn't lead to what is still locked. */
  private whenOpen(part: keyof typeof GUILD_UNLOCKS, test: (guild: GuildRecord) => boolean): number {
    return UnlockManager.getInstance().isUnlockByCfgId(GUILD_UNLOCKS[part]) ? this.when(test) : 0;
  }

  private when(test: (guild: GuildRecord) => boolean): number {
    const guild = this.getData();
    return guild && Invoke.userData.getUserInfo().guildId && test(guild) ? 1 : 0;
  }

  private isLeft({ uuid, giftId }: { uuid: string; giftId: number }): boolean {
    const claims = Object.keys(this.gifts.recordMap?.[uuid] ?? {}).length;
    return claims === 0 || claims < (this.getGuildGiftById(giftId)?.gift_num ?? 0);
  }
}

const leads = ({ position }: GuildRecord): boolean => position === Position.master || position === Position.submaster;

const hasTasks = (wanted: TaskStatus): boolean =>
  Object.values(interiorTasks()).some(({ status }) => status === wanted);

const isSet = (entry: unknown): boolean =>
  Boolean(entry) && !(typeof entry === 'object' && CharTool.isEmptyObject(entry!));

const REDS = {
  [Red.Guild]: 'getRed',
  [Red.GuildGifts]: 'getGiftsRed',
  [Red.GuildSendLuchetGifts]: 'getLucketGiftsRed',
  [Red.GuildBossChallenge]: 'getBossRed',
  [Red.GuildBuildDonate]: 'getBuildRed',
  [Red.GuildActiveBox]: 'getActiveBoxRed',
  [Red.GuildInterior]: 'getInteriorRed',
  [Red.GuildInteriorGo]: 'getInteriorGoRed',
  [Red.GuildInteriorUpLevel]: 'getInteriorUpRed',
  [Red.GuildAdventureChallenge]: 'getAdventureChallengeRed',
  [Red.GuildAdventureBox]: 'getAdventureBoxRed',
  [Red.GuildWar]: 'getWarApplyCommanderMapRed',
  [Red.GuildWarSignUp]: 'getWarSignUpRed',
  [Red.GuildWaring]: 'getWarClearCountRed',
  [Red.GuildWarTask]: 'getWarTaskRed',
} as const;

for (const [type, method] of Object.entries(REDS)) {
  ReminderProxy.registerCommand(Number(type), () => Invoke.guildData[method]());
}
recountWith('guildInteriorData', Red.GuildInterior, Red.GuildInteriorUpLevel, Red.GuildInteriorGo);
recountWith('guildAdventureData', Red.GuildAdventureBox, Red.GuildAdventureChallenge);
recountWith('userBossMap', Red.GuildBossChallenge);
recountWith('guildGive', Red.GuildBuildDonate);
recountWith('guildActiveReceiveList', Red.GuildActiveBox);
recountWith('guildGiftRecordMap', Red.GuildGifts);
recountWhenDue(
  'guildInteriorData',
  () => Object.values(interiorTasks()).map(({ finishTime = 0 }) => finishTime),
  Red.GuildInterior,
);
recountWhenDue(
  null,
  () => [guildAdventureHelper.getEndTime().valueOf(), guildAdventureHelper.getNextStart()],
  Red.GuildAdventureChallenge,
  Red.GuildAdventureBox,
  Red.GuildActiveBox,
);
// Donations and the next interior level cost items.
EventManager.Event.on(EventKeyEnum.change_bag_propertyList, () => {
  ReminderProxy.changeValue(Red.GuildBuildDonate);
  ReminderProxy.changeValue(Red.GuildInteriorUpLevel);
});
