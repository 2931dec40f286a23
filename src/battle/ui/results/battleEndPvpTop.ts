import { component } from '@/engine';
import { ArenaPanel } from './ArenaPanel';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battleEndPvpTop: battleEndPvpTop;
  }
}

/** What a battle of the top arena has changed. */
@component('battleEndPvpTop')
export class battleEndPvpTop extends ArenaPanel {}
