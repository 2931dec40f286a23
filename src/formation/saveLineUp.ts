import { battleDataHelper, type SavedQueues } from '@/player/battleDataHelper';
import type { CurEmbattleParam } from './EmbattleParam';
import { lineUpKey } from './loadLineUp';
import { withoutTaken } from './withoutTaken';

/**
 * Saves a line-up where it was loaded from. Queues that it doesn't have, or that are null, stay as they are saved, but for
 * what the line-up has taken from them.
 */
export function saveLineUp(param: CurEmbattleParam, list: SavedQueues, done: () => void, failed?: () => void): void {
  const key = lineUpKey(param);
  const given = list.filter((queue) => queue !== null);
  const others = battleDataHelper.getBattleData(key).slice(list.length);
  const rest = others.map((queue) => queue && withoutTaken(queue, given));
  battleDataHelper.setBattleData({ ...key, list: [...list, ...rest] }, done, failed);
}
