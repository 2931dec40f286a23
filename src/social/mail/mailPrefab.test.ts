import { sendFromEvent, sendMail } from '@demo/features/social/mail';
import { useDemo } from '@demo/testing';
import { beforeAll, expect, it, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { i18nMgr } from '@/core/i18nMgr';
import { Invoke } from '@/core/services';
import { asWritten } from '@/core/written';
import { type Node, tap } from '@/engine';
import { announceMissed } from '@/net/missed';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { Diza } from '@/ui/screens/Diza';
import { type MailRecord, mailHelper } from './mailHelper';
import { getFormatMailString, mailBody } from './mailText';

const FOLDER = 'mainScene/prefabs/mailPrefab/';
const REWARDS = 'public/prefabs/getItems';

const demo = await useDemo();
const player = demo.player('tester', 1);
const DIAMOND = 3;

beforeAll(() => login());

const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const count = (type: Red, id?: string) => ReminderProxy.getReminderCount(type, id);
const ids = () => mailHelper.getMailList().map(({ _id }) => _id);

test('mails are read, claimed and cleared away, and the red dots follow', async () => {
  await push(player, 'add_new_mail', {});
  expect(count(Red.MailServerRed)).toBe(1);
  await stage(`${FOLDER}mailPrefab`, `${FOLDER}mailRewadItem`, REWARDS);
  const screen = await open(`${FOLDER}mailPrefab`, 'TopFullScreen');
  await vi.waitFor(() => expect(mailHelper.getMailByIndex(0)?.read).toBe(true));
  run(0.2);
  expect(ids()).toEqual(['mail_1', 'mail_2', 'mail_3', 'mail_4', 'mail_5']);
  expect([count(Red.MailServerRed), count(Red.MailReceiveEnable)]).toEqual([0, 1]);
  expect([count(Red.MailUnreadById, 'mail_4'), count(Red.MailUnreadById, 'mail_5')]).toEqual([1, 0]);

  tap(nodeOf(nodeOf(screen, '_scrollview').$ScrollViewE.getNodeItemByIndex(1)!, '_node_event'));
  (await opened(`${FOLDER}mailRewadItem`)).destroy();
  await vi.waitFor(() => expect(mailHelper.getMailByIndex(1)?.read).toBe(true));
  run(0.2);
  const crates = player.count(2001);
  tap(nodeOf(screen, '_btn_get'));
  (await opened(REWARDS)).destroy();
  expect(player.count(2001)).toBe(crates + 2);

  tap(nodeOf(screen, '_btn_allDel'));
  await vi.waitFor(() => expect(ids()).toEqual(['mail_1', 'mail_3', 'mail_4']));
  tap(nodeOf(screen, '_btn_allGet'));
  await opened(REWARDS);
  // A letter that nobody has opened isn't read by that, and stays.
  await vi.waitFor(() => expect([count(Red.MailUnread), count(Red.MailReceiveEnable)]).toEqual([1, 0]));
});

test('a gift can be claimed from its letter, which stays chosen though others have come before it', async () => {
  await login('reader');
  const reader = demo.player('reader', 1);
  await stage(`${FOLDER}mailPrefab`, `${FOLDER}mailRewadItem`, REWARDS);
  const screen = await open(`${FOLDER}mailPrefab`, 'TopFullScreen');
  await vi.waitFor(() => expect(mailHelper.getMailByIndex(0)?.read).toBe(true));
  run(0.2);
  tap(nodeOf(nodeOf(screen, '_scrollview').$ScrollViewE.getNodeItemByIndex(1)!, '_node_event'));
  const letter = await opened(`${FOLDER}mailRewadItem`);
  run(0.2);
  const chosen = ids()[1];
  sendMail(reader, { format: 1 });
  await vi.waitFor(() => expect(ids()[2]).toBe(chosen));
  const crates = reader.count(2001);
  tap(nodeOf(letter, '_btnClaim'));
  (await opened(REWARDS)).destroy();
  expect([reader.count(2001), letter.isValid]).toEqual([crates + 2, false]);
  tap(nodeOf(screen, '_btn_del'));
  await vi.waitFor(() => expect(ids()).not.toContain(chosen));
});

test('a mail whose rewards wait is deleted only after a question', async () => {
  await login('hasty');
  await stage(`${FOLDER}mailPrefab`, 'public/prefabs/Confirm');
  const screen = await open(`${FOLDER}mailPrefab`, 'TopFullScreen');
  await vi.waitFor(() => expect(mailHelper.getMailByIndex(0)?.read).toBe(true));
  const at = mailHelper.getMailList().findIndex(({ reward, receive }) => reward?.length && !receive);
  Invoke.Event.emit(EventKeyEnum.notify_mail_event, at);
  const mail = ids()[at];
  tap(nodeOf(screen, '_btn_del'));
  const question = await opened('public/prefabs/Confirm');
  run(0.5);
  expect(ids()).toContain(mail);
  tap(nodeOf(question, '_btnR'));
  await vi.waitFor(() => expect(ids()).not.toContain(mail));
});

test('a mail is chosen before the server knows that it was read', async () => {
  await login('quick');
  await stage(`${FOLDER}mailPrefab`, `${FOLDER}mailRewadItem`);
  const screen = await open(`${FOLDER}mailPrefab`, 'TopFullScreen');
  await vi.waitFor(() => expect(mailHelper.getMailByIndex(0)?.read).toBe(true));
  run(0.2);
  demo.disturb('game.mailHandler.setMailStatus', { delay: 1000, times: 1 });
  const chosen = ids()[2];
  tap(nodeOf(nodeOf(screen, '_scrollview').$ScrollViewE.getNodeItemByIndex(2)!, '_node_event'));
  (await opened(`${FOLDER}mailRewadItem`)).destroy();
  run(5);
  tap(nodeOf(screen, '_btn_del'));
  await vi.waitFor(() => expect(ids()).toHaveLength(4));
  expect(ids()).not.toContain(chosen);
});

test('a mail that was read looks so, though another was opened before the server knew', async () => {
  await login('reading');
  await stage(`${FOLDER}mailPrefab`, `${FOLDER}mailRewadItem`);
  const screen = await open(`${FOLDER}mailPrefab`, 'TopFullScreen');
  await vi.waitFor(() => expect(mailHelper.getMailByIndex(0)?.read).toBe(true));
  run(0.2);
  const rowAt = (i: number) => nodeOf(screen, '_scrollview').$ScrollViewE.getNodeItemByIndex(i)!;
  demo.disturb('game.mailHandler.setMailStatus', { delay: 300, times: 2 });
  for (const i of [1, 2]) {
    tap(nodeOf(rowAt(i), '_node_event'));
    (await opened(`${FOLDER}mailRewadItem`)).destroy();
    run(0.5);
  }
  await vi.waitFor(() => expect([1, 2].map((i) => nodeOf(rowAt(i), '_img_read').active)).toEqual([true, true]));
});

test('the chosen mail stays chosen when others come before it', async () => {
  await login('waiting');
  await stage(`${FOLDER}mailPrefab`);
  const screen = await open(`${FOLDER}mailPrefab`, 'TopFullScreen');
  await vi.waitFor(() => expect(mailHelper.getMailByIndex(0)?.read).toBe(true));
  Invoke.Event.emit(EventKeyEnum.notify_mail_event, 3);
  const chosen = ids()[3];
  sendMail(demo.player('waiting', 1), { format: 1 });
  announceMissed();
  await vi.waitFor(() => expect(ids()[4]).toBe(chosen));
  tap(nodeOf(screen, '_btn_del'));
  await vi.waitFor(() => expect(ids()).not.toContain(chosen));
});

test('a mail that comes while the others are read joins them', async () => {
  await login('patient');
  await stage(`${FOLDER}mailPrefab`);
  await open(`${FOLDER}mailPrefab`, 'TopFullScreen');
  await vi.waitFor(() => expect(mailHelper.getMailByIndex(0)?.read).toBe(true));
  const before = ids().length;
  sendMail(demo.player('patient', 1), { format: 1 });
  await vi.waitFor(() => expect([ids().length, count(Red.MailServerRed)]).toEqual([before + 1, 0]));
});

test('the mail with what an event brings calls the event by its name', () => {
  sendFromEvent(player, 'openWeekGift2_title', []);
  expect(i18nMgr._getLabel(...mailBody(player.data.mails[0]))).toContain('“开服周卡”');
});

it.each<[number, (string | number)[], (string | number)[]]>([
  [26, ['a', 'b', 'c'], ['c', 'b', 'a']],
  [19, [500, 9999], []],
  [17, ['key', 1], ['<LAN>key</LAN>', 1]],
  [12, ['a', 'b', 'c'], ['a', 'b', 'c']],
  [78, [DIAMOND, 5], [`<LAN>${'item'}</LAN>`, 5]],
])('a mail of format %i is filled with names', (format, params, expected) => {
  vi.spyOn(Invoke.Bag, 'GetNameById').mockReturnValue('item');
  expect(getFormatMailString(format, params)).toEqual(expected);
});

test('what players write is neither markup nor a key', () => {
  const mail: MailRecord = { _id: '1', read: false, receive: false, createTime: 0 };
  expect(mailBody({ ...mail, content: '<b>1' })).toEqual([asWritten('<b>1'), []]);
  expect(mailBody({ ...mail, format: 1, params: ['<LAN>x</LAN>'] })[1]).toEqual([asWritten('<LAN>x</LAN>')]);
});
