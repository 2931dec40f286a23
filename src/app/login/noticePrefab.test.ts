/*
 * Checks the notice board from the reply of the request to the tabs and pages on screen. `publish`
 * replaces the request with a fixed answer, so the real helper still compares times, stores them
 * and passes the board on. The first test reads the helper directly, while the others open the
 * prefab and look at its nodes. Stored times are cleared before each test.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import '@/core/http/HttpHelper';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { open, run, stage } from '@/testing/stage';
import { type Notice, type NoticeBoard, noticeBoardHelper } from './noticeBoardHelper';
import { noticePrefab } from './noticePrefab';

const BOARD = 'mainScene/prefabs/login/noticePrefab';

const notice = (more: Partial<Notice>): Notice => ({ title: 't', content: 'c', imgTab: 1, time: 1, ...more });

/** What the server answers from now on. */
function publish(message: Record<string, Notice> | undefined, code = 200): void {
  // The callback runs inside the call, and each reply is a clone because the helper writes `c_new`
  // and `message` into what it receives.
  vi.spyOn(Invoke.Http, 'getRequest').mockImplementation((_url, _query, callback) => {
    callback(200, structuredClone({ code, message }) as never);
  });
}

function fetched(): NoticeBoard | undefined {
  let board: NoticeBoard | undefined;
  noticeBoardHelper.getNoticeBoard((reply) => {
    board = reply;
  });
  return board;
}

beforeEach(() => StorageEx.removeAll());

test('notices are new when they changed since the last fetch, but none is on a new device', () => {
  publish({ a: notice({ time: 5 }), b: notice({ time: 5 }) });
  expect(fetched()!.message.a.c_new).toBeUndefined();
  // For `a`, 6 > 5 makes it new; `c` has no stored time, so 1 is compared with 0.
  publish({ a: notice({ time: 6 }), c: notice({ time: 1 }) });
  expect(Object.values(fetched()!.message).map(({ c_new }) => c_new)).toEqual([true, true]);
  expect(noticeBoardHelper.getNoticeBoardLastTime()).toEqual({ a: 6, c: 1 });
  // A code other than 200 returns before the times are stored, so the earlier ones remain.
  publish({}, 500);
  expect(fetched()).toBeUndefined();
  expect(noticeBoardHelper.getNoticeBoardLastTime()).toEqual({ a: 6, c: 1 });
  publish(undefined);
  expect(fetched()!.message).toEqual({});
  StorageEx.set('notice_time', '{damaged');
  expect(noticeBoardHelper.getNoticeBoardLastTime()).toBeNull();
});

test('the board sorts its tabs, splits lines, and keeps the pages it has made', async () => {
  await stage(BOARD);
  // The sort of 0 becomes 1, which still precedes 2; `x` and `z` tie at 2 and keep their given
  // order.
  publish({
    x: notice({ title: 'second', sort: 2, content: 'only' }),
    y: notice({ title: 'first', sort: 0, content: 'one\r\ntwo\r\nthree' }),
    z: notice({ title: 'third', sort: 2 }),
  });
  const board = await open(BOARD);
  run(0.1);
  const tabs = (): Node[] =>
    [0, 1, 2].map((index) => board.findDescendant('_scrollview')!.$ScrollViewE.getNodeItemByIndex(index)!);
  const pages = () => board.findDescendant('_nodeConcent')!.children.filter(({ name }) => name.startsWith('index_'));
  const lines = (page: Node) => page.findDescendant('lines')!.children.map(({ name }) => name);
  expect(tabs().map((tab) => tab.findDescendant('_title')!.$Label.string)).toEqual(['first', 'second', 'third']);
  expect(lines(pages()[0])).toEqual(['_label', 'lab_1', 'lab_2']);

  tap(tabs()[1].findDescendant('_btn')!);
  run(0.1);
  // The second page exists only after its tab is tapped, and the first is hidden, not removed.
  expect(pages().map(({ active }) => active)).toEqual([false, true]);
  expect(lines(pages()[1])).toEqual(['_label']);
  expect(tabs().map((tab) => tab.findDescendant('_img1')!.active)).toEqual([false, true, false]);
  const [first] = pages();
  tap(tabs()[0].findDescendant('_btn')!);
  expect(pages().map((page) => [page, page.active])).toEqual([
    [first, true],
    [pages()[1], false],
  ]);
  board.destroy();
});

test('a board that its opener has fetched is shown once', async () => {
  await stage(BOARD);
  publish({ b: notice({ title: 'fetched' }) });
  noticePrefab.noticeInfo = { code: 200, message: { a: notice({ title: 'given' }) } };
  const titles: string[] = [];
  // The first opening takes the given board and clears the static field, so the second has to
  // fetch.
  for (let i = 0; i < 2; i++) {
    const board = await open(BOARD);
    run(0.1);
    titles.push(board.findDescendant('_title')!.$Label.string);
    board.destroy();
  }
  expect(titles).toEqual(['given', 'fetched']);
});
