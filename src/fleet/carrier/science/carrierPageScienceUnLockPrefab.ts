/*
 * Presents a tech with its text and preview skills, and activates it when the player confirms. The
 * id from the data serves both the display and the request. The tab's index is kept for the
 * answer, when it goes out by event for the tab to be selected. Cancelling closes the popup
 * without a request.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { openScreen } from '@/ui/screens/openScreen';
import { PopupView } from '@/ui/screens/Popup';
import { carrierHelper } from '../core/carrierHelper';
import './carrierPageScienceUnLockItem';
import type { carrierPageScienceSuccPrefab } from './carrierPageScienceSuccPrefab';

const RESULT = 'mainScene/prefabs/carrierPrefab/carrierPage/carrierPageScienceSuccPrefab';
/** By tech. */
const COLORS: Record<number, string> = { 1: '#ffc425', 2: '#8871ff', 3: '#ff72c2', 4: '#5feaff', 5: '#ff6d6d' };

/** A tech with the tab that it has on its page. */
interface TechToUnlock {
  scienceId: number;
  index: number;
}

/** Activates a tech, after a look at its skills. */
@component('carrierPageScienceUnLockPrefab')
export class carrierPageScienceUnLockPrefab extends PopupView<TechToUnlock> {
  protected show({ scienceId }: TechToUnlock): void {
    const { _img_icon, _txt_scienceName, _txt_scienceDes, _labLeft, _scrollview } = this.$ui;
    const { Carrier, Config, Loader } = Invoke;
    // The row has to exist: taking `name` and `desc` out of a missing one would throw.
    const { name, desc } = Config.getRowInfo('mothership_tech', 'type', scienceId)!;
    Loader.loadSpriteFrame(`mainScene/img/carrierPic/carrierkj/mothership_tech${scienceId}`, _img_icon.$Sprite);
    _txt_scienceName.$i18nLabel.string = name;
    // A tech without an entry in `COLORS` gets white.
    _txt_scienceName.$Label.color = hex(COLORS[scienceId] ?? '#ffffff');
    _txt_scienceDes.$i18nLabel.string = desc;
    _labLeft.$i18nLabel.init('carrier_techsLeft', [Invoke.carrierData.getCarrierInfo().openLockNum]);
    const skills = Carrier.getDatasByMothershipPreviewSkill(scienceId).map((id, index) => ({ index, id }));
    _scrollview.$ScrollViewE.initScrollview(skills, 'carrierPageScienceUnLockItem');
  }

  _onBtn_activeTouchEnd(): void {
    // The popup stays open until the callback runs, so `data` is still there for `unlocked`.
    carrierHelper.carrierOpenTechLock(this.data!.scienceId, () => this.unlocked());
  }

  @isComponentValid()
  private unlocked(): void {
    const { scienceId, index } = this.data!;
    // The tab is announced and the result opened before the popup destroys itself.
    Invoke.Event.emit(EventKeyEnum.CARRIERTEAMDETAIL, 'updateCarrierSelect', index);
    openScreen<carrierPageScienceSuccPrefab>(RESULT, 'Canvas', scienceId);
    this.node.destroy();
  }

  _onBtn_cancelTouchEnd(): void {
    this.node.destroy();
  }
}
