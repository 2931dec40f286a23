/*
 * Draws the places of honour of a ranking, in a big and a small form. RankCell keeps the data and
 * draws what both share, the portrait, name and server, and leaves the place and the score to its
 * subclasses. Data and start may come in either order: setData draws only a cell that has started,
 * and start draws what has arrived by then.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { playerName } from '@/player/playerName';
import { showServer } from '@/player/showServer';
import { ActivityHelper } from '@/timed/ActivityHelper';
import type { RankEntry } from '@/timed/activityRequests';
import { Diza } from '@/ui/screens/Diza';
import { rankKindOf } from './rankKinds';

const PORTRAITS = '$bundleRes/public/userImageBust/';

/** The base of the places of honour in an activity's ranking; a place without an entry is still free. */
abstract class RankCell extends Diza {
  private entry?: RankEntry | null;
  /**
   * Stays 0 until setData is called, and updateUI draws nothing for 0.
   */
  private place = 0;
  private activityId = 0;

  setData(entry: RankEntry | null | undefined, place: number, activityId: number): void {
    [this.entry, this.place, this.activityId] = [entry, place, activityId];
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  /**
   * Looked up at each use, so the texts follow the activity that setData gave last.
   */
  protected get kind() {
    return rankKindOf(ActivityHelper.getActivityInfoById(this.activityId)?.type);
  }

  private updateUI(): void {
    const { entry, place } = this;
    if (!place) return;
    const { _level, _info, _bust, _labName, _labServer } = this.$ui;
    _level.active = !entry;
    _info.active = Boolean(entry);
    // A free place shows its number too, so this stands before the return.
    this.showPlace(place);
    if (!entry) return;
    Invoke.Loader.loadSpriteFrameOr(PORTRAITS + entry.bust, `${PORTRAITS}1`, _bust.$Sprite);
    _labName.$Label.string = playerName(entry.nickname);
    showServer(_labServer, entry.gameId, '5_serverName');
    this.showScore(entry);
  }

  protected abstract showPlace(place: number): void;
  protected abstract showScore(entry: RankEntry): void;
}

/** One of the first three. */
@component('combatRankBigItemPrefab')
export class combatRankBigItemPrefab extends RankCell {
  protected showPlace(place: number): void {
    // Switches the other two off as well, so a cell that gets a new place keeps no old background:
    // for place 2, _bgRank1 and _bgRank3 go dark.
    for (const own of [1, 2, 3]) this.$ui[`_bgRank${own}`].active = own === place;
  }

  protected showScore({ integral }: RankEntry): void {
    this.$ui._labScore.$i18nLabel.init(this.kind.score, [integral]);
  }
}

/** One of those behind them. */
@component('combatRankSmallItemPrefab')
export class combatRankSmallItemPrefab extends RankCell {
  protected showPlace(place: number): void {
    this.$ui._labRank.$Label.string = `${place}`;
  }

  /**
   * The big form puts the score inside one text, while this one has a label for the caption and
   * another for the bare number.
   */
  protected showScore({ integral }: RankEntry): void {
    this.$ui._labCaption.$i18nLabel.init(this.kind.caption);
    this.$ui._labScore.$Label.string = `${integral}`;
  }
}
