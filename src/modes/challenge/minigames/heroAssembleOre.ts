/*
 * Draws an ore of the claw game from its table row, which the shared field supplies. The name in
 * the row picks the picture and also decides whether the ore is a box, which then shows its part
 * as well.
 */
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { DriftingOre } from './DriftingOre';
import { heroAssembleMinerMgr, type PartOreRow } from './heroAssembleMinerMgr';
import { ORES } from './OrePrefab';

export const PARTS = 'mainScene/img/heroAssemble/';
const BOX = 'box';

/** An ore of the claw game, or a box with a part of a unit in it. */
@component('heroAssembleOre')
export class heroAssembleOre extends DriftingOre<PartOreRow> {
  protected readonly field = heroAssembleMinerMgr.getInstance();

  protected show({ name, icon }: PartOreRow): void {
    const { picture } = this;
    Invoke.Loader.loadSpriteFrame(ORES + name, this.node.$Sprite);
    // Set both ways, since an ore that is given new data may have been a box before.
    picture.active = this.isBox;
    if (this.isBox) Invoke.Loader.loadSpriteFrame(PARTS + icon, picture.$Sprite);
  }

  protected get picture(): Node {
    return this.node.getChildByName('part')!;
  }

  getImg(): string {
    return this.row.name;
  }

  get isBox(): boolean {
    return this.getImg() === BOX;
  }
}
