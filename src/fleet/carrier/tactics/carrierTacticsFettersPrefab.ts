/*
 * Shows the total level of the tactics, each placed tactic with its own level, and the list of
 * bond levels. The index in `placedTactics` picks the numbered nodes, so the prefab needs an
 * `_img_tactics` and a `_txt_Lv_lb` for every index. All of it is read once, in `start`.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import './carrierTacticsFettersItem';
import { isTacticVisible, placedTactics, showTactic } from './tactics';

/** The bond between the tactics: it grows with the levels of all of them. */
@component('carrierTacticsFettersPrefab')
export class carrierTacticsFettersPrefab extends Popup {
  start(): void {
    const { Carrier, carrierData } = Invoke;
    this.$ui._txt_coutnlv_lb.$i18nLabel.init('1_tactics_10017', [`${carrierData.getTacticsTotalLevel()}`]);
    for (const [i, tactic] of placedTactics().entries()) {
      const level = carrierData.getTacticsLevel(tactic.id);
      const picture = this.$ui[`_img_tactics${i}`];
      picture.active = isTacticVisible(tactic);
      showTactic(picture, tactic.id);
      // Level 0 counts as locked: mask and lock appear, and the level text is empty.
      for (const name of ['_img_tactics_mask', '_img_science_lock']) picture.getChildByName(name)!.active = !level;
      this.$ui[`_txt_Lv_lb${i}`].$Label.string = level ? `Lv.${level}` : '';
    }
    const maxLv = carrierData.getTacticsFettersLev();
    const rows = Carrier.getDatasByTacticsFetters().map((dataCfg, index) => ({ index, dataCfg, maxLv }));
    const { $ScrollViewE } = this.$ui._scrollview;
    $ScrollViewE.initScrollview(rows, 'carrierTacticsFettersItem');
    const reached = rows.findIndex(({ dataCfg }) => Number(dataCfg.lev) === maxLv);
    // Index 0 needs no scrolling, and -1 means that no row has the reached level.
    if (reached > 0) this.scheduleOnce(() => $ScrollViewE.scrollToIndex(reached, 0.2));
  }
}
