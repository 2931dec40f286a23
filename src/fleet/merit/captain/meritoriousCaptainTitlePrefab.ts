import { explainOnTap } from '@/bag/explainOnTap';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemNum';
import { showItemPicture } from '@/bag/itemPicture';
import { refusalOfName } from '@/player/nameRules';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import type { personalHeadPrefab } from '@/social/profile/personalHeadPrefab';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { PopupView } from '@/ui/screens/Popup';
import { CAPTAIN_TITLE, meritoriousCaptainHelper } from '../meritoriousCaptainHelper';

/** Who opens it: the captain's screen for the first name, others to change it. */
export enum TitleEdit {
  first = 1,
  change,
}

const PROFILE = 'mainScene/prefabs/personalSetting/personalHeadPrefab';
const [SHORTEST, LONGEST] = [2, 5];

/** Names the captain's title; the first time is free. */
@component('meritoriousCaptainTitlePrefab')
export class meritoriousCaptainTitlePrefab extends PopupView<TitleEdit> {
  /** Another drawing would take away what has been typed. */
  protected readonly showsOnlyData = true;

  private readonly price = meritoriousCaptainHelper.getConfig('meritorious_name_need');

  protected show(): void {
    const { _editbox, _itemNum, _upLevelDesc, _oneBg, _sp, _money } = this.$ui;
    _editbox.$EditBox.string = this.known;
    _itemNum.$itemNum.setData({ id: this.price.id });
    _oneBg.active = !this.isFree;
    _upLevelDesc.active = this.isFree;
    showItemPicture(_sp.$Sprite, this.price.id, true);
    _money.$Label.string = `x${this.price.num}`;
    explainOnTap(_oneBg, { id: this.price.id, idAlias: '' });
  }

  private get known(): string {
    return Invoke.userData.getUserInfo().inheritData?.titleName ?? '';
  }

  private get isFree(): boolean {
    return Boolean(Invoke.userData.getUserInfo().inheritData?.modifyTitleNameStatus);
  }

  _onBtn_saveTouchEnd(): void {
    const name = this.$ui._editbox.$EditBox.string;
    if (name.length < SHORTEST || name.length > LONGEST) {
      TooltipText.i18nShow('7_meritorious18', [`${SHORTEST}`, `${LONGEST}`]);
      return;
    }
    // Nobody pays for the name that is there already.
    if (name === this.known) {
      this.node.destroy();
      return;
    }
    if (!this.isFree && itemInfoPrefab.checkCountShow([this.price])) return;
    const refusal = refusalOfName(name);
    if (refusal) TooltipText.i18nShow(refusal);
    else meritoriousCaptainHelper.setTitleName({ titleId: CAPTAIN_TITLE, name }, () => this.saved());
  }

  @isComponentValid()
  private saved(): void {
    TooltipText.i18nShow('7_meritorious15');
    if (this.data === TitleEdit.first) {
      ReminderProxy.changeValue(Red.meritoriousPeopleSkill);
      openScreen<personalHeadPrefab>(PROFILE, 'TopFullScreen', 'honour');
    } else Invoke.Event.emit(EventKeyEnum.MERITORIOUS_SET_TITLE);
    this.node.destroy();
  }

  _onBtn_backTouchEnd(): void {
    this.node.destroy();
  }
}
