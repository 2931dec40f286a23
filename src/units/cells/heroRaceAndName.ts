import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { showUnitArt } from './showUnitArt';

declare module '@/engine/core/node' {
  interface Node {
    readonly $heroRaceAndName: heroRaceAndName;
  }
}

/** Heads what is said about a unit: its name, nickname and race. The kit has it as `RaceAndName`. */
@component('heroRaceAndName')
export class heroRaceAndName extends DizaView<{ id: number }> {
  protected show({ id }: { id: number }): void {
    const { _labName, _labNickName } = this.$ui;
    _labName.$i18nLabel.init(Invoke.Card.GetNameById(id));
    _labNickName.$i18nLabel.init(Invoke.Card.GetNickNameById(id));
    showUnitArt(this.$ui, id);
  }
}
