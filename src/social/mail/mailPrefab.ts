import { getItems } from '@/bag/getItems';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, touchInput } from '@/engine';
import { whenOutdated } from '@/net/missed';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { Confirm } from '@/ui/overlays/Confirm';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { FullScreen } from '@/ui/screens/FullScreen';
import { isClaimable, isDone, type MailRecord, mailHelper } from './mailHelper';
import './mailItem';

const idsOf = (mails: readonly MailRecord[]): string[] => mails.map(({ _id }) => _id);

/** The player's mails: reading, claiming and clearing them away. */
@component('mailPrefab')
export class mailPrefab extends FullScreen {
  private selected = 0;

  start(): void {
    whenOutdated(this, this.fetchAnew);
    this.$ui._node_no_data.active = false;
    Invoke.Event.on(EventKeyEnum.notify_mail_event, this.select, this);
    mailHelper.getMail(-1, () => this.open());
    ReminderProxy.registerReminder(this, Red.MailServerRed, () => this.followNew());
  }

  onDestroy(): void {
    ReminderProxy.removeReminder(this);
  }

  private followNew(): void {
    if (ReminderProxy.getReminderCount(Red.MailServerRed) > 0) this.fetchAnew();
  }

  @isComponentValid()
  private open(): void {
    this.showMails();
    const first = mailHelper.getMailByIndex(0);
    if (first && !first.read) mailHelper.setMailStatus([first._id], () => this.showMails());
  }

  /** New mails come before the others: the chosen one stays chosen. */
  private fetchAnew(): void {
    const chosen = mailHelper.getMailByIndex(this.selected)?._id;
    mailHelper.getMail(undefined, () => {
      const place = mailHelper.getMailList().findIndex(({ _id }) => _id === chosen);
      this.selected = Math.max(0, place);
      this.showMails();
    });
  }

  @isComponentValid()
  private showMails(): void {
    const { _scrollview, _txt_mail_num, _node_no_data } = this.$ui;
    const mails = structuredClone(mailHelper.getMailList());
    _scrollview.$ScrollViewE.setScrollviewDatas(mails, { selected: this.selected });
    _txt_mail_num.$i18nLabel.init('13_mail_2', [mails.length]);
    _node_no_data.active = mails.length === 0;
  }

  private select(index: number): void {
    this.selected = index;
    this.showMails();
  }

  private remove(ids: readonly string[]): void {
    mailHelper.deleteMails(ids, () => {
      if (!this.isValid) return;
      this.select(0);
      // A quick tap that follows isn't meant for the next letter.
      touchInput.renew(this.node);
    });
  }

  _onBtn_getTouchEnd(): void {
    const mail = mailHelper.getMailByIndex(this.selected);
    if (!mail) return;
    mailHelper.getMailReward([mail._id], () => {
      getItems.show({ getItemList: mail.reward });
      this.showMails();
    });
  }

  /** Letters that only want to be read stay unread: they would go with the read ones. */
  _onBtn_allGetTouchEnd(): void {
    const waiting = idsOf(mailHelper.getMailList().filter(isClaimable));
    if (waiting.length === 0) TooltipText.i18nShow('mail_nothingToClaim');
    else this.claimAll(waiting);
  }

  private claimAll(waiting: readonly string[]): void {
    mailHelper.getMailReward(waiting, (rewards) => {
      getItems.show({ getItemList: rewards });
      this.showMails();
    });
  }

  _onBtn_delTouchEnd(): void {
    const mail = mailHelper.getMailByIndex(this.selected);
    if (!mail) return;
    const remove = (): void => this.remove([mail._id]);
    // Its rewards would be lost.
    if (isClaimable(mail)) Confirm.show({ strTip: 'mail_deleteClaimable', cbClickR: remove });
    else remove();
  }

  _onBtn_allDelTouchEnd(): void {
    const done = idsOf(mailHelper.getMailList().filter(isDone));
    if (done.length === 0) TooltipText.i18nShow('mail_nothingRead');
    else this.remove(done);
  }
}
