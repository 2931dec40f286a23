import { BATTLE_SCENE } from '@/battle/BattleGNS';
import { battleModes, type Settlement } from '@/battle/battleModes';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { openWanted } from '@/ui/openScreen';

const SCREEN = 'mainScene/prefabs/guildPrefab/guildBossPrefab';

const ask = <T>(name: string, data: object, done: (result: T) => void, failed: (reply: RouteResponse) => void): void =>
  Invoke.Net.request<T>(`game.guildHandler.${name}`, data, (reply) => {
    if (reply.code === 200) done(reply.result as T);
    else failed(reply);
  });

/** The battles against the guild's boss; what they did to it comes with the guild's changes. */
battleModes[BATTLE_SCENE.GUILD_BOSS] = {
  start({ guildBossInfo }, failed) {
    ask('battle', guildBossInfo!, () => {}, failed);
  },

  end({ battleInfo, uuid, mapId }, settled, failed) {
    const done = (settlement: Settlement): void => {
      settled(settlement);
      const fought = battleInfo?.result.at(-1);
      if (fought) EventManager.Event.emit(EventKeyEnum.GUILD_BOSS_BATTLE, fought);
    };
    ask('battleEnd', { uuid, mapId }, done, failed);
  },

  back(_place, _settlement, done) {
    openWanted(SCREEN, 'TopFullScreen', done);
  },
};
