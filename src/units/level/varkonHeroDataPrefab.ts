/*
 * Shows one unit in full: name, race, attributes, skills, and the level with what the next one
 * takes. LevelPanel holds the unit and handles the presses; it calls updateUI when the unit is set
 * and showGain for each level of a hold. A full update redraws everything at once, while a gain
 * only lets the numbers run and refreshes level and price. Both read selectHeroInfo, which is
 * ahead of the store during a hold.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { wholeAmount } from '@/player/PropertyMgr';
import { countTo } from '@/ui/motion/countTo';
import { openScreen } from '@/ui/screens/openScreen';
import { levelOf } from '@/units/data/heroGrowth';
import { GetHeroSkillArryById } from '@/units/data/heroSkills';
import type { SkillOf } from '@/units/skills/skillPrefab';
import type { ListedUnit } from '../hub/varkonItem';
import { showRaceAndJob } from '../raceAndJob';
import { LevelPanel } from './LevelPanel';
import { levelCap } from './levelRules';
import type { varkonHeroAttrPrefab } from './varkonHeroAttrPrefab';

/**
 * These are the keys of the unit's own attribute map, not table names. The place in the list is
 * also the number of the node, so atk goes to _node_attr1.
 */
const ATTRS = ['hpMax', 'atk', 'def', 'speed'];

/** What a unit is and can, with the way to its next level. */
@component('varkonHeroDataPrefab')
export class varkonHeroDataPrefab extends LevelPanel {
  updateUI(): void {
    const unit: ListedUnit | null = this.selectHeroInfo;
    // The unit may be set before the panel has started; nothing is lost, as start calls this
    // again.
    if (!unit || !this.isStarted) return;
    const { _txt_name, _txt_location, _img_mgs_upgrade, _nodeTry } = this.$ui;
    _txt_name.$i18nLabel.init(Invoke.Card.GetNameById(unit.id));
    _txt_location.$i18nLabel.init('6_pilot_10014', [`<LAN>${Invoke.Card.GetLocationById(unit.id)}</LAN>`]);
    showRaceAndJob(this.$ui, unit.id);
    this.updateHeroAttrInfo();
    this.showSkills(unit);
    this.updateUpLevTouch();
    this.refreshReminderHandler();
    _img_mgs_upgrade.active = !unit.c_isTry;
    _nodeTry.active = Boolean(unit.c_isTry);
  }

  private showSkills(unit: ListedUnit): void {
    const skills = GetHeroSkillArryById(unit.id).map((_, index): SkillOf => {
      const { id: heroID, level: hero_level, star: hero_star, syncLevel: sync_level } = unit;
      return { index, heroID, hero_level, hero_star, sync_level, showName: true };
    });
    this.$ui._skills.$ScrollViewE.setDatas(skills);
  }

  /**
   * gainOne calls this for each level of a hold, so the level text and the unit's item keep up
   * without a full updateUI.
   */
  protected updateUpLevTouch(): void {
    super.updateUpLevTouch();
    const unit = this.selectHeroInfo;
    if (!unit || !this.isStarted) return;
    this.$ui._varkonItem.$varkonItem.setData(unit);
    this.$ui._txt_level.$i18nLabel.init('6_varkon_10018', [levelOf(unit), levelCap(unit)]);
  }

  protected showGain(): void {
    this.updateHeroAttrInfo(true);
  }

  /** With `animate` only the numbers have changed, and run to their new values. */
  updateHeroAttrInfo(animate = false): void {
    // A unit must be set by now: updateUI checks for it, and a gain comes only from a hold, which
    // needs one.
    const { attr = {}, combat = 0 } = this.selectHeroInfo!;
    for (const [i, key] of ATTRS.entries()) {
      const { $attrLine } = this.$ui[`_node_attr${i}`];
      const value = wholeAmount(attr[key] ?? 0);
      if (!animate) $attrLine.setData({ name: Invoke.PropertyMgr.toLowerCase(key), value });
      countTo($attrLine.$ui._carrier_proValue, value, !animate);
    }
    countTo(this.$ui._txt_power, combat, !animate);
  }

  _onBtn_attrTouchEnd(): void {
    openScreen<varkonHeroAttrPrefab>(
      'mainScene/prefabs/varkonPrefab/varkonHeroAttrPrefab',
      'Canvas',
      this.selectHeroInfo,
    );
  }
}
