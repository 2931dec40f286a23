/*
 * Fills the popup about one unit of the hunt with its power, role, attributes, skills and traits.
 * The numbers come from a preview record, so the popup also works for a unit that is only offered.
 * In that case the caller passes the traits, and otherwise they are gathered from the hunt's data.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/player/PropertyMgr';
import { PopupView } from '@/ui/screens/Popup';
import { toTableAttr } from '@/units/data/attributes';
import { GetHeroSkillArryById } from '@/units/data/heroSkills';
import '@/units/level/varkonHeroAttrItem';
import '@/units/skills/skillPrefab';
import './huntCallHeroPrefab';
import { huntData } from './huntData';
import './huntHerosCharacteristicPrefab';
import { huntHeroData } from './huntHeroData';
import './huntTraits';

interface Details {
  heroId: number;
  /** The traits of somebody who is only offered. */
  buffs?: readonly number[];
}

/** A unit's own traits, and those that were bought for it or for all. */
function traitsOf(heroId: number): number[] {
  const { heroMap = {}, buyBuffArr = [] } = huntData.getHuntInfo() ?? {};
  // Bought traits count only for recruited units, so a stranger gets none, not even those for all.
  if (!heroMap[heroId]) return [];
  // A purchase without a hero id is for all. With own trait 11, 20 bought for all and 21 for
  // another unit, the result is 11 and 20.
  const bought = buyBuffArr.filter((trait) => !trait.heroId || trait.heroId === heroId);
  return [...(heroMap[heroId].buffArr ?? []), ...bought.map(({ charId }) => charId)];
}

/** What a unit is and can in the hunt. */
@component('huntHerosDetailsPrefab')
export class huntHerosDetailsPrefab extends PopupView<Details> {
  protected show({ heroId, buffs = traitsOf(heroId) }: Details): void {
    const { _huntCallHeroPrefab, _power, _role, _attrs, _skills, _traits, _noTraits } = this.$ui;
    const { attr = {}, combat = 0, level, star } = huntHeroData.getHuntHeroPreview(heroId);
    _huntCallHeroPrefab.$huntCallHeroPrefab.setData({ heroId });
    _power.$Label.string = `${Math.floor(combat)}`;
    _role.$i18nLabel.init(Invoke.Card.GetLocationById(heroId));

    const own = toTableAttr(attr);
    const names = Object.keys(Invoke.PropertyMgr.propertyShowData);
    // The property table decides which rows appear and in what order; an attribute that the unit
    // lacks shows as 0.
    _attrs.$ScrollViewE.setDatas(names.map((name) => ({ name, value: own[name] ?? 0 })));
    const of = { heroID: heroId, hero_level: level, hero_star: star, sync_level: 0, showName: true };
    _skills.$ScrollViewE.setDatas(GetHeroSkillArryById(heroId).map((_, index) => ({ index, ...of })));

    _traits.$huntTraits.setData(buffs.map((charId) => ({ charId, heroId })));
    _noTraits.active = buffs.length === 0;
  }
}
