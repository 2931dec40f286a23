import { Invoke } from '@/core/services';
import { component, hex, type Node } from '@/engine';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import type { ChipRecord } from '@/units/gear/chipData';
import type { RecastResult } from '../cardChipHelper';
import { showChipName } from '../chipAttributes';
import { chipRowOf } from '../chipIconPrefab';
import { describeSkill } from '../primarySkills';
import { showChipSkill } from '../showChipSkill';
import type { cardChipLuckyRecasePrefab } from './cardChipLuckyRecasePrefab';
import { chipLuck } from './chipLuck';

const CHOICE = 'mainScene/prefabs/CardDetails/cardChip/cardChipLuckyRecasePrefab';
const [SHORT, ENOUGH] = [hex('#FF0000'), hex('#FFFFFF')];

/** Lets the player say which skill of a chip is to be replaced by one of their choice. */
@component('cardChipLuckyRecaseSelect')
export class cardChipLuckyRecaseSelect extends Popup {
  private chip!: ChipRecord;
  private recast?: (result: RecastResult) => void;

  setData(chip: ChipRecord, recast?: (result: RecastResult) => void): void {
    [this.chip, this.recast] = [chip, recast];
  }

  start(): void {
    this.updateUI();
  }

  /** Reads the chip again: a recast arrives with the bag. */
  protected updateUI(): void {
    this.chip = Invoke.chipData.getDataByIdAlias(this.chip.idAlias) ?? this.chip;
    showChipName(this.$ui._labName, this.chip.id);
    this.$ui._chipIconPrefab.$chipIconPrefab.setItemId(this.chip.id);
    for (const place of [0, 1]) this.showSkill(place);
  }

  private showSkill(place: number): void {
    const part = (name: string): Node => this.$ui[name + place];
    const { id, skill = [], skillLevArr = [] } = this.chip;
    const [current, level] = [skill[place], skillLevArr[place]];
    part('_slot').active = Boolean(current);
    if (!current) return;
    showChipSkill(part('_icon'), part('_rare'), current, level);
    part('_labSkill').$i18nLabel.init(Invoke.Chip.GetItemSkillName(current));
    describeSkill(part('_labDesc'), current, level);
    const [luck, needed] = [chipLuck(id), chipRowOf(id)?.lucky_ref_num ?? 0];
    part('_labLuck').$Label.string = `${luck}`;
    part('_labLuck').$Label.color = luck < needed ? SHORT : ENOUGH;
    part('_labNeeded').$Label.string = `/${needed}`;
  }

  private choose(place: number): void {
    openScreen<cardChipLuckyRecasePrefab>(CHOICE, 'Canvas', this.chip, place, (result: RecastResult) => {
      if (this.isValid) this.updateUI();
      this.recast?.(result);
    });
  }

  _onBtnChoose0TouchEnd(): void {
    this.choose(0);
  }

  _onBtnChoose1TouchEnd(): void {
    this.choose(1);
  }
}
