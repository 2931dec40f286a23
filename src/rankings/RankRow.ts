import type { Node } from '@/engine';
import '@/player/headPrefab';
import { playerName } from '@/player/playerName';
import { showServer } from '@/player/showServer';
import { DizaView } from '@/ui/screens/DizaView';
import type { RankEntry } from './rankList';

/** Places with a medal. */
const MEDALS = [1, 2, 3];

type Places = Readonly<Record<`_rankImg${1 | 2 | 3}` | '_labRank', Node>>;

/** A medal for the first three, the number for all others. */
export function showPlace(ui: Record<string, Node>, rank: number, text = `${rank}`): void {
  const places = ui as Places;
  for (const medal of MEDALS) places[`_rankImg${medal}` as '_rankImg1'].active = medal === rank;
  places._labRank.active = !MEDALS.includes(rank);
  places._labRank.$Label.string = text;
}

/**
 * The base of the rows of a ranking of players; they add the score:
 *
 *     @component('bossRankItemPrefab')
 *     export class bossRankItemPrefab extends RankRow {
 *       protected showScore({ integral }: RankEntry) { this.$ui._labScore.$Label.string = wholeScore(integral); }
 *     }
 *
 * The kit has the look as `RankRow`.
 */
export abstract class RankRow<Info = unknown> extends DizaView<RankEntry, Info> {
  protected show(entry: RankEntry): void {
    const { _headPrefab, _labName, _labServer } = this.$ui;
    _headPrefab.$headPrefab.setData({ ...entry, isClickShowInfo: !entry.bRobot });
    showPlace(this.$ui, entry.rank);
    _labName.$Label.string = playerName(entry.nickname);
    showServer(_labServer, entry.gameId);
    this.showScore(entry);
  }

  protected abstract showScore(entry: RankEntry): void;
}
