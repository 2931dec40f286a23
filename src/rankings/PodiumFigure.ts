/*
 * Draws one place of a podium: the background of its rank, and either the player who stands there
 * or a sign that the place is waiting. `setData` keeps what it is given, and `updateUI` draws from
 * that, at `start` or at once if the place has already started. Subclasses add the score through
 * `showScore`, and a touch opens the player's card.
 */
import type { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import type { Written } from '@/core/written';
import type { pvpPointsRaceUserInfo } from '@/modes/card/pvpPointsRaceUserInfo';
import { playerName } from '@/player/playerName';
import { showServer } from '@/player/showServer';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';

const PORTRAITS = '$bundleRes/public/heroPictureBattle/';
const UNKNOWN = '2404';
const CARD = 'mainScene/prefabs/pvpPointsRaceUserInfo/pvpPointsRaceUserInfo';
const PLACES = [1, 2, 3];

interface Figure {
  userId: number;
  nickname: Written;
  level?: number;
  gameId?: number;
  flag?: string;
}

/** The base of places on a podium that show the player's picture; without an entry a place waits for somebody. */
export abstract class PodiumFigure<Entry extends Figure, Info = unknown> extends Diza {
  protected rankInfo?: Entry | null;
  protected rank = 0;
  protected rankData?: Info;

  setData(rankInfo: Entry | null | undefined, rank: number, rankData: Info): void {
    [this.rankInfo, this.rank, this.rankData] = [rankInfo, rank, rankData];
    // Before the start the data is only kept; `start` draws it then.
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  updateUI(): void {
    const { rankInfo, rank } = this;
    const { _imgUserImage, _nodeInfo, _labWaitRank, _labLevel, _labServerId, _labNick } = this.$ui;
    for (const place of PLACES) {
      const isOwn = place === rank;
      // Each rank has two background nodes: rank 2 shows `_imgBgRank2` and `_imgBgRank22` and
      // hides those of 1 and 3. With rank 0 all six are hidden.
      this.$ui[`_imgBgRank${place}`].active = this.$ui[`_imgBgRank${place}${place}`].active = isOwn;
    }
    _imgUserImage.active = _nodeInfo.active = Boolean(rankInfo);
    // Before it has got a place, it isn't known whether anybody stands there.
    _labWaitRank.active = !rankInfo && rank > 0;
    if (!rankInfo) return;
    _labLevel.$Label.string = `Lv.${rankInfo.level ?? 1}`;
    showServer(_labServerId, rankInfo.gameId, '5_serverName');
    _labNick.$Label.string = playerName(rankInfo.nickname);
    this.showScore(rankInfo);
    // An empty flag counts as missing too, hence `||`.
    this.showPortrait(rankInfo.flag || '1');
  }

  protected abstract showScore(entry: Entry): void;

  protected showPortrait(flag: string): void {
    const name = Invoke.Config.getRowAttr('headiconConfig', 'id', flag, 'name', true) ?? UNKNOWN;
    // `UNKNOWN` steps in twice: above for a flag without a name in the table, here as the second
    // path handed to the loader.
    Invoke.Loader.loadSpriteFrameOr(PORTRAITS + name, PORTRAITS + UNKNOWN, this.$ui._imgUserImage.$Sprite);
  }

  _onBtnLookTouchEnd(): void {
    if (this.rankInfo)
      openScreen<pvpPointsRaceUserInfo>(CARD, 'Canvas', { userId: this.rankInfo.userId, ...this.lineUp });
  }

  /** Whose line-up the card shows, if not the usual one. */
  protected get lineUp(): { scene?: BATTLE_SCENE; mode?: BATTLE_MODE } {
    // With nothing added, the card gets the `userId` alone. A subclass that overrides this passes
    // its scene and mode along with it.
    return {};
  }
}
