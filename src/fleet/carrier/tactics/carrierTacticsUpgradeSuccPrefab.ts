/*
 * Compares a tactic's attributes at the level it has left with those at the next one, and on a tap
 * leads on to any skills gained. Both steps count from the old level in the data, so the caller
 * must not pass the new one.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showAttrs } from '@/player/attrLine';
import { nodes } from '@/ui/screens/nodes';
import { openScreen } from '@/ui/screens/openScreen';
import { ResultView } from '@/ui/screens/ResultView';
import type { carrierTacticsGetSkillSuccPrefab } from './carrierTacticsGetSkillSuccPrefab';
import type { TacticLevelUp } from './tactics';

const NEW_SKILLS = 'mainScene/prefabs/carrierPrefab/carrierTactics/carrierTacticsGetSkillSuccPrefab';
const LINES = 4;

/** A tactic has left the given level for the next one; the skills that come with that are shown afterwards. */
@component('carrierTacticsUpgradeSuccPrefab')
export class carrierTacticsUpgradeSuccPrefab extends ResultView<TacticLevelUp> {
  protected show({ id, lv }: TacticLevelUp): void {
    this.$ui._txt_left_lv.$Label.string = `${lv}`;
    this.$ui._txt_right_lv.$Label.string = `${lv + 1}`;
    // These are the table's values without the bond, unlike those on the tactics screen. The names
    // of the lines come from the old level.
    const before = Invoke.Carrier.getDatasByTacticsAtt(id, lv);
    const next = Invoke.Carrier.getDatasByTacticsAtt(id, lv + 1);
    const lines = nodes(this.$ui, '_carrier_pro', LINES);
    showAttrs(lines, Object.keys(before), before, { next, sign: '+' });
  }

  _onMaskTouchEnd(): void {
    const { id, lv } = this.data!;
    // New skills stand in the row of the level just reached: for lv 4 that is lev 5. A missing row
    // or list opens nothing.
    const skills = Invoke.Config.getRowAttrByKey2('tactics_lev', 'type', id, 'lev', lv + 1, 'show_skill', true) || [];
    if (skills.length > 0) openScreen<carrierTacticsGetSkillSuccPrefab>(NEW_SKILLS, 'Canvas', skills, id);
    super._onMaskTouchEnd();
  }
}
