import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { getSkillDescI18n } from '@/hero/heroSkills';
import { showSkillIcon } from '@/hero/skills/skillIcon';
import { Diza } from '@/ui/Diza';
import { showChipSkill } from './showChipSkill';

/** A row of `tactics_chip_skill`, or of `skill_desc` for a combined skill. */
type SkillRow = { skill?: number; id?: number; cd?: number | '' };

/** Explains a skill of a chip. */
@component('cardChipTipPrefab')
export class cardChipTipPrefab extends Diza {
  private row: SkillRow | null = null;
  private level = 1;
  private isCombined = false;

  setData(row: SkillRow, level = 1, isCombined = false): void {
    Object.assign(this, { row, level, isCombined });
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  private updateUI(): void {
    if (!this.row) return;
    const { _icon, _rare, _labName, _labDesc, _labCd } = this.$ui;
    const skill = (this.isCombined ? this.row.id : this.row.skill) ?? 0;
    if (this.isCombined) {
      showSkillIcon(_icon.$Sprite, skill);
      _rare.active = false;
    } else showChipSkill(_icon, _rare, skill, this.level);
    _labName.$i18nLabel.init(Invoke.Chip.GetItemSkillName(skill));
    const { string, params } = getSkillDescI18n(skill, this.level);
    _labDesc.$i18nLabel.init(string, params);
    _labCd.active = Boolean(this.row.cd);
    if (this.row.cd) _labCd.$i18nLabel.init('skill_cd', [this.row.cd]);
  }

  /** Moves the window beside a node, where there is room. */
  setPos(node: Node): void {
    const { _box } = this.$ui;
    const { x, y } = this.node.toLocal(node.worldPosition);
    const distance = (node.width + _box.width) / 2 + 10;
    _box.position = { x: x > 0 ? x - distance : x + distance, y, z: 0 };
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }
}
