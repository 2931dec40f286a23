import { component } from '@/engine';
import '@/player/attrLine';
import { DizaView } from '@/ui/screens/DizaView';
import type { AtlasLevelRow } from '../bonuses/atlas';

const RATES = ['atk_per', 'hp_max_per'];

/** A level of the atlas that adds more than the ones before; the list shares which of them the player has reached. */
@component('handbookGlobalItem')
export class handbookGlobalItem extends DizaView<AtlasLevelRow, number> {
  protected show({ id, add_hpper: [rates] }: AtlasLevelRow): void {
    this.$ui._img_bg_tips.active = id === this.other;
    this.$ui._txt_Lv_lb.$Label.string = `Lv.${id}`;
    for (const [i, name] of RATES.entries()) {
      this.$ui[`_attr${i}`].$attrLine.setData({ name, value: rates?.[name] ?? 0, sign: '+' });
    }
  }
}
