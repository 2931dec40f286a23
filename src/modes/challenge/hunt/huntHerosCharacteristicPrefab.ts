import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { HuntTraitRow } from './HuntTraitRow';

interface TraitOf {
  charId: number;
  heroId: number;
}

/** What a trait does for a unit, which may have a line of its own for that. */
@component('huntHerosCharacteristicPrefab')
export class huntHerosCharacteristicPrefab extends HuntTraitRow<TraitOf> {
  protected readonly room = 14.8;

  protected find({ charId, heroId }: TraitOf) {
    const rows = Invoke.Config.getRowInfos('fb_hunt_char', 'skill_passive_id', charId);
    return rows.find(({ hero }) => hero === heroId) ?? rows[0] ?? null;
  }
}
