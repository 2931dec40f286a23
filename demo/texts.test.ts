/*
 * Gathers the texts that screens register and those from the tables of the archive, and searches
 * them for slips. The order of the steps at the top matters: the screens' texts are loaded and
 * copied first, then the tables are added, and only then is everything collected in `texts`.
 */
import { strFromU8, unzipSync } from 'fflate';
import { expect, test } from 'vitest';
import { EnumLanguage } from '@/core/EnumLanguage';
import { i18nMgr } from '@/core/i18nMgr';
import type { TableJson } from '@/core/tables';
import type { ActivityInfo } from '@/timed/activityTypes';
import { answer } from './args';
import { config, routes, World } from './world';

const { language_cn, language_en } = JSON.parse(strFromU8(unzipSync(config().archive)['clientCfg.json'])) as Record<
  `language_${'cn' | 'en'}`,
  TableJson
>;
// `eager` runs the modules at once, before the next lines read what they have registered.
import.meta.glob('@/**/texts.ts', { eager: true });
const { languageCfg } = i18nMgr as unknown as { languageCfg: Map<string, Map<string, string>> };
/**
 * A copy of the pairs of key and text, taken before the tables can overwrite any. The last test
 * compares against it.
 */
const ofScreens = [...languageCfg.get(EnumLanguage.EN)!];
for (const table of [language_cn, language_en]) i18nMgr.addLanguageJson(table);
const texts = [...languageCfg.values()].flatMap((language) => [...language]);

// Each row is a title and a pattern that no text may match: "5 %" and "{n} %" fail, "5%" passes.
test.each([
  // A build that charges dollars turns this sign into theirs.
  ['prices have the sign "￥"', /¥|\$(?!\{|role)|USD|\d\}?元/],
  ['apostrophes are curved', /\w'\w|s' /],
  ['quotes are “”', /[「」]/],
  ['shares have no blank before "%"', /[\d}] %/],
  ['nothing is left out', /undefined|NaN|\[object/],
])('%s', (_, wrong) => {
  // Without this, an empty list would pass every pattern.
  expect(texts.length).toBeGreaterThan(5000);
  expect(texts.filter(([, text]) => wrong.test(text))).toEqual([]);
});

test('English texts are English', () => {
  const chinese = [...languageCfg.get(EnumLanguage.EN)!].filter(([, text]) => /\p{Script=Han}/u.test(text));
  // The switch between languages is the one text allowed to show both.
  expect(chinese).toEqual([['setting_language', '语言 / Language']]);
});

test('events have names in both languages', () => {
  const list = answer(routes.get('game.activityHandler.getList')!, new World().player('demo'), {});
  const names = (list as { activityList: ActivityInfo[] }).activityList.map(({ name }) => name);
  // The names are keys of texts, so each must be found in the map.
  expect(names.filter((name) => !languageCfg.get(EnumLanguage.EN)!.has(`${name}`))).toEqual([]);
});

test('no name that the server brings takes the place of a screen’s own word', () => {
  const present = languageCfg.get(EnumLanguage.EN)!;
  // Finds words that were replaced as well as words that are gone.
  expect(ofScreens.filter(([key, text]) => present.get(key) !== text)).toEqual([]);
});
