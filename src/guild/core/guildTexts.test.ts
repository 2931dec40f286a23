/*
 * Checks which guild names are refused, and with which text, and how notices are masked below VIP
 * level 3.
 */
import { expect, test } from 'vitest';
import { Invoke } from '@/core/services';
import '@/player/userData';
import { useTables } from '@/testing/tables';
import { guildName, guildNotice } from './guildTexts';

test.each([
  ['', '4_guild34'],
  ['abc', '4_guild97'],
  ['abcd', undefined],
  ['曙光', undefined],
  ['曙光先遣队一号', undefined],
  ['曙光先遣队第一号', '4_guild97'],
  ['Ann·7', undefined],
  ['two words', '6_creatorole_10002'],
  ['😀😀', '6_creatorole_10002'],
  ['😀曙光', undefined],
])('a guild called "%s"', (typed, refusal) => {
  // Limits of 4 and 14 let two to seven Han characters pass; eight make 16.
  useTables({
    guildConfig: [
      { id: 'guild_name_length_min', value: [4] },
      { id: 'guild_name_length_max', value: [14] },
    ],
  });
  const checked = guildName(typed);
  expect('refusal' in checked ? checked.refusal : undefined).toBe(refusal);
});

// Four letters or five digits in a row are masked, one fewer is not; text in brackets stays.
test.each([
  ['abc', 'abc'],
  ['abcd', '~~~~'],
  ['1234', '1234'],
  ['12345', '~~~~~'],
  ['每晚 八点!', '每晚~~点~'],
  ['[a@1]', '[a@1]'],
])('the notice "%s" of a player of a low VIP level reads "%s"', (text, shown) => {
  Invoke.userData.setUserInfo({ vip: 2 }, false);
  expect(guildNotice(text)).toBe(shown);
  Invoke.userData.setUserInfo({ vip: 3 }, false);
  expect(guildNotice(text)).toBe(text);
});
