/*
 * Shows the picture, name and level of one tactic; the level is the one handed in with the data,
 * while the name is read from the `tactics` table.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ResultView } from '@/ui/screens/ResultView';
import { showTactic, type TacticLevelUp } from './tactics';

/** A tactic has been activated. */
@component('carrierTacticsActiveSuccPrefab')
export class carrierTacticsActiveSuccPrefab extends ResultView<TacticLevelUp> {
  protected show({ id, lv }: TacticLevelUp): void {
    showTactic(this.$ui._img_tacticsIcon, id);
    this.$ui._txt_tacticsName.$i18nLabel.string = Invoke.Config.getRowAttr('tactics', 'id', id, 'name');
    this.$ui._txt_tacticsLv.$Label.string = `Lv.${lv}`;
  }
}
