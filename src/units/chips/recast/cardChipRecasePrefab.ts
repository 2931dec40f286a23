import { EventKeyEnum } from '@/core/EventKeyEnum';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { component, touchInput } from '@/engine';
import { tween } from '@/engine/tween';
import type { ChipRecord } from '@/units/gear/chipData';
import '@/units/data/heroData';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { showOwnedCost } from '@/bag/showOwnedCost';
import { Confirm } from '@/ui/overlays/Confirm';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import type { HeroRecord } from '@/units/data/HeroRecord';
import { tellUnits, unitChanged } from '@/units/unitNews';
import { cardChipHelper } from '../cardChipHelper';
import { cardChipIconFlipPrefab } from '../cardChipIconFlipPrefab';
import { chipPower, showChipName } from '../chipAttributes';
import { chipRowOf } from '../chipIconPrefab';
import { chipLuck } from './chipLuck';
import './chipSkillPanel';
import type { cardChipLuckyRecaseSelect } from './cardChipLuckyRecaseSelect';

const FOLDER = 'mainScene/prefabs/CardDetails/cardChip/';
const SLOTS = [0, 1];
const ABOVE = 400;

/** Set for a chip that has got a skill by luck since it was recast: keeping the recast would take it away again. */
const luckyKey = ({ idAlias }: ChipRecord): string => `${Invoke.userData.getUserInfo().userId}_luckyChip_${idAlias}`;

/** Rolls new skills for a chip; the player keeps them or stays with the old ones. */
@component('cardChipRecasePrefab')
export class cardChipRecasePrefab extends Popup {
  private chip!: ChipRecord;
  private unit: HeroRecord | null = null;
  private chips: ChipRecord[] = [];

  setData(chip: ChipRecord, unit: HeroRecord | null = null): void {
    [this.chip, this.unit] = [chip, unit];
  }

  start(): void {
    Invoke.Event.on(EventKeyEnum.change_bag, () => this.updateUI(), this);
    this.updateUI();
    this.actionFlip();
  }

  /** The chips of the unit, or this one alone. */
  private updateChipListData(): void {
    const { chip, unit } = this;
    const worn = unit ? Object.values(unit.wearChipMap).sort((a, b) => a.pos - b.pos) : [];
    const chips = worn.flatMap(({ idAlias }) => Invoke.chipData.getDataByIdAlias(idAlias) ?? []);
    this.chips = chips.some(({ idAlias }) => idAlias === chip.idAlias) ? chips : [chip];
  }

  /** Reads the chip again: a recast arrives with the bag. */
  protected updateUI(): void {
    this.chip = Invoke.chipData.getDataByIdAlias(this.chip.idAlias) ?? this.chip;
    this.updateChipListData();
    const { id, skill = [], skillLevArr = [], reloadSkill = [], reloadSkillLevArr = [] } = this.chip;
    const { _labName, _labPower, _chipIconPrefab, _before, _after } = this.$ui;
    showChipName(_labName, id);
    _labPower.$Label.string = `${chipPower(id)}`;
    _chipIconPrefab.$chipIconPrefab.setData(this.chip);
    _before.$chipSkillPanel.setData({ chip: id, skills: skill, levels: skillLevArr, isResult: false });
    _after.$chipSkillPanel.setData({ chip: id, skills: reloadSkill, levels: reloadSkillLevArr, isResult: true });
    this.showCosts();
    this.updateChipList();
    this.updateSaveBtnState();
    this.updateRecaseLucky();
  }

  private showCosts(): void {
    for (const i of SLOTS) {
      const cost = this.cost[i];
      this.$ui[`_cost${i}`].active = cost !== undefined;
      if (cost) showOwnedCost(this.$ui[`_costIcon${i}`], this.$ui[`_labCost${i}`], cost);
    }
  }

  private get cost() {
    return chipRowOf(this.chip.id)?.ref_expend || [];
  }

  private updateChipList(): void {
    for (const i of SLOTS) {
      const [cell, chip] = [this.$ui[`_chip${i}`], this.chips[i]];
      cell.active = chip !== undefined && this.chips.length > 1;
      if (!chip) continue;
      cell.$chipIconPrefab.setItemId(chip.id);
      cell.getChildByName('_selected')!.active = chip.idAlias === this.chip.idAlias;
    }
  }

  private updateSaveBtnState(): void {
    this.$ui._btnSave.active = Boolean(this.chip.reloadSkill?.length);
  }

  private updateRecaseLucky(): void {
    const { _btnLucky, _labLuck } = this.$ui;
    const { id, skill } = this.chip;
    const needed = chipRowOf(id)?.lucky_ref_num || 0;
    _btnLucky.active = _labLuck.active = needed > 0 && Boolean(skill?.length);
    _labLuck.$i18nLabel.init('chip_luck', [chipLuck(id), needed]);
  }

  /** The icons turn up and the skills come from above. */
  private actionFlip(): void {
    const { _chip0, _chip1, _chipIconPrefab, _before, _after } = this.$ui;
    for (const icon of [_chip0, _chip1, _chipIconPrefab]) if (icon.active) cardChipIconFlipPrefab.reveal(icon);
    for (const panel of [_before, _after]) {
      const { y } = panel;
      panel.y = y + ABOVE;
      tween(panel).to(0.2, { y }).start();
    }
  }

  // ---- Buttons

  private itemClick(index: number): void {
    const chip = this.chips[index];
    if (!chip) return;
    if (!chipRowOf(chip.id)?.ref_expend?.length) {
      TooltipText.i18nShow('lev_desc60005');
      return;
    }
    this.chip = chip;
    this.updateUI();
  }

  _onChip0TouchEnd(): void {
    this.itemClick(0);
  }

  _onChip1TouchEnd(): void {
    this.itemClick(1);
  }

  _onBtnRecastTouchEnd(): void {
    if (itemInfoPrefab.checkCountShow(this.cost)) return;
    const { chip } = this;
    cardChipHelper.reloadChip(chip.idAlias, () => {
      StorageEx.remove(luckyKey(chip));
      if (!this.isValid) return;
      this.updateUI();
      touchInput.holdBack(this.$ui._btnRecast);
    });
  }

  _onBtnSaveTouchEnd(): void {
    if (StorageEx.contains(luckyKey(this.chip)))
      Confirm.show({ strTip: 'chip_losesLucky', cbClickR: () => this.save() });
    else this.save();
  }

  private save(): void {
    cardChipHelper.reloadChipSave(this.chip.idAlias, (_code, { chipInfo }) => {
      if (chipInfo) Invoke.chipData.modifyData(chipInfo);
      this.tellUnit();
      if (!this.isValid) return;
      this.updateUI();
      TooltipText.i18nShow('1_cardChipCompound_10050');
    });
  }

  private tellUnit(): void {
    if (!this.unit) return;
    unitChanged(this.unit.idAlias);
    tellUnits('refreshReminderHandler');
  }

  _onBtnLuckyTouchEnd(): void {
    openScreen<cardChipLuckyRecaseSelect>(`${FOLDER}cardChipLuckyRecaseSelect`, 'Canvas', this.chip, () => {
      StorageEx.set(luckyKey(this.chip), 1);
      this.tellUnit();
      if (this.isValid) this.updateUI();
    });
  }

  _onBtnPreviewTouchEnd(): void {
    openScreen(`${FOLDER}cardPreviewChipPrefab`, 'Canvas');
  }
}
