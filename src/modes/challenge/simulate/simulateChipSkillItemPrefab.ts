/*
 * Shows one chip skill in a cell that works in two ways. Without a slot as its second piece of
 * data, a tap only opens the explanation; with one, the tap also puts the skill into that slot of
 * the hero. The cell doesn't redraw itself after that, but sends an event once the request is
 * answered.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { openWanted } from '@/ui/screens/openScreen';
import { cardChipTipPrefab } from '@/units/chips/cardChipTipPrefab';
import { showChipSkill } from '@/units/chips/showChipSkill';
import { simulateHelper as arena } from './simulateHelper';

/**
 * The id sent along is the number of the slot, not that of the skill.
 */
declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.SIMULATE_SKILL]: [id: number];
  }
}

/** The slot for which the cell offers its skill. */
interface Slot {
  activityId: number;
  heroId: number;
  plot: number;
}

/** A chip skill: a tap explains it, or in the chooser takes it. */
@component('simulateChipSkillItemPrefab')
export class simulateChipSkillItemPrefab extends DizaView<number, Slot> {
  private get isChosen(): boolean {
    if (!this.other) return false;
    const { activityId, heroId, plot } = this.other;
    // Slots count from 1 and the array from 0: slot 2 is found at skill[1].
    return arena.getHero(activityId, heroId).skill[plot - 1] === this.data;
  }

  protected show(skill: number): void {
    const { _icon, _rare, _name, _chosen } = this.$ui;
    showChipSkill(_icon, _rare, skill);
    _name.$i18nLabel.init(Invoke.Chip.GetItemSkillName(skill));
    _chosen.active = this.isChosen;
  }

  _onBtnTouchEnd(): void {
    const skillId = this.data!;
    const row = Invoke.Config.getRowInfo('tactics_chip_skill', 'skill', skillId);
    if (row) {
      openWanted('public/prefabs/cardChipTipPrefab', 'Canvas', (tip) => {
        const explained = tip.getComponent(cardChipTipPrefab)!;
        explained.setData(row);
        // The cell may be gone by the time the tip is open, and then there is no place to put it
        // next to.
        if (this.isValid) explained.setPos(this.node);
      });
    }
    // A skill that is already in the slot is explained again but not sent again.
    if (!this.other || this.isChosen) return;
    const { activityId, heroId, plot: id } = this.other;
    arena.simulatedDuelSetSkill({ activityId, heroId, id, skillId }, () =>
      Invoke.Event.emit(EventKeyEnum.SIMULATE_SKILL, id),
    );
  }
}
