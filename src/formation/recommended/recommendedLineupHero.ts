import { getItems } from '@/bag/getItems';
import { showItemPicture } from '@/bag/itemPicture';
import { CoinTool } from '@/core/CoinTool';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import type { handbookInfoPrefab } from '@/units/handbook/handbookInfoPrefab';
import { recommendedHelper } from './recommendedHelper';

const PRELOADED = '$bundleRes/public/preload/';
const ATLAS_PAGE = 'mainScene/prefabs/handbookPrefab/handbookInfoPrefab';

interface Group {
  hero_main: readonly number[];
  lineupId: number;
}

/** A recommended unit, with the reward for having it. */
@component('recommendedLineupHero')
export class recommendedLineupHero extends DizaView<number, Group> {
  protected show(heroId: number): void {
    const { Card, Loader } = Invoke;
    const { _imgRace, _imgColor, _imgGrade, _imgHero, _imgMask } = this.$ui;
    const rarity = Card.GetRarityById(heroId);
    Loader.loadSpriteFrame(`${PRELOADED}race/${Card.GetRaceById(heroId)}`, _imgRace.$Sprite);
    Loader.loadSpriteFrame(`${PRELOADED}card/img_color_${rarity}`, _imgColor.$Sprite);
    Loader.loadSpriteFrame(`${PRELOADED}card/img_grade_${rarity}`, _imgGrade.$Sprite);
    Loader.loadSpriteFrame(`$bundleRes/public/heroBust/${Card.GetHeroResourceById(heroId)}`, _imgHero.$Sprite);
    _imgMask.active = !recommendedHelper.isCollected(heroId);
    this.showReward(heroId);
  }

  private showReward(heroId: number): void {
    const { lineupId = 0 } = this.other ?? {};
    const { _btnReward, _imgReward, _labReward } = this.$ui;
    _btnReward.active = recommendedHelper.singleHeroRed({ id: lineupId, heroId }) === 1;
    const [reward] = Invoke.Config.getRowAttr('strategyLineup', 'id', lineupId, 'reward_one', true, true) ?? [];
    if (!_btnReward.active || !reward) return;
    showItemPicture(_imgReward.$Sprite, reward.id, true);
    _labReward.$Label.string = CoinTool.overLength(reward.num);
  }

  _onBtnRewardTouchEnd(): void {
    const claim = { type: 1, lineupId: this.other!.lineupId, heroId: this.data! } as const;
    recommendedHelper.lineupReward(claim, ({ result }) => getItems.show({ getItemList: result?.rewardArr }));
  }

  _onImgHeroTouchEnd(): void {
    const config = Invoke.Config.getRowInfo('heroIndex', 'id', this.data);
    if (config) openScreen<handbookInfoPrefab>(ATLAS_PAGE, 'TopFullScreen', { config });
  }
}
