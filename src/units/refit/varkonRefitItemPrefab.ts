/*
 * Shows one refit skill as a cell with icon, name, level, mask and red dot, and opens the skill's
 * own screen on a tap. The map hands over row and unit through `setData` and later calls
 * `updateRefitMapNode` when the refit has changed. Both draw only after `start`, which makes the
 * first drawing itself. The unit is asked for through `unitNow` at each use, so the record given
 * first serves only as the key to it.
 */
import { component } from '@/engine';
import type { RefitSkillRow } from '@/units/bonuses/refit';
import type { HeroRecord } from '@/units/data/HeroRecord';
import { isRefitOpen } from '@/units/growth/refitChecks';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import { showReformIcon } from '../reform/showReformIcon';
import { unitNow } from '../unitNews';
import { refitLevel } from './refitRules';
import type { varkonRefitSkillUpPrefab } from './varkonRefitSkillUpPrefab';

declare module '@/engine/core/node' {
  interface Node {
    readonly $varkonRefitItemPrefab: varkonRefitItemPrefab;
  }
}

/** One skill on the map of a unit's refit. */
@component('varkonRefitItemPrefab')
export class varkonRefitItemPrefab extends Diza {
  private row!: RefitSkillRow;
  private shown!: HeroRecord;

  private get unit(): HeroRecord {
    return unitNow(this.shown);
  }

  setData(row: RefitSkillRow, shown: HeroRecord): void {
    [this.row, this.shown] = [row, shown];
    // Before `start` the data are just kept, which lets the map fill a cell before adding it to
    // the tree.
    if (this.isStarted) this.updateUI();
  }

  getData(): RefitSkillRow {
    return this.row;
  }

  start(): void {
    this.updateUI();
  }

  /** The unit has changed. */
  updateRefitMapNode(): void {
    if (this.isStarted) this.updateUI();
  }

  private get isOpen(): boolean {
    // Only levels within the row's own direction count; a unit without any there passes undefined.
    return isRefitOpen(this.row.preconditions, this.unit.repackMap?.[this.row.type]);
  }

  private updateUI(): void {
    const { row, unit } = this;
    const { _icon, _txt_name, _txt_level, _img_mask, _img_plusSkill, _img_norSkill } = this.$ui;
    showReformIcon(_icon.$Sprite, row.icon);
    _txt_name.$i18nLabel.init(row.skill_name);
    _txt_level.$Label.string = `${refitLevel(unit, row)}/${row.lv_max}`;
    _img_mask.active = !this.isOpen;
    _img_plusSkill.active = Boolean(row.show);
    _img_norSkill.active = !row.show;
    // The direction belongs to the key, since the same skill id occurs in both directions.
    const red = { heroIdAlias: unit.idAlias, id: row.id, type: row.type };
    this.node.$Reminder.refreshReminder(Red.VARKONHEROREFITCANUPGRADE, red);
  }

  _onTouchEnd(): void {
    openScreen<varkonRefitSkillUpPrefab>(
      'mainScene/prefabs/heroPrefab/varkonRefitSkillUpPrefab',
      'Canvas',
      this.row,
      this.unit,
      this.isOpen,
    );
  }
}
