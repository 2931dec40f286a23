import { ENUM_PVE_TYPE } from '@/modes/pve/hub/pveHelper';
import { feature } from '../../feature';
import { COIN } from '../../hunt';

/*
 * The way into the hunt, and the words of its maps.
 */

const HUNT = 109;

export default feature({
  tables: {
    fb_config: [{ type: ENUM_PVE_TYPE.HUNT, show_reward: [COIN], show_tips: 'hunt_promise' }],
    jump: [
      {
        id: HUNT,
        unlock_id: HUNT,
        icon: 'pve',
        name: 'hunt_title',
        parentType: 'TopFullScreen',
        prefabPath: 'mainScene/prefabs/huntPrefab/huntMain/huntMainPrefab',
      },
    ],
  },

  texts: {
    hunt_promise: ['猎币与宝物', 'Coins and treasures'],
    fb_hunt_tips: [
      '每期猎场共有四张地图，每周一重置。先定级并招募机体，再进入地图。\n完成一个事件后，周围的迷雾会散开。击败首领即可通关地图。\n特性、宝物与阵营等级会让狩猎机体更强。\n每周结束时，未领取的奖励通过邮件发放。',
      'Each week brings four maps. Be graded and recruit units first, then enter a map.\nEvery event that is done lifts the fog around it. Beat the boss to clear the map.\nTraits, treasures and race levels make your hunting units stronger.\nRewards that are unclaimed when the week ends come by mail.',
    ],
    '9_hunt_52': ['{0}天后开启', 'Opens in {0}d'],
    '9_hunt_95': ['需先通关上一张地图', 'Clear the previous map first'],
    '9_hunt_107': ['可以讨伐了！', 'Ready to be hunted!'],
    '5_huntHeroNull': ['队伍中没有可出战的机体，是否前往编队？', 'Nobody in the line-up can fight. Choose units now?'],
  },
});
