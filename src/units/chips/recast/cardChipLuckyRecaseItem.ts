import { Invoke } from '@/core/services';
import { component, type Node, type NodeTouchEvent } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import type { ChipSkillRow } from '@/units/gear/chipData';
import type { cardChipTipPrefab } from '../cardChipTipPrefab';
import { describeSkill } from '../primarySkills';
import { showChipSkill } from '../showChipSkill';

/** What the rows and their screen share. */
export interface LuckyChoice {
  /** The chosen skill, if there is one. */
  selectSkillList: number[];
  /** The level at which the skills are given. */
  lv: number;
  cbSelect(): void;
}

/** A skill that the player can choose for a chip. */
@component('cardChipLuckyRecaseItem')
export class cardChipLuckyRecaseItem extends DizaView<ChipSkillRow, LuckyChoice> {
  protected show({ skill }: ChipSkillRow): void {
    const { _icon, _rare, _labName, _labDesc, _chosen } = this.$ui;
    const { lv = 1, selectSkillList = [] } = this.other ?? {};
    showChipSkill(_icon, _rare, skill, lv);
    _labName.$i18nLabel.init(Invoke.Chip.GetItemSkillName(skill));
    describeSkill(_labDesc, skill, lv);
    _chosen.active = selectSkillList.includes(skill);
  }

  /** A tap on the picture explains the skill instead. */
  _onTouchEnd(_node: Node, { target }: NodeTouchEvent): void {
    const { data, other } = this;
    if (!data || !other || target === this.$ui._icon) return;
    other.selectSkillList = [data.skill];
    other.cbSelect();
  }

  _onIconTouchEnd(): void {
    openScreen<cardChipTipPrefab>('public/prefabs/cardChipTipPrefab', 'Canvas', this.data!, this.other?.lv);
  }
}
