import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { getSkillDescI18n } from '@/units/data/heroSkills';
import { showSkillIcon } from '@/units/skills/skillIcon';
import { showChipSkill } from './showChipSkill';

/** Between the window and the node that it explains, and how far it stands above that one's middle. */
const [GAP, ABOVE] = [35, 57];

/** A row of `tactics_chip_skill`, or of `skill_desc` for a combined skill. */
type SkillRow = { skill?: number; id?: number; cd?: number | '' };

/** Explains a skill of a chip. */
@component('cardChipTipPrefab')
export class cardChipTipPrefab extends Diza {
  private row: SkillRow | null = null;
  private level = 1;
  private isCombined = false;

  setData(row: SkillRow, level = 1, isCombined = false): void {
    [this.row, this.level, this.isCombined] = [row, level, isCombined];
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
    if (this.row.cd) _labCd.$i18nLabel.init('1_cardChipCompound_10001', [this.row.cd]);
  }

  /** Moves the window beside a node, where there is room, and darkens nothing; a tap still closes it. */
  setPos(node: Node): void {
    const { _box, _mask } = this.$ui;
    const { width, height } = _box;
    _mask.opacity = 0;
    let { x, y } = this.node.toLocal(node.worldPosition);
    x += width / 2 + GAP;
    if (x > (this.node.width - width) / 2) x -= width + 2 * GAP;
    y = Math.max(y - height / 2 + ABOVE, (height - this.node.height) / 2);
    _box.position = { x, y, z: 0 };
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }
}
