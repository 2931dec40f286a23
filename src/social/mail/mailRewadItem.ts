import { component } from '@/engine';
import { PopupView } from '@/ui/screens/Popup';
import { getDatasByMailGoods } from './mailGoodsItem';
import type { MailRecord } from './mailHelper';
import { mailBody, mailTitle } from './mailText';

/** One mail, with all that came with it. */
@component('mailRewadItem')
export class mailRewadItem extends PopupView<MailRecord> {
  protected show(mail: MailRecord): void {
    const { _lblTitle, _richtext, _goods } = this.$ui;
    _lblTitle.$i18nLabel.init(mailTitle(mail));
    _richtext.$i18nLabel.init(...mailBody(mail));
    _goods.$ScrollViewE.initScrollview(getDatasByMailGoods(mail), 'mailGoodsItem');
  }
}
