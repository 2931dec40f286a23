import '@/units/data/CardManager';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { heroEx3dPfb } from './heroEx3dPfb';

declare module '@/engine/core/node' {
  interface Node {
    readonly $heroReinforce3dPfb: heroReinforce3dPfb;
  }
}

/** A support unit, which is seen only while it acts. */
@component('heroReinforce3dPfb')
export class heroReinforce3dPfb extends heroEx3dPfb {
  protected readonly logName: string = 'heroReinforce3dPfb';

  protected spineOf(heroId: number): string {
    return Invoke.Config.getRowAttr('hero', 'id', heroId, 'spineBones', true, true) || String(heroId);
  }
}
