import { i18nSprite } from '@/core/i18nSprite';
import { Invoke } from '@/core/services';
import { OfferPanel } from '@/economy/recharge/OfferPanel';
import { component } from '@/engine';
import { type WeeklyType, weeklyHeroHelper } from './weeklyHeroHelper';
import './weeklyHeroItemPrefab';

/** The packs of the week: for units, or for the player's growth. */
@component('weeklyHeroPrefab')
export class weeklyHeroPrefab extends OfferPanel {
  static readonly settings = ['type'];
  type: WeeklyType = 1;

  setData(type: WeeklyType): void {
    this.type = type;
    this.updateUI();
  }

  protected show(): void {
    const { type } = this;
    const { _title, _bg, _scrollview } = this.$ui;
    _title.getComponent(i18nSprite)!.string = `avtivity/weeklyHero/title${type}`;
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/bg/weeklyHeroPrefab_bg_${type}`, _bg.$Sprite);
    _scrollview.$ScrollViewE.setScrollviewDatas(weeklyHeroHelper.getConfigByType(type), type);
  }
}
