import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import './remainsAttributePrefab';
import { RACES, RELIC_ATTRS, starBonuses } from './relicLines';
import { RelicType } from './relicTables';
import type { RaceAttr } from './remainsAttributePrefab';

/** What all general relics give together, to all units and to those of each race. */
@component('remainsPreviewPrefab')
export class remainsPreviewPrefab extends Popup {
  start(): void {
    const all = sumGeneral();
    const isForAll = ({ race }: RaceAttr): boolean => race === 0;
    const { _scrollview, _scrollview1 } = this.$ui;
    _scrollview.$ScrollViewE.initScrollview(all.filter(isForAll), 'remainsAttributePrefab');
    _scrollview1.$ScrollViewE.initScrollview(
      all.filter((attr) => !isForAll(attr)),
      'remainsAttributePrefab',
    );
  }
}

/** Every attribute for every race, also those that no relic raises; awakenings don't count. */
export function sumGeneral(): RaceAttr[] {
  const general = Invoke.pilotData
    .getDatas(true)
    .filter(({ id }) => Invoke.Config.getRowAttr('pilot', 'id', id, 'type') === RelicType.general)
    .flatMap(({ id, star = 0 }) => starBonuses(id, star));
  return RACES.flatMap((race) =>
    RELIC_ATTRS.map((label) => ({
      race,
      label,
      num: general.reduce((sum, one) => (one.race === race && one.attribute === label ? sum + one.value : sum), 0),
    })),
  );
}
