/*
 * Plays the whole way into a new chapter on the demo server: the map offers the screen, the
 * unlocking ends, the mark moves, and the go button leads through the transition.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, expect, test } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { login, showNotices } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { Diza } from '@/ui/screens/Diza';
import { CHAPTER_MAP } from '../core/mainLineHelper';
import { nextChapterHelper } from '../core/nextChapterHelper';

const FOLDER = 'mainScene/prefabs/nextChapter/';

const demo = await useDemo();
showNotices();
beforeAll(() => {
  demo.player('newcomer').changeUser({ threadData: { threadId: 10_201, threadPro: [2, 1] } });
  return login('newcomer');
});

test('on the map a new chapter is unlocked, the mark goes over to it, and the player follows', async () => {
  await stage(CHAPTER_MAP, `${FOLDER}nextChapterPrefab`, `${FOLDER}mapTransition`);
  // Names are asked for first.
  Invoke.userData.setUserInfo({ bCreateRole: 1 });
  await open(CHAPTER_MAP, 'TopFullScreen');
  const screen = await opened(`${FOLDER}nextChapterPrefab`);
  const { _scrollView, _touchBlock } = screen.getComponent(Diza)!.$ui;
  const partOf = (index: number, name: string): Node =>
    _scrollView.$ScrollViewE.getNodeItemByIndex(index)!.getComponent(Diza)!.$ui[name];
  run(0.1);
  // A function, because the marks are read again after the unlocking.
  const marks = () => [0, 1].map((index) => partOf(index, '_bgCureent').active);
  // Before the unlocking ends, the mark is on the old chapter and touches are blocked.
  expect([marks(), _touchBlock.active]).toEqual([[true, false], true]);
  // There is no art here to wait for.
  partOf(1, '_spine').$Skeleton.isLoading = false;
  run(0.5);
  expect([marks()[1], _touchBlock.active, partOf(1, '_btnGo').active]).toEqual([true, false, true]);
  // The old mark stays active and is only shrunk to nothing, so its scale is checked.
  expect(partOf(0, '_bgCureent').scaleY).toBe(0);

  // Listens before the tap, so the event can't be missed.
  const changed = new Promise<void>((done) => Invoke.Event.once(EventKeyEnum.HANGUP_MAP_CHANGE, done));
  tap(partOf(1, '_btnGo'));
  await opened(`${FOLDER}mapTransition`);
  // Covers both fades of 0.4.
  run(1);
  await changed;
  // Closing the screen is its own answer to the event.
  expect([nextChapterHelper.isNeedSwitchChapter(), screen.isValid]).toEqual([false, false]);
});
