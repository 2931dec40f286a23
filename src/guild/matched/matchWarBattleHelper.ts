import { battleModes, type Settlement } from '@/battle/battleModes';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { askOr } from '@/net/ask';
import { guildScreen } from '@/player/guildScreen';
import { openWanted } from '@/ui/screens/openScreen';
import { openMatchWar } from './openMatchWar';

/** The battles against the members of the enemy's guild. */
battleModes[BATTLE_SCENE.GUILD_WAR_NEW] = {
  start({ guildWarInfo }, failed) {
    askOr('game.newGVGHandler.battle', guildWarInfo!, undefined, failed);
  },

  end({ mapId }, settled, failed) {
    askOr<Settlement>('game.newGVGHandler.battleEnd', { mapId }, ({ result }) => settled(result ?? {}), failed);
  },

  back(_place, _settlement, done) {
    openWanted(guildScreen(), 'TopFullScreen', () => {
      done();
      if (Invoke.userData.getUserInfo().guildId) openMatchWar(() => {});
    });
  },
};
