/*
 * Shows the gained skills as unlocked icons and opens the details of a touched one. Slot `i`
 * stands for `data[i]` in drawing and in touch alike, so the order of the ids must not change in
 * between.
 */
import { Invoke } from '@/core/services';
import { component, type Node, TouchType } from '@/engine';
import { openScreen } from '@/ui/screens/openScreen';
import { ResultView } from '@/ui/screens/ResultView';
import './carrierIconTacticsEffect';
import type { carrierTacticsDetailsPrefab } from './carrierTacticsDetailsPrefab';
import { SLOTS } from './tactics';

/** The skills that a tactic has gained with its new level; the second argument is the tactic. */
@component('carrierTacticsGetSkillSuccPrefab')
export class carrierTacticsGetSkillSuccPrefab extends ResultView<readonly number[]> {
  start(): void {
    for (const [i] of SLOTS.entries()) this.slot(i).on(TouchType.End, () => this.explain(i));
    super.start();
  }

  private slot(i: number): Node {
    return this.$ui[`_carrierIconTacticsEffect${i}`];
  }

  protected show(skills: readonly number[]): void {
    for (const [i] of SLOTS.entries()) {
      const skill = skills[i];
      this.slot(i).active = skill !== undefined;
      // With two skills, slots 0 and 1 are filled and any further ones hidden.
      if (skill === undefined) continue;
      this.slot(i).$carrierIconTacticsEffect.setItemId(skill);
      // Has to come after `setItemId`, which draws the skill as locked.
      this.slot(i).$carrierIconTacticsEffect.isActiveTactics(true);
    }
  }

  private explain(i: number): void {
    const tacInfo = Invoke.Carrier.getDatasByTacticsSkill(this.data![i]);
    // `index` holds the id of the tactic here, not a place in a list.
    const tacLev = Invoke.carrierData.getTacticsLevel(this.index);
    // `isLock` is left out and so counts as false, which keeps the following skill out of the
    // details.
    if (tacInfo)
      openScreen<carrierTacticsDetailsPrefab>('public/prefabs/carrierTacticsDetailsPrefab', 'Canvas', {
        tacInfo,
        tacLev,
      });
  }
}
