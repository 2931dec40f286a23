import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import { addAllHeroSpine } from './addAllHeroSpine';
import { battlefield_test1 } from './battlefield_test';

/** Shows how large units are drawn: in a formation, and every one at the size of its model. */
@component('testHeroScale')
export class testHeroScale extends Popup {
  _onBtnPrintTouchEnd(): void {
    this.node.getComponentInChildren(battlefield_test1)!.showTestPos = true;
  }

  _onBtnGalleryTouchEnd(): void {
    const { _gallery, _battlefield } = this.$ui;
    _battlefield.active = _gallery.active;
    _gallery.active = !_gallery.active;
    _gallery.getComponent(addAllHeroSpine)!.add = _gallery.active;
  }
}
