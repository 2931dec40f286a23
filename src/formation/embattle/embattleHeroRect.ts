import { AudioMgr } from '@/core/AudioMgr';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { SlotTouch } from './slotTouch';

declare module '@/engine/core/node' {
  interface Node {
    readonly $embattleHeroRect: embattleHeroRect;
  }
}

/** Lies over an own slot, so that the whole unit can be touched. */
@component('embattleHeroRect')
export class embattleHeroRect extends DizaView<{ pos: number }> {
  onLoad(): void {
    new SlotTouch(
      this.$ui._HeroRect,
      () => this.data!.pos,
      () => AudioMgr.getInstance().playSound('btn_other'),
    );
  }

  protected show(): void {}
}
