/*
 * Lays out one group of offered units as a titled row of cards. simulatePrefab supplies the units,
 * the group's position and the activity id, and each card handles its own touches.
 */
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { nodes } from '@/ui/screens/nodes';
import type { ArenaHero } from './simulateHelper';
import './simulateHeroItemPrefab';

declare module '@/engine/core/node' {
  interface Node {
    readonly $simulateHeroPrefab: simulateHeroPrefab;
  }
}

const SHOWN = 4;

/** One of the groups from which a run's first units are picked. */
@component('simulateHeroPrefab')
export class simulateHeroPrefab extends DizaView<readonly ArenaHero[], number> {
  protected show(heroes: readonly ArenaHero[]): void {
    this.$ui._title.$i18nLabel.init('7_activity147', ['ABC'[this.index]]);
    for (const [i, card] of nodes(this.$ui, '_hero', SHOWN).entries()) {
      const hero = heroes[i];
      // Cards beyond the group's size are hidden, so two units leave two of the four cards
      // visible.
      card.active = Boolean(hero);
      if (hero) card.$simulateHeroItemPrefab.setData(hero, this.index, i, this.other!);
    }
  }
}
