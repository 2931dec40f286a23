/*
 * Fills a popup with one unit's profile and standing picture, and changes to another unit when an
 * 'updatHeroData' message comes in.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { PopupView } from '@/ui/screens/Popup';
import { hear } from '@/units/unitNews';
import { showProfile } from './showProfile';

/** A unit's profile in the atlas. */
@component('handbookDataPrefab')
export class handbookDataPrefab extends PopupView<number> {
  start(): void {
    // The key has to match the message name declared for this event, spelling included.
    hear(EventKeyEnum.HANDBOOKPREFAB, this, { updatHeroData: (id: number) => this.setData(id) });
    super.start();
  }

  protected show(id: number): void {
    showProfile(this.$ui, id);
    const picture = `$bundleRes/public/heroPictureBattle/${Invoke.Card.GetHeroResourceById(id)}`;
    Invoke.Loader.loadSpriteFrame(picture, this.$ui._imgHeroStand.$Sprite);
  }
}
