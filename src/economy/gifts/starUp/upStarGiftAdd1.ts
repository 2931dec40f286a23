import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/ui/widgets/starsPrefab';
import { Popup } from '@/ui/screens/Popup';

const ART = '$bundleRes/public/';

/** Asks whether the player means this unit. */
@component('upStarGiftAdd1')
export class upStarGiftAdd1 extends Popup {
  private confirmed?: () => void;

  setData(heroId: number, confirmed: () => void, isFinal = false): void {
    this.confirmed = confirmed;
    const { Card, Loader } = Invoke;
    const { _name, _starsPrefab, _race, _color, _hero, _text, _final } = this.$ui;
    const star = Card.GetStarById(heroId);
    const name = Card.GetNameById(heroId);
    _name.$i18nLabel.init(name);
    _text.$i18nLabel.init('8_upStarGift_13', [`<LAN>${name}</LAN>`]);
    _final.active = isFinal;
    _starsPrefab.$starsPrefab.setStar(star);
    Loader.loadSpriteFrame(`${ART}preload/raceIcon/${Card.GetRaceById(heroId)}`, _race.$Sprite);
    Loader.loadSpriteFrame(`${ART}preload/card/img_color_${Card.GetHeroColoreByStar(star)}`, _color.$Sprite);
    Loader.loadSpriteFrame(`${ART}heroBust/${Card.GetHeroResourceById(heroId)}`, _hero.$Sprite);
  }

  _onBtnOkTouchEnd(): void {
    this.node.destroy();
    this.confirmed?.();
  }

  _onBtnCancelTouchEnd(): void {
    this.node.destroy();
  }
}
