import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { PARTS } from './heroAssembleOre';

/** The place of a part in the collection bar; empty until the part is found. */
@component('heroAssemblePartItem')
export class heroAssemblePartItem extends Diza {
  setData(): void {
    const { _partBg, _sp, _sp1 } = this.$ui;
    Invoke.Loader.loadSpriteFrame(`${PARTS}partBgSel`, _partBg.$Sprite);
    _sp.active = true;
    _sp1.active = false;
  }
}
