import type { TextParams } from '@/core/i18nLabel';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

/** A round of the sails, or a layer of the exchange. */
export interface SailTab {
  id: number;
  title: string;
  params: TextParams;
  isRed?: boolean;
}

export interface SailTabs {
  chosen: number;
  choose(id: number): void;
}

@component('farSailTabPrefab')
export class farSailTabPrefab extends DizaView<SailTab, SailTabs> {
  protected show({ id, title, params, isRed = false }: SailTab): void {
    this.$ui._title.$i18nLabel.init(title, params);
    this.$ui._select.active = id === this.other!.chosen;
    this.$ui._red.active = isRed;
  }

  _onTouchEnd(): void {
    this.other!.choose(this.data!.id);
  }
}
