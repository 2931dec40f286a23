import { Invoke } from '@/core/services';
import { component } from '@/engine';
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
    const { quality = 1, name = '' } = pilotHelper.getPilotDataById(id) ?? {};
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/pilotHead/${id}`, this.$ui._icon.$Sprite);
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/preload/common_frame/item_${quality}`, this.$ui._imgColor.$Sprite);
    this.$ui._labName.$i18nLabel.init(name);
  }
}
