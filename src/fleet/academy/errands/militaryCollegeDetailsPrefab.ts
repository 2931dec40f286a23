import { explained } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { HeroRecord } from '@/units/data/HeroRecord';
import '@/bag/itemIconPrefab';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { inFront } from '@/ui/screens/inFront';
import { PopupView } from '@/ui/screens/Popup';
import { whenUnitsChange } from '@/units/unitNews';
import type { DailyTaskRecord } from '../academyRecord';
import { militaryCollegeHelper } from '../militaryCollegeHelper';
import { fits, freeUnits, qualityPicture, taskRow } from './dailyTasks';
import { militaryCollegeDetailsConditionPrefab, TaskNeed } from './militaryCollegeDetailsConditionPrefab';
import './militaryCollegeDetailsLeftItemPrefab';
import { militaryCollegeTaskItemsPrefab, UnitCell } from './militaryCollegeTaskItemsPrefab';

/** The races to choose from, with their names and icons; 0 stands for all. */
const FILTERS = [
  { name: '3_syncTargetSelect0', icon: '0', race: 0 },
  { name: '4_wish15', icon: '2', race: 2 },
  { name: '4_wish16', icon: '3', race: 3 },
  { name: '4_wish17', icon: '1', race: 1 },
  { name: '4_wish18', icon: '6', race: 6 },
  { name: '4_wish19', icon: '4', race: 4 },
  { name: '4_wish20', icon: '5', race: 5 },
] as const;

/** Sends a unit on a task of the day. */
@component('militaryCollegeDetailsPrefab')
export class militaryCollegeDetailsPrefab extends PopupView<DailyTaskRecord> {
  private race = 0;
  private units: HeroRecord[] = [];
  private chosen: HeroRecord | null = null;

  start(): void {
    Invoke.Event.on(EventKeyEnum.MILITARY_COLLEGE_SELECT, inFront(this, this.filter), this);
    Invoke.Event.on(EventKeyEnum.MILITARY_COLLEGE_HERO, inFront(this, this.choose), this);
    // Another task may have taken the place of this one: the unit would go on that.
    Invoke.Event.on(EventKeyEnum.MILITARY_COLLEGE_DISPATCH, this._onBtnCloseTouchEnd, this);
    whenUnitsChange(this, this.updateUI);
    super.start();
  }

  private get row() {
    return taskRow(this.data!.taskId)!;
  }

  protected preselect(): void {
    this.race = 0;
    this.chosen = null;
  }

  protected show(): void {
    const { value, quality, reward } = this.row;
    const { _taskName, _quality, _rewards } = this.$ui;
    _taskName.$i18nLabel.init(value);
    Invoke.Loader.loadSpriteFrame(qualityPicture(quality), _quality.$Sprite);
    _rewards.$ScrollViewE.setScrollviewDatas(explained(reward));
    this.chosen = freeUnits(0).find(({ idAlias }) => idAlias === this.chosen?.idAlias) ?? null;
    this.showUnits();
  }

  private showUnits(): void {
    this.units = freeUnits(this.race);
    this.$ui._filters.$ScrollViewE.setScrollviewDatas(
      FILTERS.map((one) => ({ ...one, isSelected: one.race === this.race })),
    );
    this.showChoice();
    this.$ui._units.$ScrollViewE.refreshScrollview();
  }

  private filter(race: number): void {
    this.race = race;
    this.showUnits();
  }

  private choose(idAlias: string): void {
    this.chosen = this.units.find((unit) => unit.idAlias === idAlias) ?? null;
    this.showChoice();
  }

  private showChoice(): void {
    const { _units, _unit, _condition1, _condition2 } = this.$ui;
    const { chosen, units } = this;
    const { hero } = this.row;
    _units.$ScrollViewE.setScrollviewDatas(units, { type: UnitCell.choice, heroidAlias: chosen?.idAlias });
    _unit.active = chosen !== null;
    _unit.getComponent(militaryCollegeTaskItemsPrefab)!.setData(chosen, 0, [], { type: UnitCell.chosen });
    // Tasks for all races only ask for stars.
    _condition1.active = hero[0] !== 0;
    for (const [place, need] of [
      [_condition1, TaskNeed.race],
      [_condition2, TaskNeed.star],
    ] as const) {
      place.getComponent(militaryCollegeDetailsConditionPrefab)!.setData(hero, need, chosen);
    }
  }

  _onBtn_autoAddTouchEnd(): void {
    const findFit = () => this.units.find((one) => fits(one, this.row.hero));
    // It may be of another race than those on show.
    if (!findFit()) this.filter(0);
    const unit = findFit();
    if (unit) this.choose(unit.idAlias);
    else TooltipText.i18nShow('6_mainLine_10086');
  }

  _onBtn_dispatchTouchEnd(): void {
    const { chosen } = this;
    if (!chosen) TooltipText.i18nShow('6_mainLine_10083');
    else if (!fits(chosen, this.row.hero)) TooltipText.i18nShow('6_mainLine_10084');
    else {
      militaryCollegeHelper.acceptTask({ taskIncId: this.data!.taskIncId, idAlias: chosen.idAlias }, () => {
        TooltipText.i18nShow('6_mainLine_10085');
        Invoke.Event.emit(EventKeyEnum.MILITARY_COLLEGE_DISPATCH);
        ReminderProxy.changeValue(Red.MILITARYCOLLEGESTUDYDAYILYTASK);
      });
      this.node.destroy();
    }
  }

  _onBtn_cancelTouchEnd(): void {
    this.node.destroy();
  }
}
