/*
 * Fills one row of the list of bond levels with the level and its two bonuses.
 */
import { component } from '@/engine';
import { showAttrs } from '@/player/attrLine';
import { DizaView } from '@/ui/screens/DizaView';
import type { TacticsFettersRow } from '../core/carrierTables';

interface FettersEntry {
  index: number;
  dataCfg: TacticsFettersRow;
  /** The level that the player has reached. */
  maxLv: number;
}

const SHOWN = ['hp_max_per', 'atk_per'];

/** A level of the bond between the tactics. */
@component('carrierTacticsFettersItem')
export class carrierTacticsFettersItem extends DizaView<FettersEntry> {
  protected show({ dataCfg, maxLv }: FettersEntry): void {
    const { lev, hp_max_per, atk_per } = dataCfg;
    // Only the reached level is marked: with `maxLv` 3, rows 2 and 4 stay plain. `Number` lets a
    // `lev` held as text match too.
    this.$ui._img_bg_tips.active = maxLv === Number(lev);
    this.$ui._txt_Lv_lb.$Label.string = `Lv.${lev}`;
    showAttrs([this.$ui._carrier_pro0, this.$ui._carrier_pro1], SHOWN, { hp_max_per, atk_per }, { sign: '+' });
  }
}
