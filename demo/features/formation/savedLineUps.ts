/*
 * Stores the names of presets and copies saved queues from one battle to others. A copy works on
 * what the player has stored, not on queues sent by the client: it filters the source down to
 * units in the bag, checks the chosen queues, and only then writes all targets in a single change.
 */
import type { SavedQueue } from '@/player/EmbattleQueueData';
import { int, listOf, shape, takes, text } from '../../args';
import { feature, refuse } from '../../feature';
import type { Player } from '../../player';

/*
 * The line-ups that players keep outside of battles: names of presets, and copies for the arenas.
 */

const EMPTY = 6102;

/**
 * Hands out the stored array itself, so whoever wants to change it has to copy it first.
 */
const savedBy = (player: Player, scene: number, mode: number): (SavedQueue | null)[] =>
  player.data.userData.commonCountData?.atkAndDefMap?.[`${scene}-${mode}`] ?? [];

/** Units on trial may not fight in the arenas. */
const withOwnUnits = ({ data }: Player, queue: SavedQueue): SavedQueue => ({
  ...queue,
  heroIdAliasList: queue.heroIdAliasList.map((key) => (key && key in data.bagData.heroMap ? key : null)),
});

export default feature({
  routes: {
    'game.currencyHandler.setBattleName': takes(
      { scene: int, mode: int, name: text },
      (player, { scene, mode, name }) => {
        // Names are keyed with an underscore, the queues themselves with a hyphen.
        player.changeUser({ battleDataNameData: { [`${scene}_${mode}`]: name } });
      },
    ),

    'game.currencyHandler.copyBattleData': takes(
      {
        srcScene: int,
        srcMode: int,
        srcIndexArr: listOf(int),
        descArr: listOf(shape({ descScene: int, descMode: int, descIndexArr: listOf(int) })),
      },
      (player, { srcScene, srcMode, srcIndexArr, descArr }) => {
        // Filtered before the check below, so that a queue with nothing but trial units counts as
        // empty. Null queues stay, which keeps the indexes valid.
        const source = savedBy(player, srcScene, srcMode).map((queue) => queue && withOwnUnits(player, queue));
        // One chosen queue that is null, out of range or without units is enough to refuse the
        // whole request, before any target has changed.
        if (!srcIndexArr.every((index) => source[index]?.heroIdAliasList.some(Boolean))) refuse(EMPTY);
        const copies = descArr.map(({ descScene, descMode, descIndexArr }) => {
          // A copy of the target's list, in which queues at indexes that aren't named stay as they
          // were.
          const queues = [...savedBy(player, descScene, descMode)];
          descIndexArr.forEach((index, i) => {
            // Sources and targets are paired by position: `srcIndexArr` `[2, 0]` with
            // `descIndexArr` `[0, 1]` puts queue 2 into place 0 and queue 0 into place 1. A target
            // without a partner is emptied.
            queues[index] = source[srcIndexArr[i]] ?? null;
          });
          return [`${descScene}-${descMode}`, queues];
        });
        player.changeUser({ commonCountData: { atkAndDefMap: Object.fromEntries(copies) } });
      },
    ),
  },

  codes: { [EMPTY]: ['该阵容没有自己的机体', 'None of your own units is in this line-up'] },

  texts: {
    // The guide to the star-map war explains itself with it, too.
    colstar_tips1: [
      '在“阵容”中点击一支队伍即可编辑。预设阵容可以在大多数战斗的编队界面中直接使用，也可以同步到积分赛防守与精英锦标赛阵容。\n星图争霸：队伍沿相连的据点移动和进攻，占领的据点每小时带来积分与奖励。',
      'Tap one of your line-ups to edit it. Presets can be used on the line-up screen of most battles, and copied to the points race and the elite championship.\nStar-map war: teams move and attack from point to point. Every hour, those that you hold bring scores and rewards.',
    ],
    Arraying_04: ['主线阵容', 'Campaign'],
    Arraying_10: ['积分赛防守', 'Points race defence'],
    Arraying_11: ['精英锦标赛', 'Elite championship'],
    Arraying_15: ['将{0}同步到：', 'Copy {0} to:'],
    Arraying_16: ['同步成功', 'Copied'],
    Arraying_17: ['是否重置{0}？', 'Reset {0}?'],
    Arraying_18: ['第1队', 'Team 1'],
    Arraying_19: ['第2队', 'Team 2'],
    Arraying_20: ['第3队', 'Team 3'],
  },
});
