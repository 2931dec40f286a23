/*
 * Previews five bands with falling rewards: 500, 410, 320, 230 and 140 of the first item.
 */
import { rankSingleReward } from '@/rankings/rankSingleReward';
import { sample } from '../../../../tools/preview/sample';

/**
 * The last band has 0 as max_rank, which is below its min_rank.
 */
const places = [
  [1, 1],
  [2, 2],
  [3, 3],
  [4, 10],
  [11, 0],
] as const;

export default sample((node) =>
  node.getComponent(rankSingleReward)!.setData(
    places.map(([min_rank, max_rank], i) => ({
      min_rank,
      max_rank,
      reward: [
        { id: 3, num: 500 - 90 * i },
        { id: 1011, num: 60 - 10 * i },
      ],
    })),
  ),
);
