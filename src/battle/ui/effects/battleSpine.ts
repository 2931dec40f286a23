import { battle3dSpine } from '@/battle/views/battle3dSpine';
import { component } from '@/engine';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battleSpine: battleSpine;
  }
}

/** An effect in the flat layers over and under a battle. Whoever makes it destroys it, as a rule at its end. */
@component('battleSpine')
export class battleSpine extends battle3dSpine {
  protected override readonly logName = 'battleSpine';
}
