import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { whenOutdated } from '@/net/missed';
import { showAttribute } from '@/player/attrLine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { playOnce } from '@/ui/motion/playOnce';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import { showLevelBar } from '@/ui/widgets/levelBar';
import type { ExSkillRow } from '@/units/data/exSkillRow';
import { askToUseUp } from '../star/starUp';
import { hear, SELECTED, unitChanged } from '../unitNews';
import { isCovered, nextLevelNeed, showExText, showLevelNeed, takesUnits } from './exNeeds';
import { varkonExHelper } from './varkonExHelper';
import type { varkonExSkillIntroPrefab } from './varkonExSkillIntroPrefab';
import { chooseExUnits, varkonExUpHeroItem } from './varkonExUpHeroItem';
import type { varkonExUpTipsPrefab } from './varkonExUpTipsPrefab';

const FOLDER = 'mainScene/prefabs/varkonExPrefab/';
const SLOTS = [0, 1, 2, 3];
const ATTRS = ['atk', 'hp_max'];

/** What the selected extra skill does, and its next step. */
@component('varkonExUpPrefab')
export class varkonExUpPrefab extends Diza {
  private get row(): ExSkillRow {
    return Invoke.varkonExData.selectedRow;
  }

  start(): void {
    const renew = () => {
      Invoke.varkonExData.cleanVarkonExRecord();
      this.updateUI();
    };
    whenOutdated(this, renew);
    hear(EventKeyEnum.EXSKILLREFRESH, this, {
      upateExSkillInfo: renew,
      updateResourcesExUp: () => this.showCosts(),
    });
    const { _spine } = this.$ui;
    _spine.active = false;
    renew();
  }

  updateUI(): void {
    const { row } = this;
    const { ex_id, skill_name, skill_label } = row;
    const { varkonExData } = Invoke;
    const { _skill, _txt_name, _txt_level, _txt_unlearnt, _bar, _txt_steps, _txt_des, _txt_power } = this.$ui;
    const [level, process] = [varkonExData.getLevel(ex_id), varkonExData.getProcess(ex_id)];
    const steps = varkonExData.getExSkillMaxStepLev();
    _skill.$varkonExSkillViewItem.setData(row, -1);
    _txt_name.$i18nLabel.init(skill_name);
    _txt_level.$i18nLabel.init('6_exskill_10007', [level]);
    _txt_unlearnt.active = level <= 0;
    const isTop = nextLevelNeed(row) === null;
    showLevelBar(_bar, _txt_steps, process, isTop ? null : steps);
    showExText(_txt_des, varkonExData.rowOf(ex_id, level)?.skill_label ?? skill_label, ex_id, level);
    _txt_power.$Label.string = `${varkonExData.getExSkillCombat(ex_id)}`;
    this.showAttrs(ex_id);
    this.showNeed();
    this.showCosts();
  }

  private showAttrs(exId: number): void {
    const attrs = Invoke.varkonExData.getVarkonExSkillAttr(exId, true);
    for (const name of ATTRS) {
      const line = this.$ui[`_attr_${name}`];
      const [value, addition] = [attrs[name] ?? 0, attrs[`${name}_add`]];
      showAttribute(name, line.getChildByName('icon')!);
      const label = line.getChildByName('value')!.$i18nLabel;
      if (addition) label.init('6_exskill_10019', [value, addition]);
      else label.init('6_exskill_10020', [value]);
    }
  }

  private showNeed(): void {
    const { _txt_need, _btn_need, _img_max, _node_cost, _btn_up } = this.$ui;
    const need = nextLevelNeed(this.row);
    const canGrow = need !== null;
    _txt_need.active = _btn_need.active = _node_cost.active = _btn_up.active = canGrow;
    _img_max.active = !canGrow;
    if (need) showLevelNeed(_txt_need, this.row, need);
  }

  private showCosts(): void {
    const { ex_id } = this.row;
    const costs = Invoke.varkonExData.costsOf(ex_id);
    for (const slot of SLOTS) {
      const node = this.$ui[`_cost${slot}`];
      const cost = costs[slot];
      node.active = cost !== undefined;
      if (cost) node.getComponent(varkonExUpHeroItem)!.setData(cost, 0, [], { exId: ex_id });
    }
  }

  // ---- Buttons

  _onBtn_upTouchEnd(): void {
    const { row } = this;
    const missing = Invoke.varkonExData.costsOf(row.ex_id).findLast((cost) => !isCovered(cost));
    const need = nextLevelNeed(row);
    if (need && need.units.length < need.num) TooltipText.i18nShow('6_exskill_10026');
    else if (missing && takesUnits(missing)) chooseExUnits(missing);
    else if (missing) TooltipText.i18nShow('6_exskill_10022');
    else this.raise(row);
  }

  private raise(row: ExSkillRow): void {
    const { varkonExData } = Invoke;
    const { ex_id: exId, race } = row;
    const [heroCost, campCost] = [varkonExData.getVarkonExRecord(0), varkonExData.getVarkonExRecord(1)];
    const costs = { ...(heroCost.length > 0 && { heroCost }), ...(campCost.length > 0 && { campCost }) };
    const ex_level = varkonExData.getLevel(exId);
    askToUseUp([...heroCost, ...campCost], () =>
      varkonExHelper.exSkillUp({ exId, race, ...costs }, () => this.settle(row, ex_level)),
    );
  }

  private settle(row: ExSkillRow, ex_level: number): void {
    const { varkonExData } = Invoke;
    const new_ex_level = varkonExData.getLevel(row.ex_id);
    if (new_ex_level > ex_level) {
      openScreen<varkonExUpTipsPrefab>(`${FOLDER}varkonExUpTipsPrefab`, 'Canvas', {
        ex_data: row,
        ex_level,
        new_ex_level,
      });
    } else TooltipText.i18nShow('6_exskill_10023');
    varkonExData.cleanVarkonExRecord();
    if (this.isValid) this.celebrate();
    Invoke.Event.emit(EventKeyEnum.EXSKILLREFRESH, 'updateExHeroAllAttr');
    ReminderProxy.changeValue(Red.ExSkillCanUpgrade);
    unitChanged(SELECTED);
  }

  private celebrate(): void {
    this.updateUI();
    playOnce(this.$ui._spine, 'spine/uiSpine/0056_yxjx', 'skill0');
  }

  _onBtn_needTouchEnd(): void {
    openScreen(`${FOLDER}varkonExUpJudgePrefab`, 'Canvas');
  }

  _onImg_skillTouchEnd(): void {
    openScreen<varkonExSkillIntroPrefab>(`${FOLDER}varkonExSkillIntroPrefab`, 'Canvas', this.row);
  }
}
