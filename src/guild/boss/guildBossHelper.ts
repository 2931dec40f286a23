/*
 * Registers how a guild boss battle starts, ends and returns to its screen. The start and the end
 * each send a request and pass on a failure. After the end is settled, an event tells open screens
 * of the fight, so that they can update.
 */
import type { BattleResultData } from '@/battle/BattleInfo';
import { battleModes, type Settlement } from '@/battle/battleModes';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { askOr } from '@/net/ask';
import { guildScreen } from '@/player/guildScreen';
import { openWanted } from '@/ui/screens/openScreen';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.GUILD_BOSS_BATTLE]: [fought: BattleResultData];
  }
}

/** The battles against the guild's boss; what they did to it comes with the guild's changes. */
battleModes[BATTLE_SCENE.GUILD_BOSS] = {
  start({ guildBossInfo }, failed) {
    askOr('game.guildHandler.battle', guildBossInfo!, undefined, failed);
  },

  end({ battleInfo, uuid, mapId }, settled, failed) {
    const done = (settlement: Settlement): void => {
      // Settling comes first, so listeners to the event find the battle already settled.
      settled(settlement);
      // Only the last result is passed on; without battle info or results there is no event.
      const fought = battleInfo?.result.at(-1);
      if (fought) EventManager.Event.emit(EventKeyEnum.GUILD_BOSS_BATTLE, fought);
    };
    askOr<Settlement>('game.guildHandler.battleEnd', { uuid, mapId }, ({ result }) => done(result!), failed);
  },

  back(_place, _settlement, done) {
    openWanted(guildScreen('guildBossPrefab'), 'TopFullScreen', done);
  },
};
