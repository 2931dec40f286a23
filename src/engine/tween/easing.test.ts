/*
 * Checks the curves at their ends, at sample points and by their numbers in tables.
 */
import { expect, test } from 'vitest';
import { easingByNumber, easingNames, easings } from './easing';

test('every curve leads exactly from 0 to 1', () => {
  // Compared without tolerance: a movement has to arrive exactly at its goal.
  for (const [name, curve] of Object.entries(easings)) {
    expect([name, curve(0), curve(1)]).toEqual([name, 0, 1]);
    // Elastic and back curves may leave the range from 0 to 1, but have to stay between -0.7 and
    // 1.7.
    for (let t = 0; t <= 1; t += 0.01) expect(Math.abs(curve(t) - 0.5), `${name}(${t})`).toBeLessThan(1.2);
  }
});

test('the curves have their shapes', () => {
  const table = {
    linear: 0.25,
    smooth: 0.15625,
    fade: 0.103515625,
    constant: 0,
    quadIn: 0.0625,
    quadOut: 0.4375,
    quadInOut: 0.125,
    quadOutIn: 0.375,
    sineIn: 1 - Math.cos(Math.PI / 8),
    backIn: -0.0641365625,
    bounceOut: 0.47265625,
  } as const;
  for (const [name, value] of Object.entries(table)) {
    expect(easings[name as keyof typeof table](0.25), name).toBeCloseTo(value, 9);
  }
  expect(easings.elasticOut(0.15)).toBeGreaterThan(1.2);
  expect(easings.expoIn(0.5)).toBe(1 / 32);
});

test('tables name the curves by number', () => {
  expect(easingNames).toHaveLength(44);
  // Four plain curves come first, then ten families of four: sine is the fifth family, so its last
  // shape is 4 + 5 * 4 = 24.
  const numbers = { 1: 'linear', 4: 'constant', 7: 'quadInOut', 24: 'sineOutIn', 33: 'elasticIn', 44: 'bounceOutIn' };
  for (const [number, name] of Object.entries(numbers)) expect(easingByNumber(Number(number))).toBe(name);
  expect([easingByNumber(0), easingByNumber(45)]).toEqual([null, null]);
});
