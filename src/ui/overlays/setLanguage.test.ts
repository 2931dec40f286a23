import { expect, test, vi } from 'vitest';
import { EnumLanguage } from '@/core/EnumLanguage';
import '@/core/i18nLabel';
import { i18nMgr } from '@/core/i18nMgr';
import { Label, Node } from '@/engine';
import { open, run, stage } from '@/testing/stage';

test('a tap on a language changes the texts beneath, counts more than the address, and closes the screen', async () => {
  i18nMgr.addLanguageJson({ head: ['key', 'CN'], data: [['greet', '你好']] });
  i18nMgr.addLanguageJson({ head: ['key', 'EN'], data: [['greet', 'Hello']] });
  i18nMgr.setLanguage(EnumLanguage.CN);
  const label = new Node('label');
  label.addComponent(Label);
  label.$i18nLabel.init('greet');
  (await stage()).addChild(label);

  const screen = await open('public/prefabs/setLanguage');
  run(0.1);
  const rows = [...screen.$setLanguage.$ui._list.$ScrollViewE.cellMap.values()].map(
    (cell) => cell.children[0].$setLanguageItem,
  );
  expect(rows.map((row) => row.$ui._imgCur.active)).toEqual([true, false]);
  vi.stubGlobal('location', { pathname: '/', search: '?uid=demo&lang=cn', hash: '' });
  const replaceState = vi.fn();
  vi.stubGlobal('history', { state: null, replaceState });
  rows[1]._onTouchEnd();
  vi.unstubAllGlobals();
  expect(label.$Label.string).toBe('Hello');
  expect(replaceState).toHaveBeenCalledWith(null, '', '/?uid=demo&');
  expect(screen.isValid).toBe(false);
});
