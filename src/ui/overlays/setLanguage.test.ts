import { expect, test } from 'vitest';
import { EnumLanguage } from '@/core/EnumLanguage';
import '@/core/i18nLabel';
import { i18nMgr } from '@/core/i18nMgr';
import { Label, Node } from '@/engine';
import { open, run, stage } from '@/testing/stage';

test('a tap on a language changes the texts beneath and closes the screen', async () => {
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
  rows[1]._onTouchEnd();
  expect(label.$Label.string).toBe('Hello');
  expect(screen.isValid).toBe(false);
});
