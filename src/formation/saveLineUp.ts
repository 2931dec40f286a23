import { battleDataHelper, type SavedQueues } from '@/player/battleDataHelper';
import type { CurEmbattleParam } from './EmbattleParam';
import { lineUpKey } from './loadLineUp';

/** Saves a line-up where it was loaded from. Queues that it doesn't have, or that are null, stay as they are saved. */
export function saveLineUp(param: CurEmbattleParam, list: SavedQueues, done: () => void, failed?: () => void): void {
  const key = lineUpKey(param);
  const others = battleDataHelper.getBattleData(key).slice(list.length);
  battleDataHelper.setBattleData({ ...key, list: [...list, ...others.map(() => null)] }, done, failed);
}
