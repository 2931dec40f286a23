import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

/** A formation that is recommended against a boss; the kit has lists of them as `Formations`. */
@component('pveThunderSpaceFormationItemPrefab')
export class pveThunderSpaceFormationItemPrefab extends DizaView<number> {
  protected show(formationId: number): void {
    const path = `$bundleRes/public/iconFormation/img_formation_${formationId}`;
    Invoke.Loader.loadSpriteFrame(path, this.$ui._imgFormation.$Sprite);
  }
}
