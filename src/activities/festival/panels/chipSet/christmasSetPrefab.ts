import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ActivityPanel } from '@/timed/ActivityPanel';
import type { ActivityType } from '@/timed/activityTypes';
import { claim } from '@/timed/claim';
import '@/bag/itemIconPrefab';
import { asToastPrefab } from '@/player/asToastPrefab';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { useTabs } from '@/ui/widgets/tabs';
import { showAttributes, showChipName } from '@/units/chips/chipAttributes';
import '@/units/chips/chipIconPrefab';
import { showChipSkill } from '@/units/chips/showChipSkill';
import '../tasks/qingmingTaskTextPrefab';
import type { AttrEntry } from '@/units/gear/equipData';
import './ChipLayer';
import { ChipStep, chipSetHelper, type SetChip } from './chipSetHelper';

function inWords({ id, value }: AttrEntry): string {
  const { PropertyMgr } = Invoke;
  return `<LAN>${PropertyMgr.getPropertyText(`${id}`)}</LAN> +${PropertyMgr.getDatasByAttrRate(`${id}`, value)}`;
}

/** A chip that is made to measure: tasks bring the points that each of its steps takes. */
@component('christmasSetPrefab')
export class christmasSetPrefab extends ActivityPanel<ActivityType.christmasSet> {
  private tab = '_attribute';

  start(): void {
    useTabs(this.$ui._tabs, this.tab, (name) => {
      this.tab = name;
      this.updateUI();
    });
    super.start();
  }

  protected show(): void {
    const { activityId } = this;
    const { _currenScore, _scrollview, _timeCoutdown, _currenTime, _noLayer, _haveLayer } = this.$ui;
    const { point = 0, clear } = this.state;
    const chip = chipSetHelper.getChip(activityId);
    _currenScore.$i18nLabel.init('7_activity71', [point]);
    _scrollview.$ScrollViewE.setScrollviewDatas(chipSetHelper.getTasks(activityId));
    this.showTimeLeft(_timeCoutdown);
    _currenTime.active = Boolean(clear);
    _noLayer.active = !clear && !chip;
    _haveLayer.active = !clear && chip !== undefined;
    if (_noLayer.active) this.showMaking(point);
    if (_haveLayer.active) this.showChip(chip!, point);
  }

  private turnTo(tab: string): void {
    this.tab = tab;
    this.$ui[tab].$Toggle.isChecked = true;
  }

  private showMaking(point: number): void {
    const { _newChip, _newName, _money, _redNode } = this.$ui;
    const { chip_id, start_cost } = chipSetHelper.getConfig(this.activityId)!;
    _newChip.$chipIconPrefab.setItemId(chip_id);
    showChipName(_newName, chip_id);
    _money.$i18nLabel.init('7_activity63', [start_cost]);
    _redNode.active = point >= start_cost;
  }

  private showChip({ id, attr, skill }: SetChip, point: number): void {
    const { _chipIconPrefab, _chipName, _attributes, _skills, _advance, _advanced } = this.$ui;
    const { _chipAttr, _chipSkill0, _chipSkill1, _chipRare0, _chipRare1 } = this.$ui;
    _chipIconPrefab.$chipIconPrefab.setItemId(id);
    showChipName(_chipName, id);
    _chipAttr.$i18nLabel.init('3_commonAllParams', [attr.map(inWords).join('  '), '']);
    showChipSkill(_chipSkill0, _chipRare0, skill[0]);
    showChipSkill(_chipSkill1, _chipRare1, skill[1]);
    _advanced.active = chipSetHelper.canAdvance(this.activityId);
    // After the advance its tab is gone.
    if (this.tab === '_advanced' && !_advanced.active) this.turnTo('_attribute');
    _attributes.active = this.tab === '_attribute';
    _skills.active = this.tab === '_characteristic';
    _advance.active = this.tab === '_advanced';
    _attributes.$christmasChipAttributeLayerPrefab.setData(this.activityId);
    _skills.$christmasChipCharacteristicPrefab.setData(this.activityId);
    if (_advance.active) this.showAdvance(point);
  }

  private showAdvance(point: number): void {
    const { _nextChip, _nextName, _attrs, _recastMoney, _advanceRed } = this.$ui;
    const { upgrade_chip_id, upgrade_cost } = chipSetHelper.getConfig(this.activityId)!;
    _nextChip.$chipIconPrefab.setItemId(upgrade_chip_id);
    showChipName(_nextName, upgrade_chip_id);
    showAttributes(_attrs, upgrade_chip_id);
    _recastMoney.$i18nLabel.init('7_activity63', [upgrade_cost]);
    _advanceRed.active = point >= upgrade_cost;
  }

  // ---- Steps

  private canPay(cost: number): boolean {
    const isEnough = (this.state.point ?? 0) >= cost;
    if (!isEnough) TooltipText.i18nShow('7_activity86');
    return isEnough;
  }

  _onBtnSetTouchEnd(): void {
    const { chip_id: chipId, start_cost } = chipSetHelper.getConfig(this.activityId)!;
    if (this.canPay(start_cost)) claim(this.activityId, { chipId }, () => TooltipText.i18nShow('7_activity75'));
  }

  _onBtnAdvanceTouchEnd(): void {
    const { chip_id: chipId, upgrade_cost } = chipSetHelper.getConfig(this.activityId)!;
    if (!this.canPay(upgrade_cost)) return;
    claim(this.activityId, { chipId, save: ChipStep.advance }, () => TooltipText.i18nShow('7_activity195'));
  }

  _onGetRewardBtnTouchEnd(): void {
    const chip = chipSetHelper.getChip(this.activityId)!;
    if (chipSetHelper.isPending(chip)) {
      TooltipText.i18nShow('7_activity121');
      this.turnTo(chip.reloadAttr?.length ? '_attribute' : '_characteristic');
      this.updateUI();
    } else asToastPrefab.show('7_activity122', [], {}, () => claim(this.activityId, { chipId: chip.id, emit: 1 }));
  }
}

@component('HalloweenChipPrefab')
export class HalloweenChipPrefab extends christmasSetPrefab {}

@component('soChristmasSetPrefab')
export class soChristmasSetPrefab extends christmasSetPrefab {}
