/*
 * Fills a popup from one mail record and, on a touch of the claim button, asks mailHelper for the
 * rewards of that mail alone. The reply then shows the items, tells listeners the mail's place in
 * the list and closes the popup.
 */
import { getItems } from '@/bag/getItems';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { PopupView } from '@/ui/screens/Popup';
import { getDatasByMailGoods } from './mailGoodsItem';
import { isClaimable, type MailRecord, mailHelper } from './mailHelper';
import { mailBody, mailTitle } from './mailText';

/** One mail, with all that came with it. */
@component('mailRewadItem')
export class mailRewadItem extends PopupView<MailRecord> {
  protected show(mail: MailRecord): void {
    const { _lblTitle, _richtext, _goods, _btnClaim } = this.$ui;
    _btnClaim.active = isClaimable(mail);
    _lblTitle.$i18nLabel.init(mailTitle(mail));
    _richtext.$i18nLabel.init(...mailBody(mail));
    _goods.$ScrollViewE.initScrollview(getDatasByMailGoods(mail), 'mailGoodsItem');
  }

  _onBtnClaimTouchEnd(): void {
    // The id is kept here because the callback finds the mail again by it.
    const { _id } = this.data!;
    mailHelper.getMailReward([_id], (rewards) => {
      getItems.show({ getItemList: rewards });
      // Others may have come before it meanwhile.
      const place = mailHelper.getMailList().findIndex((mail) => mail._id === _id);
      Invoke.Event.emit(EventKeyEnum.notify_mail_event, place);
      if (this.isValid) this.node.destroy();
    });
  }
}
