import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { HuntTraitRow } from './HuntTraitRow';

declare module '@/engine/core/node' {
  interface Node {
    readonly $huntCallCharacterItemPrefab: huntCallCharacterItemPrefab;
  }
}

/** A trait by its id; the kit has it as `HuntTrait`. */
@component('huntCallCharacterItemPrefab')
export class huntCallCharacterItemPrefab extends HuntTraitRow<number> {
  protected find = (charId: number) => Invoke.Config.getRowInfo('fb_hunt_char', 'skill_passive_id', charId);
}
