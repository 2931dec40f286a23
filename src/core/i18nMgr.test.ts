/*
 * Checks how i18nMgr picks a language and fills texts, and how i18nLabel shows them on labels and
 * rich texts. The tests share one i18nMgr, so tables pile up and the language is set back to
 * English before each test. Only the test of the first use loads fresh modules, with a storage of
 * its own.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Label, Node, RichText } from '@/engine';
import { device } from '@/engine/platform/device';
import { storage } from '@/engine/platform/storage';
import { readMarkup } from '@/engine/ui/text/markup';
import { AppConst } from './AppConst';
import { EnumLanguage } from './EnumLanguage';
import './i18nLabel';
import { i18nMgr } from './i18nMgr';
import { asWritten, type Written } from './written';

/**
 * Builds a table of one language from key and text pairs, and passes on what `addLanguageJson`
 * returns, which the last test looks at.
 */
const texts = (language: string, rows: Record<string, string>) =>
  i18nMgr.addLanguageJson({ head: ['key', language], data: Object.entries(rows) });

// `greet` exists in both languages, so a switch shows on it. The row `7_meritorious_5` supplies
// the title that `{$role}` stands for below.
beforeEach(() => {
  i18nMgr.addOwnTexts({ greet: ['你好', 'Hello'] });
  texts('CN', { only_cn: '中' });
  texts('EN', { '7_meritorious_5': 'Cadet' });
  i18nMgr.setLanguage(EnumLanguage.EN);
});

afterEach(() => {
  AppConst.PAY_USE_USD = false;
});

// "#" takes a single digit and braces take the whole number: "#10 {10}" gives parameter 1, a
// literal 0, then parameter 10. The first `{n}` takes all parameters joined, which leaves none for
// the second. A filled-in parameter isn't searched for placeholders again, and its "$&" must not
// act as a replacement pattern.
test.each([
  ['both forms', '#0 of {1}', [5, 10], '5 of 10'],
  ['ten and more', '#10 {10}', [0, 'one', 2, 3, 4, 5, 6, 7, 8, 9, 'ten'], 'one0 ten'],
  ['digits of a colour', '<color = #00ff00>#0</color>', ['x'], '<color = #00ff00>x</color>'],
  ['a parameter that looks like a placeholder', '{0} beats {1}', ['Ann#1{1}', '$&'], 'Ann#1{1} beats $&'],
  ['all parameters, once', '{n}-{n}', ['a', 'b'], 'ab-{n}'],
  ['the title', '{$role} {0}', ['Ann'], 'Cadet Ann'],
  ['keys in texts and parameters', '<LAN>greet</LAN> {0}', ['<LAN>greet</LAN>'], 'Hello Hello'],
  ['keys as some tables write them', '{0}', ['<LAN>LAN.greet</LAN>'], 'Hello'],
  ['line breaks', 'a\\nb', [], 'a\nb'],
])('fills %s', (_, text, params, shown) => {
  texts('EN', { sample: text });
  expect(i18nMgr._getLabel('sample', params)).toBe(shown);
});

test.each([
  ['zh-CN', EnumLanguage.CN],
  ['zh-Hant-TW', EnumLanguage.CN],
  ['ja-JP', EnumLanguage.EN],
])('a device that speaks %s is greeted in %s', (tag, language) => {
  // `device` is shared by all the tests here, so its fields are copied now and put back at the
  // end.
  const before = { ...device };
  Object.assign(device, { os: 'Android', isBrowser: true });
  AppConst.FROM_SYS_DEFAULT_LANGUAGE = true;
  vi.stubGlobal('AndroidJs', { getLocalLanguage: () => tag });
  expect(i18nMgr.getDefaultLanguage()).toBe(language);
  vi.unstubAllGlobals();
  AppConst.FROM_SYS_DEFAULT_LANGUAGE = false;
  Object.assign(device, before);
});

test('what is no key passes through unfilled; prices may be in dollars', () => {
  expect([i18nMgr._getLabel('no key {0}', [1]), i18nMgr._getLabel(null)]).toEqual(['no key {0}', '']);
  texts('EN', { price: '￥{0}' });
  AppConst.PAY_USE_USD = true;
  // Only the currency sign changes; the amount stays 6.
  expect(i18nMgr._getLabel('price', [6])).toBe('$6');
});

// These words look like a key, a key tag, markup with placeholders, an entity and a price sign,
// and none of that may take effect when a player wrote them.
test.each(['greet', '<LAN>greet</LAN>', '<b>{0}#0{$role}</b> &lt; ￥', 'Ann'])('"%s" of a player stays so', (words) => {
  texts('EN', { sample: '{0}: {1}' });
  AppConst.PAY_USE_USD = true;
  const [label, rich] = [new Node('label'), new Node('rich')];
  label.addComponent(Label);
  rich.addComponent(RichText);
  const shown = () => {
    // A rich text may hold the words in escaped form, so the parsed spans are compared, which is
    // what the player sees.
    const spans = readMarkup(rich.$RichText.string, { size: 20 }, new Map());
    return [label.$Label.string, spans.map(({ text }) => text).join('')];
  };
  for (const { $i18nLabel } of [label, rich]) $i18nLabel.string = asWritten(words);
  expect(shown()).toEqual([words, words]);
  // The written parameter stays as it is, while the plain one beside it is still translated to
  // "Hello".
  for (const { $i18nLabel } of [label, rich]) $i18nLabel.init('sample', [asWritten(words), '<LAN>greet</LAN>']);
  expect(shown()).toEqual([`${words}: Hello`, `${words}: Hello`]);
  // @ts-expect-error: the compiler tells who forgets it.
  label.$i18nLabel.init('sample', [words as Written, `${1}`]);
});

test('a switch of language is remembered, and shown by every label that no figure was written into since', () => {
  const scene = new Node('scene');
  // A label signs up for language changes in `onLoad`, so the scene is live before the nodes join
  // it.
  scene.setLive(true);
  const labels = [new Node('a'), new Node('b'), new Node('c'), new Node('d')];
  for (const node of labels) {
    node.addComponent(Label);
    node.$i18nLabel.init('greet');
    scene.addChild(node);
  }
  labels[1].destroy();
  // The label's text now differs from what i18nLabel last wrote, so the switch leaves it alone.
  labels[2].$Label.string = '15';
  // A function as key is called again at each switch, so the text it builds follows the language.
  labels[3].$i18nLabel.string = () => `${i18nMgr._getLabel('greet')}…`;
  i18nMgr.setLanguage(EnumLanguage.CN);
  expect([0, 2, 3].map((i) => labels[i].$Label.string)).toEqual(['你好', '15', '你好…']);
  expect(storage.getItem('cur_language')).toBe('cn');

  // A language without texts leaves the old ones on screen.
  i18nMgr.setLanguage(EnumLanguage.TC);
  expect(labels[0].$Label.string).toBe('你好');
  scene.destroy();
});

test('the first use takes the language of the last run, but forgets one stored before the reset', async () => {
  const start = async (): Promise<string> => {
    // Dropping the loaded modules makes the next import begin without state, like a new run of the
    // client.
    vi.resetModules();
    const fresh = await import('./i18nMgr');
    fresh.i18nMgr.checkInit();
    return fresh.i18nMgr.getLanguage();
  };
  vi.stubGlobal('window', { localStorage: memory({ cur_language: 'en' }) });
  // The first start discards the "en" it finds. The same value written after that start is kept by
  // the next one, as both use one storage.
  expect(await start()).toBe('cn');
  window.localStorage.setItem('cur_language', 'en');
  expect(await start()).toBe('en');
  // Neither a link nor what it has left behind leads to a language that doesn't exist.
  vi.stubGlobal('location', { search: '?lang=__proto__' });
  expect(await start()).toBe('en');
  window.localStorage.setItem('cur_language', '[object Object]');
  expect(await start()).toBe('cn');
  vi.unstubAllGlobals();
});

test('tables in other languages and malformed ones are told apart', () => {
  expect(texts('FR', { greet: 'Bonjour' })).toBeUndefined();
  // A malformed table gives false, as opposed to undefined for a language that isn't taken.
  expect(i18nMgr.addLanguageJson({ head: ['key', 'EN'], data: [null as never] })).toBe(false);
});

/**
 * Stands in for the browser's storage and writes into the object it is given; a missing key reads
 * as null, as it does there.
 */
function memory(texts: Record<string, string>): Partial<Storage> {
  return {
    getItem: (key) => texts[key] ?? null,
    setItem: (key, text) => {
      texts[key] = text;
    },
    removeItem: (key) => {
      delete texts[key];
    },
  };
}
