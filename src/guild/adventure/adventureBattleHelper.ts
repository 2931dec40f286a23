/*
 * Plugs the guild adventure into the shared battle modes when imported. Starting and ending a
 * fight are passed on to the adventure helper, while going back reopens the guild screen and then
 * the map.
 */
import { battleModes } from '@/battle/battleModes';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import '@/formation/EmbattleParam';
import { guildScreen } from '@/player/guildScreen';
import { openWanted } from '@/ui/screens/openScreen';
import { type AdventureFight, guildAdventureHelper } from './guildAdventureHelper';

declare module '@/formation/EmbattleParam' {
  interface EmbattleModes {
    guildAdvInfo?: AdventureFight;
  }
}

const MAP = 'mainScene/prefabs/guildPrefab/guildAdventure/guildAdventureMapPrefab';

/** The battles of the guild's adventure. */
battleModes[BATTLE_SCENE.GUILD_ADV] = {
  start({ guildAdvInfo }, failed) {
    guildAdventureHelper.battle(guildAdvInfo!, undefined, failed);
  },

  end(_battle, settled, failed) {
    guildAdventureHelper.battleEnd(({ result }) => settled(result ?? {}), failed);
  },

  back(_place, _settlement, done) {
    // Without a guild id the map is left out, and `done` is handed to the guild screen directly.
    const isMember = Boolean(Invoke.userData.getUserInfo().guildId);
    openWanted(guildScreen(), 'TopFullScreen', isMember ? () => openWanted(MAP, 'Canvas', done) : done);
  },
};
