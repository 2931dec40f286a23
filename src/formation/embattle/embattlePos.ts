import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { SlotTouch } from './slotTouch';

declare module '@/engine/core/node' {
  interface Node {
    readonly $embattlePos: embattlePos;
  }
}

/** Where a unit stands: the side, 1 being the player's, and the slot from 1 to 9. */
export interface SlotInfo {
  pos: number;
  teamId: number;
}

/** The mark of a slot on the field. */
@component('embattlePos')
export class embattlePos extends DizaView<SlotInfo> {
  protected show({ teamId }: SlotInfo): void {
    const { _img_bottom_0, _img_bottom_1, _img_bottom_2 } = this.$ui;
    _img_bottom_0.active = teamId !== 1;
    _img_bottom_1.active = teamId === 1;
    _img_bottom_2.active = false;
  }

  onLoad(): void {
    if (this.data?.teamId === 1) new SlotTouch(this.node, () => this.data!.pos);
  }

  setShow(isVisible: boolean): void {
    this.node.active = isVisible;
  }
}
