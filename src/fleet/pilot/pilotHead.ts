import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { pilotHelper } from './pilotHelper';

declare module '@/engine/core/node' {
  interface Node {
    readonly $pilotHead: pilotHead;
  }
}

/** A pilot's head in its frame; the kit has it as `PilotHead`. */
@component('pilotHead')
export class pilotHead extends DizaView<number> {
  protected show(id: number): void {
    showPilotHead(id, this.$ui._icon, this.$ui._imgColor);
    this.$ui._labName.$i18nLabel.init(pilotHelper.getPilotDataById(id)?.name ?? '');
  }
}

/** The frame tells how good he is. */
export function showPilotHead(id: number, head: Node, frame: Node): void {
  const { quality = 1 } = pilotHelper.getPilotDataById(id) ?? {};
  Invoke.Loader.loadSpriteFrame(`$bundleRes/public/pilotHead/${id}`, head.$Sprite);
  Invoke.Loader.loadSpriteFrame(`$bundleRes/public/preload/common_frame/item_${quality}`, frame.$Sprite);
}
