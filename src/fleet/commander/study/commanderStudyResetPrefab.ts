/*
 * Asks for confirmation, with the price and the refund, before the helper resets a camp. After the
 * answer it hands the former level to finish and sends COMMANDERSTUDY, so that the study screen
 * behind it draws the camp anew.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemNum';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { commanderStudyHelper, commandSetting } from '../commanderStudyHelper';
import { ResetDialog } from '../ResetDialog';

/** Asks before a camp goes back to level 0. */
@component('commanderStudyResetPrefab')
export class commanderStudyResetPrefab extends ResetDialog<number> {
  protected show(camp: number): void {
    const { _txt_currLv, _img_camp, _img_moneySp, _txt_moneyNum, _itemNumDiamond } = this.$ui;
    _txt_currLv.$Label.string = `${commanderStudyHelper.getCommanderStudyCampLevel(camp)}`;
    Invoke.Loader.loadSpriteFrame(`mainScene/img/carrierPic/commanderStudy/${camp}`, _img_camp.$Sprite);
    _itemNumDiamond.$itemNum.setData({ id: commandSetting('reset_item') });
    const spent = commanderStudyHelper.getDataByCommanderStudyTypeCost(camp);
    this.showReset(_img_moneySp, _txt_moneyNum, { spent, steps: this.steps });
  }

  /** All steps made in the camp. */
  private get steps(): number {
    // This counts single steps, not full rounds: levels 2, 2, 1, 1, 1, 1 are 8 steps, though the
    // camp's level is 1.
    return commanderStudyHelper.getCommanderStudyCampTypeLevCount(this.data!);
  }

  _onBtn_qureTouchEnd(): void {
    const camp = this.data!;
    // With nothing studied there is nothing to give back, so no request goes out and the dialog
    // stays open.
    if (this.steps === 0) {
      TooltipText.i18nShow('4_guild92');
      return;
    }
    // Taken before the request, since the helper no longer knows the old level afterwards. The
    // label must therefore hold a plain number.
    const level = this.$ui._txt_currLv.$Label.string;
    commanderStudyHelper.resetCommand({ camp }, () => {
      this.finish(Number(level));
      Invoke.Event.emit(EventKeyEnum.COMMANDERSTUDY, camp);
    });
  }

  _onBtn_cancelTouchEnd(): void {
    this.node.destroy();
  }

  _onImg_bgTouchEnd(): void {
    this.node.destroy();
  }
}
