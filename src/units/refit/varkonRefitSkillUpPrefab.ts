import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { showOwnedCost } from '@/bag/showOwnedCost';
import { tipsPrefab } from '@/bag/tipsPrefab';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import type { RefitSkillRow } from '@/units/bonuses/refit';
import type { HeroRecord } from '@/units/data/HeroRecord';
import { getSkillDescI18nByValue } from '@/units/data/heroSkills';
import { refitConditions } from '@/units/growth/refitChecks';
import { showReformIcon } from '../reform/showReformIcon';
import { unitNow } from '../unitNews';
import { repackLevelUp } from './refitRequests';
import { refitDirection, refitLevel, refitSkills } from './refitRules';

const COSTS = [1, 2, 3];

/** What a refit skill does, and its next level. */
@component('varkonRefitSkillUpPrefab')
export class varkonRefitSkillUpPrefab extends Popup {
  private row!: RefitSkillRow;
  private shown!: HeroRecord;
  private isOpen = false;

  private get unit(): HeroRecord {
    return unitNow(this.shown);
  }

  setData(row: RefitSkillRow, shown: HeroRecord, isOpen = false): void {
    [this.row, this.shown, this.isOpen] = [row, shown, isOpen];
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  protected updateUI(): void {
    const { row, unit } = this;
    const { _icon, _txt_name, _txt_desc, _txt_lev, _txt_nextLev, _img_next, _img_plusSkill, _img_norSkill } = this.$ui;
    const level = refitLevel(unit, row);
    const isAtTop = level >= row.lv_max;
    showReformIcon(_icon.$Sprite, row.icon);
    _img_plusSkill.active = Boolean(row.show);
    _img_norSkill.active = !row.show;
    _txt_name.$i18nLabel.init(row.skill_name);
    _txt_desc.$i18nLabel.init(row.skill_desc, getSkillDescI18nByValue(row.value, Math.min(level + 1, row.lv_max)));
    _txt_lev.$Label.string = `Lv.${level}`;
    _txt_nextLev.$Label.string = `Lv.${level + 1}`;
    _txt_nextLev.active = _img_next.active = !isAtTop;
    this.$ui._img_maxLev.active = this.$ui._txt_levMax.active = isAtTop;
    const reason = this.showReason();
    this.$ui._node_bottom.active = this.$ui._btnUpLv.active = !isAtTop && !reason;
    this.showCosts();
  }

  /** Says why the skill can't be raised at all; whether there is such a reason. */
  private showReason(): boolean {
    const { row, unit, isOpen } = this;
    const { _txt_noEnough } = this.$ui;
    const direction = refitDirection(unit);
    const isOther = direction !== null && direction !== row.type;
    _txt_noEnough.active = isOther || !isOpen;
    if (isOther) _txt_noEnough.$i18nLabel.init('6_varkon_10138');
    else if (!isOpen) {
      const { first, second, isEither } = refitConditions(row.preconditions);
      const skills = refitSkills(row.type);
      const params = [first, second].flatMap((one) => {
        const name = one && skills.find(({ id }) => String(id) === one.id)?.skill_name;
        return one ? [`<LAN>${name ?? ''}</LAN>`, one.level] : [];
      });
      _txt_noEnough.$i18nLabel.init(isEither ? '6_varkon_10135' : '6_varkon_10134', params);
    }
    return isOther || !isOpen;
  }

  private showCosts(): void {
    for (const place of COSTS) {
      const [icon, label] = [this.$ui[`_node_costItem${place}`], this.$ui[`_txt_costItem${place}`]];
      const cost = this.row.need_item[place - 1];
      icon.parent!.active = cost !== undefined;
      if (cost) showOwnedCost(icon, label, cost);
    }
  }

  _onBtnUpLvTouchEnd(): void {
    if (itemInfoPrefab.checkCountShow(this.row.need_item)) return;
    if (refitDirection(this.unit) !== null) this.raise();
    else tipsPrefab.show({ strTip: '6_varkon_10139', isModal: true, cbClickR: () => this.raise() });
  }

  private raise(): void {
    const { type, id } = this.row;
    repackLevelUp({ idAlias: this.shown.idAlias, type, id }, (showChange) => {
      if (!this.isValid) return;
      this.updateUI();
      showChange();
    });
  }
}
