import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

/** Heads the units of one rarity in a list. The kit has it as `RarityTitle`. */
@component('heroTitleItem')
export class heroTitleItem extends DizaView<{ rarity: number }> {
  protected show({ rarity }: { rarity: number }): void {
    this.$ui._txtTitle.$i18nLabel.init(`1_hero_rarity_${rarity}`);
  }
}
