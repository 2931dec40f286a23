import { cloneDeep, orderBy } from 'es-toolkit';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import type { Written } from '@/core/written';
import { ask } from '@/net/ask';
import { connectorHelper } from '@/net/connectorHelper';
import { ofPlayer } from '@/net/loginData';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import '@/player/serverRedData';

declare module '@/player/serverRedData' {
  interface ServerRedFlags {
    mailRedMap?: { mailRed?: boolean };
  }
}

/** A mail as the server sends it; only `read` and `receive` change here. */
export interface MailRecord {
  _id: string;
  /** The row of table `mail` that it is written from; missing or 0 for free texts. */
  format?: number;
  /** What fills the row's text. */
  params?: (string | number)[];
  /** Of free texts. */
  title?: Written;
  content?: Written;
  reward?: ItemAmount[];
  read: boolean;
  /** The rewards have been claimed. */
  receive: boolean;
  /** In milliseconds. */
  createTime: number;
}

type MailIds = readonly string[];

const hasReward = ({ reward }: MailRecord): boolean => Boolean(reward?.length);
export const isClaimable = (mail: MailRecord): boolean => hasReward(mail) && !mail.receive;
/** Comes before the others: something is left to do with it. */
const isPending = ({ reward, receive, read }: MailRecord): boolean => (reward ? !receive : !read);

/** Nothing is lost with it. */
export const isDone = (mail: MailRecord): boolean => (hasReward(mail) ? mail.receive : mail.read);

/** The player's mails and what can be done with them. The list is empty until it is first fetched. */
@ofPlayer
export class mailHelper {
  private static mailList: MailRecord[] = [];

  static setMailList(list: readonly MailRecord[]): void {
    mailHelper.mailList = orderBy(list, [isPending, 'createTime'], ['desc', 'desc']);
  }

  static getMailList(): MailRecord[] {
    return mailHelper.mailList;
  }

  static getMailByIndex(index: number): MailRecord | undefined {
    return cloneDeep(mailHelper.mailList[index]);
  }

  static getMail(msg = -1, done?: () => void): void {
    Invoke.Net.request<{ mails?: MailRecord[] }>('game.mailHandler.getMail', { msg }, ({ code, result }) => {
      if (code !== 200 || !result) return;
      mailHelper.setMailList(result.mails ?? []);
      for (const mail of mailHelper.mailList) if (mail.reward?.length === 0) mail.receive = true;
      const { mailRedMap } = Invoke.serverRedData.getServerRedData();
      if (mailRedMap) mailRedMap.mailRed = false;
      ReminderProxy.changeValue(Red.MailServerRed);
      done?.();
      refreshReds();
    });
  }

  /** Marks them as read. The player doesn't wait for that. */
  static setMailStatus(ids: MailIds, done?: () => void): void {
    const heard = ({ code }: { code: number }): void => {
      if (code !== 200) return;
      change(ids, { read: true });
      done?.();
      refreshReds();
    };
    connectorHelper.request('game.mailHandler.setMailStatus', { ids }, heard, true);
  }

  static getMailReward(ids: MailIds, done?: (rewards: ItemAmount[]) => void): void {
    send('reward', ids, ({ rewards }) => {
      change(ids, { read: true, receive: true });
      done?.(rewards ?? []);
    });
  }

  static deleteMails(ids: MailIds, done?: () => void): void {
    send('deleteMails', ids, () => {
      mailHelper.mailList = mailHelper.mailList.filter(({ _id }) => !ids.includes(_id));
      done?.();
    });
  }

  /** For developers: a mail with a reward to oneself. */
  static debugSendMail(done?: () => void): void {
    const { userId } = Invoke.userData.getUserInfo();
    const mail = { userId, senderUserId: userId, title: 'Test', content: 'Test', reward: { 2: 100 } };
    ask('game.debugHandler.sendMail', { mails: [mail] }, done);
  }
}

function send(operation: string, ids: MailIds, then: (result: { rewards?: ItemAmount[] }) => void): void {
  ask<{ rewards?: ItemAmount[] }>(`game.mailHandler.${operation}`, { ids }, (result) => {
    then(result ?? {});
    refreshReds();
  });
}

function change(ids: MailIds, part: Partial<MailRecord>): void {
  for (const mail of mailHelper.getMailList()) if (ids.includes(mail._id)) Object.assign(mail, part);
}

// ---- Red dots

function refreshReds(): void {
  for (const type of [Red.MailUnread, Red.MailReceiveEnable, Red.MailUnreadById, Red.MailReceiveEnableById]) {
    ReminderProxy.changeValue(type);
  }
}

const some = (is: (mail: MailRecord, index: number) => boolean) => (): number =>
  Number(mailHelper.getMailList().some(is));
const one = (is: (mail: MailRecord, index: number) => boolean) => (id: unknown) =>
  some((mail, index) => mail._id === id && is(mail, index))();

ReminderProxy.registerCommand(Red.MailServerRed, () =>
  Number(Invoke.serverRedData.getServerRedData().mailRedMap?.mailRed === true),
);
ReminderProxy.registerCommand(
  Red.MailUnread,
  some(({ read, receive }) => !read && !receive),
);
ReminderProxy.registerCommand(Red.MailReceiveEnable, some(isClaimable));
// The screen reads the first mail by itself.
ReminderProxy.registerCommand(
  Red.MailUnreadById,
  one((mail, index) => index > 0 && !mail.read && !(hasReward(mail) && mail.receive)),
);
ReminderProxy.registerCommand(Red.MailReceiveEnableById, one(isClaimable));

function onNewMail(): void {
  const flags = Invoke.serverRedData.getServerRedData();
  flags.mailRedMap = { ...flags.mailRedMap, mailRed: true };
  ReminderProxy.changeValue(Red.MailServerRed);
}

connectorHelper.on('add_new_mail', onNewMail);
connectorHelper.on('global_mail_msg', onNewMail);
