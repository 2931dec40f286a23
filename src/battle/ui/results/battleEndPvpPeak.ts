import { component } from '@/engine';
import { ArenaPanel } from './ArenaPanel';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battleEndPvpPeak: battleEndPvpPeak;
  }
}

/** What a battle of the peak arena has changed. */
@component('battleEndPvpPeak')
export class battleEndPvpPeak extends ArenaPanel {}
