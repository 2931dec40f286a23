/*
 * Fills one cell of the skin list and passes a touch on to the list's owner. A cell holds no
 * selection of its own: it compares its id with the shared `curId` while being shown, so it has to
 * be refreshed when that changes.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { CAPTAIN, showCaptain } from './captainPicture';
import { captainSkinHelper } from './captainSkinHelper';

/** What all cells share: the selected skin, and who wants to know of another choice. */
export interface SkinList {
  curId: number;
  choose(id: number): void;
}

/** A skin to choose. */
@component('captainSkinItem')
export class captainSkinItem extends DizaView<{ id: number }, SkinList> {
  protected show({ id }: { id: number }): void {
    const { _bgItem1, _bgUse, _headIcon, _labName, _labDesc, _imgNew } = this.$ui;
    const { name, desc } = Invoke.Config.getRowInfo('player_skin', 'id', id)!;
    _bgItem1.active = id === this.other?.curId;
    _bgUse.active = id === captainSkinHelper.getPlayerSkinId();
    _imgNew.active = captainSkinHelper.isNewBySkinId(id);
    showCaptain(_headIcon.$Sprite, CAPTAIN.head, id);
    _labName.$i18nLabel.string = name;
    _labDesc.$i18nLabel.string = desc;
  }

  _onTouchEnd(): void {
    // `curId` is not set here: `choose` does it, and then has all cells drawn again.
    this.other?.choose(this.data!.id);
  }
}
