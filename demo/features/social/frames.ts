import type { Reached } from '../../deeds';
import { feature, table } from '../../feature';
import { DELETED } from '../../merge';
import type { Player } from '../../player';
import { Way } from '../../sources';
import { chaptersCleared } from '../mainline/mainline';

/*
 * The frames around the players' heads. They come with what has been reached, and the timed one goes with it.
 */

declare module '../../player' {
  interface UserData {
    headFrame: number;
    headframeMap: Record<string, number>;
  }
}

const [USUAL, CAMPAIGN, PALACE] = [1, 2, 3];
const CHAPTERS = 3;

const EARNED: Record<number, Reached> = {
  [CAMPAIGN]: (player) => Number(chaptersCleared(player) >= CHAPTERS),
  [PALACE]: ({ data, gameId, userId }) => Number(userId in (data.arenaLevelData.palaceUserMap?.[gameId] ?? {})),
};

function giveAndTake(player: Player): void {
  const { headframeMap, headFrame } = player.data.userData;
  for (const [id, isEarned] of Object.entries(EARNED)) {
    if (Boolean(isEarned(player)) === id in headframeMap) continue;
    const isLost = id in headframeMap;
    player.changeUser({
      headframeMap: { [id]: isLost ? DELETED : 1 },
      ...(isLost && headFrame === Number(id) && { headFrame: USUAL }),
    });
  }
}

export default feature({
  sample: () => ({ userData: { headframeMap: { [CAMPAIGN]: 1 } } }),
  settled: giveAndTake,

  tables: {
    headframeConfig: table(
      ['id', 'name', 'default', 'time_limit', 'name_desc', 'desc', 'jump_id'],
      [
        [USUAL, 'frame_1', 1, 0, 'looks_headFrame', '', 0],
        [CAMPAIGN, 'frame_2', 0, 0, 'looks_headFrame', 'looks_frameCampaign', Way.campaign],
        [PALACE, 'frame_3', 0, 1, 'looks_headFrame', 'looks_framePalace', Way.arena],
      ],
    ),
  },

  texts: {
    looks_headFrame: ['头像框', 'Frame'],
    looks_frameCampaign: [`通关主线第${CHAPTERS}章获得`, `Finish chapter ${CHAPTERS} of the campaign`],
    looks_framePalace: ['进入跨服对决的荣耀殿堂获得', 'For a place in the palace of the duel'],
  },
});
