/*
 * Draws the card of a unit in the hunt from its hero id. Name, race and portrait belong to the
 * hero, while star and level come from the hunt's settings and are the same on every card. The
 * star also picks the frame and, if high enough, a moving effect.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { UnitCard } from '@/units/cells/UnitCard';
import '@/ui/widgets/starsPrefab';
import '@/units/data/CardManager';
import { huntNumber } from './huntData';

declare module '@/engine/core/node' {
  interface Node {
    readonly $huntCallHeroPrefab: huntCallHeroPrefab;
  }
}

/**
 * Paths are joined from this root, a folder and a value: a small card of race 3 loads
 * '$bundleRes/public/preload/race/3'.
 */
const ART = '$bundleRes/public/';
const LARGE = { race: 'preload/raceIcon/', frame: 'preload/card/img_color_', bust: 'heroBust/' };
const SMALL = { race: 'preload/race/', frame: 'preload/cardMin/img_color_min_', bust: 'heroBustMin/' };
/** From this star on the frame moves, with three effects. */
const SHINING_STAR = 13;

/** Who hunts, with the star and level that all have there; the kit has it as `HuntCard`. */
@component('huntCallHeroPrefab')
export class huntCallHeroPrefab extends UnitCard<{ heroId: number }> {
  static readonly settings = ['isSmall'];

  /**
   * Read while drawing, so a change shows only at the next one.
   */
  isSmall = false;

  /**
   * Drawing doesn't touch the mask here; whoever gives a card another hero sets it again.
   */
  showMask(isShown: boolean): void {
    this.$ui._mask.active = isShown;
  }

  protected show({ heroId }: { heroId: number }): void {
    const { Card, Loader } = Invoke;
    const { _txt_heroName, _labLv, _img_race, _img_heroColor, _img_hero } = this.$ui;
    const star = huntNumber('hero_pram', 0);
    const pictures = this.isSmall ? SMALL : LARGE;
    _txt_heroName.$i18nLabel.init(Card.GetNameById(heroId));
    _labLv.$Label.string = `Lv.${huntNumber('hero_pram', 2)}`;
    Loader.loadSpriteFrame(`${ART}${pictures.race}${Card.GetRaceById(heroId)}`, _img_race.$Sprite);
    Loader.loadSpriteFrame(`${ART}${pictures.frame}${Card.GetHeroColoreByStar(star)}`, _img_heroColor.$Sprite);
    Loader.loadSpriteFrame(`${ART}${pictures.bust}${Card.GetHeroResourceById(heroId)}`, _img_hero.$Sprite);
    this.showStar(star);
    this.shine(star);
  }

  private shine(star: number): void {
    const { _effect } = this.$ui;
    _effect.active = star >= SHINING_STAR;
    // Star 13 plays skill0, 14 skill1, and 15 or more skill2, the last there is.
    if (_effect.active) _effect.$Skeleton.setAnimation(0, `skill${Math.min(star - SHINING_STAR, 2)}`, true);
  }
}
