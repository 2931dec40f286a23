import { component } from '@/engine';
import { SpriteFog } from './SpriteFog';

/** A fog that begins with three holes in a row. */
@component('SpriteFog1')
export class SpriteFog1 extends SpriteFog {
  start(): void {
    super.start();
    this.setPoints([0, 200, 300].map((x) => ({ x, y: 0, radius: 120, feather: 40 })));
  }
}
