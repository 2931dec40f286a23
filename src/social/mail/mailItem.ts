import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component, hex } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import '@/player/Reminder';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { getDatasByMailGoods } from './mailGoodsItem';
import { type MailRecord, mailHelper } from './mailHelper';
import type { mailRewadItem } from './mailRewadItem';
import { mailTitle } from './mailText';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.notify_mail_event]: [index: number];
  }
}

const READ = hex('#636B73');
const UNREAD = hex('#23292F');

/** A mail in the list; a tap opens it. */
@component('mailItem')
export class mailItem extends DizaView<MailRecord, { selected: number }> {
  protected show(mail: MailRecord): void {
    const { _nodeRed, _txt_title_lb, _txt_time_lb, _img_read, _img_unread, _selected } = this.$ui;
    _nodeRed.$Reminder.refreshReminder([Red.MailUnreadById, Red.MailReceiveEnableById], mail._id);
    _txt_title_lb.$i18nLabel.init(mailTitle(mail));
    _txt_title_lb.$Label.color = mail.read ? READ : UNREAD;
    const [ago, count] = TimeTool.passTime(Math.floor(mail.createTime / 1000));
    _txt_time_lb.$i18nLabel.init(ago, [count]);
    _img_read.active = mail.read;
    _img_unread.active = !mail.read;
    _selected.active = this.other?.selected === this.index;
    this.showGoods(mail);
  }

  private showGoods(mail: MailRecord): void {
    const { _node_scale, _mailGoodsItem } = this.$ui;
    const [goods] = getDatasByMailGoods(mail);
    _node_scale.active = goods !== undefined;
    if (goods) _mailGoodsItem.$mailGoodsItem.setData(goods);
  }

  _onNode_eventTouchEnd(): void {
    const { data: mail, index } = this;
    if (!mail) return;
    // Chosen at once: the player may go on before the answer, and delete what he has just read.
    Invoke.Event.emit(EventKeyEnum.notify_mail_event, index);
    if (!mail.read) mailHelper.setMailStatus([mail._id], () => this.showRead(mail._id));
    openScreen<mailRewadItem>('mainScene/prefabs/mailPrefab/mailRewadItem', 'Canvas', mail, index);
  }

  /** The list has its own records, which each choice replaces, and the row may show another one by then. */
  private showRead(id: string): void {
    for (const mail of this.datas) if (mail._id === id) mail.read = true;
    this.updateUI();
  }
}
