import type { RankEntry } from '@/activities/framework/activityRequests';
import { combatRankPrefab } from '@/activities/general/combatRank/combatRankPrefab';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showServer } from '@/modes/rank/showServer';
import { Diza } from '@/ui/screens/Diza';
import { openOrTell } from '@/ui/screens/openScreen';

const PORTRAITS = '$bundleRes/public/heroPictureBattle/';
const UNKNOWN = '2404';
const CARD = 'mainScene/prefabs/pvpPointsRaceUserInfo/pvpPointsRaceUserInfo';

/** The ranking of the virtual drill, with its first three on a podium. */
@component('virtualRankPrefab')
export class virtualRankPrefab extends combatRankPrefab {
  protected showRanking(): void {
    super.showRanking();
    for (const place of [1, 2, 3]) {
      const entry = this.rankList.find(({ rank }) => rank === place);
      this.$ui[`_place${place}`]!.getComponent(virtualRankItemPrefab)!.setData(entry, place, this.rankList);
    }
  }
}

/** A place on the podium; without an entry it waits for somebody. */
@component('virtualRankItemPrefab')
export class virtualRankItemPrefab extends Diza {
  private rankInfo?: RankEntry;
  private rank = 0;

  setData(rankInfo: RankEntry | undefined, rank: number, _rankData: unknown): void {
    Object.assign(this, { rankInfo, rank });
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  private updateUI(): void {
    const { rankInfo, rank } = this;
    const { _imgUserImage, _nodeInfo, _labWaitRank, _labLevel, _labServerId, _labNick, _labLike } = this.$ui;
    for (const place of [1, 2, 3]) {
      const isOwn = place === rank;
      this.$ui[`_imgBgRank${place}`]!.active = this.$ui[`_imgBgRank${place}${place}`]!.active = isOwn;
    }
    _imgUserImage.active = _nodeInfo.active = Boolean(rankInfo);
    _labWaitRank.active = !rankInfo;
    if (!rankInfo) return;
    _labLevel.$Label.string = `Lv.${rankInfo.level}`;
    showServer(_labServerId, rankInfo.gameId, '5_serverName');
    _labNick.$Label.string = rankInfo.nickname;
    _labLike.$i18nLabel.init('11_activity166', [rankInfo.integral]);
    this.showPortrait(rankInfo.flag || '1');
  }

  private showPortrait(flag: string): void {
    const sprite = this.$ui._imgUserImage.$Sprite;
    const name = Invoke.Config.getRowAttr('headiconConfig', 'id', flag, 'name', true) ?? UNKNOWN;
    Invoke.Loader.loadSpriteFrame(PORTRAITS + name, sprite, undefined, () => {
      if (this.isValid) Invoke.Loader.loadSpriteFrame(PORTRAITS + UNKNOWN, sprite);
    });
  }

  _onBtnLookTouchEnd(): void {
    if (this.rankInfo) openOrTell(CARD, 'Canvas', { userId: this.rankInfo.userId });
  }
}
