import type { ItemAmount } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { showItemPicture } from '@/bag/itemPicture';
import { Invoke } from '@/core/services';
import { Confirm } from '@/ui/overlays/Confirm';
import { PopupView } from '@/ui/screens/Popup';
import type { ChipRecord, ChipRow } from '@/units/gear/chipData';
import { cardChipHelper, type SkillPlace } from '../cardChipHelper';
import { chipRowOf } from '../chipIconPrefab';
import type { CandidateOptions } from './chipUpStarSkillItem';
import type { ChosenSlot } from './skillSlots';

export interface ChoiceOf {
  idAlias: string;
  selectPrimaryType: ChosenSlot;
}

/** What is chosen, and what the chip has there now. */
export interface Choice {
  pos: SkillPlace;
  current: number | '' | undefined;
  candidates: readonly number[];
  /** What it costs to choose again. */
  price: readonly ItemAmount[] | '';
  /** The text key that asks whether the player is sure. */
  question: string;
}

/** The base of screens in which a skill is chosen for a chip. The first choice is free. */
export abstract class SkillChoice extends PopupView<ChoiceOf> {
  private choice: Choice | null = null;
  private skill: number | null = null;

  protected abstract choiceFor(chip: ChipRecord, row: ChipRow, slot: ChosenSlot): Choice;

  protected show({ idAlias, selectPrimaryType }: ChoiceOf): void {
    const chip = Invoke.chipData.getDataByIdAlias(idAlias);
    const row = chip && chipRowOf(chip.id);
    if (!row) return;
    this.choice = this.choiceFor(chip, row, selectPrimaryType);
    const { candidates } = this.choice;
    if (!this.skill || !candidates.includes(this.skill)) this.skill = candidates[0] ?? null;
    this.showCandidates();
    this.showPrice();
  }

  private showCandidates(): void {
    const options: CandidateOptions = {
      chosen: this.skill,
      choose: (skill) => {
        this.skill = skill;
        this.showCandidates();
      },
    };
    const { candidates } = this.choice!;
    this.$ui._items.$ScrollViewE.setScrollviewDatas(candidates, options);
    this.$ui._labEmpty.active = candidates.length === 0;
  }

  /** What it costs; nothing as long as the place is empty. */
  private get price(): readonly ItemAmount[] {
    return (this.choice!.current && this.choice!.price) || [];
  }

  private showPrice(): void {
    const { _cost, _costIcon, _labCost, _labSure } = this.$ui;
    const [first] = this.price;
    _cost.active = first !== undefined;
    if (first) {
      showItemPicture(_costIcon.$Sprite, first.id, true);
      _labCost.$Label.string = `${first.num}`;
    }
    _labSure.$i18nLabel.init(this.choice!.current ? '5_chip_20' : '3_common2');
  }

  _onBtnSureTouchEnd(): void {
    const { choice, skill, price } = this;
    if (!choice || !skill || itemInfoPrefab.checkCountShow(price)) return;
    Confirm.show({
      strTip: choice.question,
      strTipParams: [`<LAN>${Invoke.Chip.GetItemSkillName(skill)}</LAN>`],
      cbClickR: () => this.send(skill, choice.pos),
    });
  }

  private send(skillId: number, pos: SkillPlace): void {
    cardChipHelper.selectSkill({ idAlias: this.data!.idAlias, skillId, pos }, () => {
      if (this.isValid) this.node.destroy();
    });
  }
}
