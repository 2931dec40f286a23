/*
 * Lists the steps of the base in a popup, one line for each. firstLevels picks from the level
 * table the rows at which the step changes, and a line works out from its row the step, the top
 * level, the two conversion rates and the attributes.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showAttrs } from '@/player/attrLine';
import { DizaView } from '@/ui/screens/DizaView';
import { Popup } from '@/ui/screens/Popup';
import { ownAttr, reinforceBaseHelper } from '../reinforceBaseHelper';
import type { BaseLevelRow } from '../reinforceTables';

const SHOWN = ['hp_max', 'atk', 'def'];

/** What each step of the base brings. */
@component('reinforceBaseLvInfo')
export class reinforceBaseLvInfo extends Popup {
  start(): void {
    this.$ui._scrollview.$ScrollViewE.initScrollview(firstLevels(), 'reinforceBaseLvItem');
  }
}

/** The level with which each step begins. */
export function firstLevels(): BaseLevelRow[] {
  const rows = Invoke.Config.getRowInfos('reinforce_lev');
  const steps = rows.map(({ lev }) => reinforceBaseHelper.getBaseStepByLv(lev));
  // Only neighbours are compared, so the rows must stand in the order of their levels. Steps 1, 1,
  // 2, 2, 3 keep the rows at 0, 2 and 4; the first row stays because steps[-1] is undefined.
  return rows.filter((_, i) => steps[i] !== steps[i - 1]);
}

/** A rate in ten-thousandths as players read it: "25.5%". */
const percent = (rate: number): string => `${(rate || 0) / 100}%`;

@component('reinforceBaseLvItem')
export class reinforceBaseLvItem extends DizaView<BaseLevelRow> {
  protected show(row: BaseLevelRow): void {
    const { _labStep, _labTop, _labRobots, _labUnits, _labUnlockEmpty, _line } = this.$ui;
    const step = reinforceBaseHelper.getBaseStepByLv(row.lev);
    _labStep.$i18nLabel.init('reinforce_17', [step]);
    _labTop.$i18nLabel.init('reinforce_28', [reinforceBaseHelper.getBaseMaxLvByLv(row.lev)]);
    _labRobots.$i18nLabel.init('reinforce_18', [percent(row.reinforce_convert)]);
    _labUnits.$i18nLabel.init('reinforce_19', [percent(row.hero_convert)]);
    const before = reinforceBaseHelper.getBaseStepByLv(row.lev - 1);
    // Shown only if the step has a higher count than the one before it: 3 after 2 shows the label,
    // 2 after 2 does not. Level 1 has no step before it and is left out.
    _labUnlockEmpty.active =
      row.lev > 1 && reinforceBaseHelper.getEmptyByStep(step) > reinforceBaseHelper.getEmptyByStep(before);
    // The last line has no divider beneath it.
    _line.active = this.index < this.datas.length - 1;
    // Turns the column names of the table into the attribute names in SHOWN; a missing column
    // counts as 0.
    const { add_hp: hp_max = 0, add_atk: atk = 0, add_def: def = 0 } = ownAttr(row);
    const lines = SHOWN.map((_, i) => this.$ui[`_attr${i}`]);
    showAttrs(lines, SHOWN, { hp_max, atk, def });
  }
}
