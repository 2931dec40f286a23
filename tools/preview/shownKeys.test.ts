import { expect, test } from 'vitest';
import { Label, RichText } from '@/engine';
import { close, enterGame, open, opened, screens } from './play';

/** A key such as "bag_use", or what is left where words are missing. */
const NO_TEXT = /\w_\w|\{\d\}|undefined|NaN|\[object/;
const MARKUP = /<[^>]*>/g;
/** They name files. */
const DEVTOOLS = 'testScene/';

test('screens show texts, not their keys', async () => {
  await enterGame();
  const wrong: string[] = [];
  for (const path of screens().filter((path) => !path.startsWith(DEVTOOLS))) {
    await open(path);
    for (const screen of opened()) {
      screen.walk((node) => {
        const text = (node.getComponent(Label) ?? node.getComponent(RichText))?.string.replace(MARKUP, '') ?? '';
        if (node.activeInHierarchy && NO_TEXT.test(text)) wrong.push(`${path}: ${node.name}: ${text}`);
      });
    }
    await close();
  }
  expect(wrong).toEqual([]);
});
