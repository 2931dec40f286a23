/*
 * Previews the ranking screen with a fetched rank list and one reward band.
 */
import { getLocalRankList } from '@/rankings/rankList';
import { rankSinglePrefab } from '@/rankings/rankSinglePrefab';
import { sample } from '../../../../tools/preview/sample';

const bands = [{ min_rank: 1, max_rank: 1, reward: [{ id: 3, num: 500 }] }];

export default sample((node) =>
  getLocalRankList({ type: 4 }, ({ rankList, rank, integral }) => {
    const texts = { scoreName: '5_rankSingle2', helpText: 'build_rank_tips' };
    // The list arrives through a callback, and the node may be gone by then.
    if (node.isValid) node.getComponent(rankSinglePrefab)!.setData(rankList, bands, { rank, integral }, texts);
  }),
);
