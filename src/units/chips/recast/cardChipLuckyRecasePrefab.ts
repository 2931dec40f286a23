import { orderBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Popup } from '@/ui/screens/Popup';
import type { ChipRecord } from '@/units/gear/chipData';
import { cardChipHelper, type RecastResult } from '../cardChipHelper';
import { chipRowOf } from '../chipIconPrefab';
import type { LuckyChoice } from './cardChipLuckyRecaseItem';

/** Lets the player choose the skill that a chip gets. */
@component('cardChipLuckyRecasePrefab')
export class cardChipLuckyRecasePrefab extends Popup {
  private chip!: ChipRecord;
  private place = 0;
  private recast?: (result: RecastResult) => void;
  private choice!: LuckyChoice;

  setData(chip: ChipRecord, place: number, recast?: (result: RecastResult) => void): void {
    [this.chip, this.place, this.recast] = [chip, place, recast];
  }

  start(): void {
    const { $ScrollViewE } = this.$ui._items;
    this.choice = {
      selectSkillList: [],
      lv: chipRowOf(this.chip.id)?.lucky_skill_quality || 1,
      cbSelect: () => $ScrollViewE.refresh(),
    };
    const skills = Invoke.Config.getRowInfos('tactics_chip_skill');
    $ScrollViewE.setScrollviewDatas(orderBy(skills, ['skill'], ['desc']), this.choice);
  }

  private hasAlready(chosen: number): boolean {
    const { skill = [], skillLevArr = [] } = Invoke.chipData.getDataByIdAlias(this.chip.idAlias) ?? this.chip;
    return skill[this.place] === chosen && (skillLevArr[this.place] ?? 0) >= this.choice.lv;
  }

  _onBtnSureTouchEnd(): void {
    const { selectSkillList } = this.choice;
    if (selectSkillList.length === 0) {
      TooltipText.i18nShow('1_cardChipCompound_10053');
      return;
    }
    // It would take the luck and change nothing, or lower the level.
    if (this.hasAlready(selectSkillList[0])) {
      TooltipText.i18nShow('chip_hasSkill');
      return;
    }
    cardChipHelper.luckReloadChip(this.chip.idAlias, selectSkillList, this.place, (_code, result) => {
      this.recast?.(result);
      if (this.isValid) this.node.destroy();
      TooltipText.i18nShow('1_cardChipCompound_10050');
    });
  }

  _onBtnCancelTouchEnd(): void {
    this.node.destroy();
  }
}
