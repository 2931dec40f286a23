import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import '@/player/headPrefab';
import { playerName } from '@/player/playerName';
import { showServer } from '@/player/showServer';

type Named = Readonly<Record<'_headPrefab' | '_labName' | '_labServer', Node>>;

/** The player's own place, 0 for none, and `null` as long as it isn't known. */
export function showOwnRank(label: Node, rank: number | null = 0): void {
  if (rank) label.$Label.string = `${rank}`;
  else label.$i18nLabel.init(rank === null ? '' : '4_FORTRESS10');
}

/** Stands over what the player's place brings: whoever has none yet sees what the last places do. */
export const titleOwnReward = (label: Node, rank = 0): void =>
  label.$i18nLabel.init(rank ? 'rank_ownReward' : 'rank_lastReward');

/** Who the player is, on the nodes of an `OwnRank` of the kit. */
export function showSelf(ui: Record<string, Node>): void {
  const { _headPrefab, _labName, _labServer } = ui as Named;
  const user = Invoke.userData.getUserInfo();
  _headPrefab.$headPrefab.setData(user);
  _labName.$Label.string = playerName(user.nickname);
  showServer(_labServer, Invoke.userData.getGameId());
}
