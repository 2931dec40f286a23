/*
 * Shows one arena unit in detail: card, power, attributes, skills and the chips in its slots. The
 * attributes are computed from the unit's level and star, while the chips are read anew from the
 * arena state. A SIMULATE_SKILL event redraws only the chips, which keeps the popup current after
 * a choice in the chip chooser.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/player/PropertyMgr';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import '@/units/cells/heroItemPrefab';
import { getHeroBaseAttr, stepTo } from '@/units/data/heroGrowth';
import { GetHeroSkillArryById } from '@/units/data/heroSkills';
import '@/units/level/varkonHeroAttrItem';
import '@/units/skills/skillPrefab';
import './simulateChipSkillItemPrefab';
import { type ArenaHero, simulateHelper as arena } from './simulateHelper';
import type { simulatePreviewChipPrefab } from './simulatePreviewChipPrefab';

const CHOOSER = 'mainScene/prefabs/ActivityPrefab/simulate/simulatePreviewChipPrefab';

/** What a unit of the arena can, with its chip skills; "touch" only shows them. */
@component('simulateHerosDetailsPrefab')
export class simulateHerosDetailsPrefab extends Popup {
  private hero: ArenaHero | null = null;
  private activityId = 0;
  /**
   * With "touch" the change button only shows a message; with any other value it opens the
   * chooser.
   */
  private mode = '';

  setData(hero: ArenaHero, activityId: number, mode = ''): void {
    [this.hero, this.activityId, this.mode] = [hero, activityId, mode];
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    Invoke.Event.on(EventKeyEnum.SIMULATE_SKILL, this.showChips, this);
    this.updateUI();
  }

  protected updateUI(): void {
    if (!this.hero) return;
    const { id, star, level, combat } = this.hero;
    const { _heroItemPrefab, _power, _attrs, _skills } = this.$ui;
    _heroItemPrefab.$heroItemPrefab.setData({ id, star, lv: level, isShowName: true });
    _power.$Label.string = `${combat}`;
    const attributes = getHeroBaseAttr(id, level, stepTo(level), star);
    const names = Object.keys(Invoke.PropertyMgr.propertyShowData);
    // The rows follow the names in propertyShowData, and an attribute that the unit lacks is
    // listed as 0.
    _attrs.$ScrollViewE.setDatas(names.map((name) => ({ name, value: attributes[name] ?? 0 })));
    const of = { heroID: id, hero_level: level, hero_star: star, sync_level: 0, showName: true };
    _skills.$ScrollViewE.setDatas(GetHeroSkillArryById(id).map((_, index) => ({ index, ...of })));
    this.showChips();
  }

  private showChips(): void {
    if (!this.hero) return;
    // Fetched again by id, because this.hero is the object given on opening and its skill array
    // does not follow later choices.
    const { skill } = arena.getHero(this.activityId, this.hero.id);
    this.$ui._chips.$ScrollViewE.setScrollviewDatas(skill);
  }

  _onBtnChangeTouchEnd(): void {
    if (this.mode === 'touch') TooltipText.i18nShow('7_activity181');
    else openScreen<simulatePreviewChipPrefab>(CHOOSER, 'Canvas', this.activityId, this.hero!);
  }
}
