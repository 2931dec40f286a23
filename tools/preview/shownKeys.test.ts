import { beforeAll, expect, test } from 'vitest';
import { EnumLanguage } from '@/core/EnumLanguage';
import { i18nMgr } from '@/core/i18nMgr';
import { Label, RichText } from '@/engine';
import { close, enterGame, open, opened, screens } from './play';

/** A key such as "bag_use", or what is left where words are missing. */
const NO_TEXT = /\w_\w|\{\d\}|undefined|null|NaN|\[object/;
/** "1 tickets": texts with a number that can be 1 name the thing before it. */
const ONE_OF_MANY = /(?<![\d.,/:-]|VIP )\b1 ([a-z]+ )?[a-z]+s\b/;
const MARKUP = /<[^>]*>/g;
/** They name files. */
const DEVTOOLS = 'testScene/';

beforeAll(() => enterGame());

test.each([
  ['texts, not their keys', EnumLanguage.CN, NO_TEXT],
  ['one thing in the singular', EnumLanguage.EN, ONE_OF_MANY],
])('screens show %s', async (_, language, fault) => {
  i18nMgr.setLanguage(language);
  const wrong: string[] = [];
  for (const path of screens().filter((path) => !path.startsWith(DEVTOOLS))) {
    await open(path);
    for (const screen of opened()) {
      screen.walk((node) => {
        const text = (node.getComponent(Label) ?? node.getComponent(RichText))?.string.replace(MARKUP, '') ?? '';
        if (node.activeInHierarchy && fault.test(text)) wrong.push(`${path}: ${node.name}: ${text}`);
      });
    }
    await close();
  }
  expect(wrong).toEqual([]);
});
