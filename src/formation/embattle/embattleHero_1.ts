import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { EmbattleHeroInfo } from '../EmbattleHeroInfo';
import { HeroLayer } from './HeroLayer';

/** The middle layer of a unit's cell: its head in the frame of its rarity. */
@component('embattleHero_1')
export class embattleHero_1 extends HeroLayer {
  protected show(info: EmbattleHeroInfo): void {
    super.show(info);
    const { Card, Loader } = Invoke;
    const { _imgColor, _imgHead } = this.$ui;
    const frame = `$bundleRes/public/preload/cardMin/img_color_min_${Card.GetRarityById(info.id)}`;
    Loader.loadSpriteFrame(frame, _imgColor.$Sprite);
    const head = Card.GetHeroResourceById(info.skin || info.id);
    Loader.loadSpriteFrame(`$bundleRes/public/heroHead/${head}`, _imgHead.$Sprite);
  }
}
