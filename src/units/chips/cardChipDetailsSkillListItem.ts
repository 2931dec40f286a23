/*
 * Draws one skill of a chip with its picture and name, and opens an explanation of it on a tap.
 * Drawing and tapping both branch on `bCP`, which decides how the picture is drawn and which table
 * the row comes from.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { showSkillIcon } from '@/units/skills/skillIcon';
import type { cardChipTipPrefab } from './cardChipTipPrefab';
import { showChipSkill } from './showChipSkill';

export interface ShownSkill {
  id: number;
  lv: number;
  /** A combined skill. */
  bCP?: boolean;
}

/** A skill that a chip has; a tap on its picture explains it. */
@component('cardChipDetailsSkillListItem')
export class cardChipDetailsSkillListItem extends DizaView<ShownSkill> {
  protected show({ id, lv, bCP = false }: ShownSkill): void {
    const { _icon, _rare, _labName, _combined } = this.$ui;
    if (bCP) {
      showSkillIcon(_icon.$Sprite, id);
      _rare.active = false;
    } else showChipSkill(_icon, _rare, id, lv);
    _combined.active = bCP;
    _labName.$i18nLabel.init(Invoke.Chip.GetItemSkillName(id));
  }

  _onIconTouchEnd(): void {
    const { id, lv, bCP = false } = this.data!;
    const { Config } = Invoke;
    // `skill_desc` is searched by `id` and `tactics_chip_skill` by `skill`; the tip reads the
    // skill number back from that same column, so `bCP` goes along. Without a row no tip opens.
    const row = bCP ? Config.getRowInfo('skill_desc', 'id', id) : Config.getRowInfo('tactics_chip_skill', 'skill', id);
    if (row) openScreen<cardChipTipPrefab>('public/prefabs/cardChipTipPrefab', 'Canvas', row, lv, bCP);
  }
}
