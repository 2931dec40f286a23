import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex, TOGGLED } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import './battleCfgCarrierSkill';
import './battleCfgCarrierTab';
import './battleCfgCarrierTech';
import { viewedTech } from './viewedTech';

/** The kit draws the darker one brightly. */
const SHOWN = hex('#2A2926');
const OTHER = hex('#7B7B7B');

/** The ship's techs, with the skills of the one that the player looks at: to learn them, or to put them in order. */
@component('battleCfgCarrierList')
export class battleCfgCarrierList extends Diza {
  /** The tech that is looked at, also the next time. */
  static get curTechId(): number {
    return viewedTech.id;
  }
  static set curTechId(techId: number) {
    viewedTech.id = techId;
  }

  start(): void {
    Invoke.Event.on(EventKeyEnum.battleCfgCarrierTech_switchTechId, this.switchTech, this);
    Invoke.Event.on(EventKeyEnum.battleCfgCarrier_openTechSkillSet, this.onEventOpenTechSkillSet, this);
    this.$ui._Toggle.on(TOGGLED, () => {
      if (this.$ui._Toggle.$Toggle.isChecked) this.openTechSkillSort();
      else this.openTechSkillSet();
    });
    this.initScrollView();
    this.updateUI();
    this.openTechSkillSet();
  }

  updateUI(): void {
    this.updateScrollView();
  }

  initScrollView(): void {
    this.$ui._scrollview.$ScrollViewE.initScrollview([], 'battleCfgCarrierTab');
  }

  updateScrollView(): void {
    const { $ScrollViewE } = this.$ui._scrollview;
    $ScrollViewE.setScrollviewDatas(Invoke.Carrier.GetDatasByMotherShipItems().map(({ type }) => type));
    $ScrollViewE.refreshScrollview();
  }

  private switchTech(techId: number): void {
    battleCfgCarrierList.curTechId = techId;
    Invoke.Event.emit(EventKeyEnum.battleCfgCarrier_updateTechSkill, 'updatePageScienceSkill');
  }

  /** An empty place for a skill was tapped. */
  onEventOpenTechSkillSet(): void {
    this.openTechSkillSet();
  }

  openTechSkillSet(): void {
    this.showView(false);
  }

  openTechSkillSort(): void {
    this.showView(true);
  }

  _onLabTechSkillSetTouchEnd(): void {
    this.openTechSkillSet();
  }

  _onLabTechSkillSortTouchEnd(): void {
    this.openTechSkillSort();
  }

  private showView(isSort: boolean): void {
    const { _Toggle, _rootSkillSet, _rootSkillSort, _labTechSkillSet, _labTechSkillSort } = this.$ui;
    _Toggle.$Toggle.isChecked = isSort;
    _rootSkillSet.active = !isSort;
    _rootSkillSort.active = isSort;
    _labTechSkillSet.$Label.color = isSort ? OTHER : SHOWN;
    _labTechSkillSort.$Label.color = isSort ? SHOWN : OTHER;
  }
}
