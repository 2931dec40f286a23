/*
 * Presents a whole unit on a full page: portrait, stars, combat value, main attributes and skills.
 * The figures come from one record that heroDataHelper builds for the atlas, not from a copy the
 * player owns, so units never met can be shown as well. The buttons lead on to the profile, the
 * introduction, the viewing screen and a trial fight, each with the id of the unit on the page.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { JumpManager } from '@/player/JumpManager';
import '@/player/attrLine';
import { FullView } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import '@/ui/widgets/starsPrefab';
import '../cells/heroRaceAndName';
import type { heroIntroduction } from '@/social/introduction/heroIntroduction';
import { showPortrait } from '../cells/showPortrait';
import { heroDataHelper } from '../data/heroDataHelper';
import { GetHeroSkillArryById } from '../data/heroSkills';
import { MAIN_ATTRS } from '../results/showGrowth';
import type { SkillOf } from '../skills/skillPrefab';
import type { HeroIndexRow } from './handbookData';
import type { handbookDataPrefab } from './handbookDataPrefab';
import type { heroViewingPrefab } from './heroViewingPrefab';

export interface AtlasPage {
  config: HeroIndexRow;
  /** "heroIntroduction" when that screen has opened the page: it needs no way back there. */
  type?: string;
}

const SCREENS = 'mainScene/prefabs/';

/** All about a unit, whether the player has it or not, as it is at its best. */
@component('handbookInfoPrefab')
export class handbookInfoPrefab extends FullView<AtlasPage> {
  protected show({ config: { id }, type }: AtlasPage): void {
    const { _heroRaceAndName, _lihuiSpine, _imgHeroStand, _starsPrefab, _txt_power, _txt_location, _skills } = this.$ui;
    // Stars, level, combat and attributes are all read from this one record, so they describe the
    // same state of the unit.
    const unit = heroDataHelper.getHandbookHeroData(id);
    _heroRaceAndName.$heroRaceAndName.setData({ id });
    showPortrait(id, _lihuiSpine, _imgHeroStand);
    _starsPrefab.$starsPrefab.setStar(unit.star);
    _txt_power.$Label.string = `${unit.combat ?? 0}`;
    _txt_location.$i18nLabel.init(Invoke.Card.GetLocationById(id));
    for (const [i, name] of MAIN_ATTRS.entries()) {
      // The record is keyed by what PropertyMgr makes of the name, while the attribute line takes
      // the name unchanged. An attribute that is missing shows as 0.
      const value = unit.attr?.[Invoke.PropertyMgr.toUpperCase(name)] ?? 0;
      this.$ui[`_node_attr${i}`].$attrLine.setData({ name, value });
    }
    const of = { heroID: id, hero_level: unit.level, hero_star: unit.star, sync_level: 0, showName: true };
    // A cell gets the place of its skill, not the skill itself: three skills give the indexes 0, 1
    // and 2, each with the same unit, level and star.
    _skills.$ScrollViewE.setDatas(GetHeroSkillArryById(id).map((_, index): SkillOf => ({ index, ...of })));
    this.$ui._btnIntroduction.active = type !== 'heroIntroduction';
  }

  _onBtnProfileTouchEnd(): void {
    openScreen<handbookDataPrefab>(`${SCREENS}handbookPrefab/handbookDataPrefab`, 'Canvas', this.data!.config.id);
  }

  _onBtnIntroductionTouchEnd(): void {
    openScreen<heroIntroduction>(`${SCREENS}heroIntroduction/heroIntroduction`, 'TopFullScreen', {
      id: this.data!.config.id,
    });
  }

  _onBtnViewTouchEnd(): void {
    openScreen<heroViewingPrefab>(`${SCREENS}heroPrefab/heroViewingPrefab`, 'Canvas', this.data!.config.id);
  }

  _onBtnTryTouchEnd(): void {
    // The command and its argument travel in one string, for unit 1001 "tryUnit,1001".
    JumpManager.cmdOpen(`tryUnit,${this.data!.config.id}`);
  }
}
