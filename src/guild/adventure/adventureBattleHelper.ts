import { battleModes } from '@/battle/battleModes';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import '@/formation/EmbattleParam';
import { openWanted } from '@/ui/screens/openScreen';
import { type AdventureFight, guildAdventureHelper } from './guildAdventureHelper';

declare module '@/formation/EmbattleParam' {
  interface EmbattleModes {
    guildAdvInfo?: AdventureFight;
  }
}

const HALL = 'mainScene/prefabs/guildPrefab/guildPrefab';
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
    openWanted(HALL, 'TopFullScreen', () => openWanted(MAP, 'Canvas', done));
  },
};
