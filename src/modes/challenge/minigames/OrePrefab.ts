/*
 * Gives an ore of the ball miner its picture: the base's setData calls show, which loads the image
 * named in the ore's row into the node's sprite.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DriftingOre } from './DriftingOre';
import { MinerMgr } from './MinerMgr';
import type { OreRow } from './OreField';

export const ORES = 'mainScene/img/gameMiner/';

/** An ore of the ball miner. */
@component('OrePrefab')
export class OrePrefab extends DriftingOre {
  protected readonly field = MinerMgr.getInstance();

  protected show({ name }: OreRow): void {
    Invoke.Loader.loadSpriteFrame(ORES + name, this.node.$Sprite);
  }
}
