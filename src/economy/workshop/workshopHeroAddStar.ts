/*
 * Shows that a facility's units have improved, with the sum of their stars and their bonus before
 * and after, and below that the unit which the facility features. `show` hands the pairs, old
 * value first, to the base view and then fills the featured part.
 */
import { basisInPercent } from '@/core/MathTool';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/units/data/heroData';
import '@/bag/itemIconPrefab';
import { FacilityRiseView } from './FacilityRiseView';
import type { StarRise } from './facilityRises';
import { featuredHero, sumHeroes } from './facilitySpeeds';

/** Better units work in a facility; tells also whom it features. */
@component('workshopHeroAddStar')
export class workshopHeroAddStar extends FacilityRiseView<StarRise> {
  protected show(rise: StarRise): void {
    this.showRise(
      rise.addSpeedItemId,
      [rise.starSumOld, rise.starSumNew],
      [sumHeroes(rise.heroAddSpeedListOld), sumHeroes(rise.heroAddSpeedListNew)],
    );
    this.showFeatured(rise.facilitiesId);
  }

  private showFeatured(facilitiesId: number): void {
    const { _featured, _itemIconPrefab, _labUpHeroName, _richtextIsGet, _richtextAdd } = this.$ui;
    const featured = featuredHero(facilitiesId);
    _featured.active = featured !== null;
    // With no featured unit that part is hidden, so its old content does not matter.
    if (!featured) return;
    const { heroId, ratio } = featured;
    // Looks through the units held now; the result picks between two texts.
    const isOwned = Object.values(Invoke.heroData.getMap()).some(({ id }) => id === heroId);
    _itemIconPrefab.$itemIconPrefab.setData({ id: heroId });
    _labUpHeroName.$i18nLabel.init(Invoke.Card.GetNameById(heroId));
    _richtextIsGet.$i18nLabel.init(`3_workshopHeroAddStar${isOwned ? 3 : 2}`);
    _richtextAdd.$i18nLabel.init('sys_star_tips', [basisInPercent(ratio)]);
  }
}
