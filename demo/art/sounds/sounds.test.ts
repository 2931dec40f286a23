import { expect, it } from 'vitest';
import { BGMType, musicType } from '@/core/SoundsType';
import { drawSound } from '.';

const HEAD = 58;
const named = (ids: object): string[] => Object.values(ids).filter((name) => typeof name === 'string');

function secondsOf(name: string): number {
  const file = Buffer.from(drawSound(name));
  return (file.length - HEAD) / file.readUInt32LE(24);
}

it('plays tracks for a minute and more before they repeat, and everything else once, in a moment', () => {
  expect(named(BGMType).filter((name) => secondsOf(name) < 60)).toEqual([]);
  expect([...named(musicType), 'receiveAward', 'heroUpgrade'].filter((name) => secondsOf(name) > 4)).toEqual([]);
});

it('tells players more than a tap does about what has happened', () => {
  const told = ['battle_victiory', 'battle_defeat', 'receiveAward', 'heroUpgrade', 'battle_skill_big', 'tradeClock'];
  expect(told.filter((name) => secondsOf(name) < 3 * secondsOf('btn_other'))).toEqual([]);
  expect(drawSound('battle_defeat')).not.toEqual(drawSound('battle_victiory'));
  expect(drawSound('tradeClock')).not.toEqual(drawSound('ui_talisman_compound_fail'));
});
