/*
 * Shows the icon of one ship skill and opens its details on touch. The skill id is the view's
 * whole data: `show` draws it, and the touch passes the same id on, or does nothing without one.
 */
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import '@/fleet/carrier/science/scienceIconPrefab';
import type { carrierSkillDetailsPrefab } from '@/fleet/carrier/science/carrierSkillDetailsPrefab';

/** A skill of the ship on a player's card. */
@component('pvpPointsRaceUserInfoSkill')
export class pvpPointsRaceUserInfoSkill extends DizaView<number> {
  protected show(skillId: number): void {
    this.$ui._scienceIconPrefab.$scienceIconPrefab.setItemId(skillId);
  }

  _onNodeTouchTouchEnd(): void {
    if (this.data)
      openScreen<carrierSkillDetailsPrefab>('public/prefabs/carrierSkillDetailsPrefab', 'Canvas', {
        skillId: this.data,
      });
  }
}
