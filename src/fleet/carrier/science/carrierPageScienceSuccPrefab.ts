/*
 * Names the tech that is now active: its id is all the data this view gets, and picks both the
 * picture and the table row with the name.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ResultView } from '@/ui/screens/ResultView';

/** A tech has been activated. */
@component('carrierPageScienceSuccPrefab')
export class carrierPageScienceSuccPrefab extends ResultView<number> {
  protected show(techId: number): void {
    const { _img_icon, _txt_scienceName } = this.$ui;
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/img/mothershipMin/${techId}`, _img_icon.$Sprite);
    _txt_scienceName.$i18nLabel.string = Invoke.Config.getRowAttr('mothership_tech', 'type', techId, 'name');
  }
}
