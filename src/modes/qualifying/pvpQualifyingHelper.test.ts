/*
 * Checks both edges of the default opening hours and the time of the next change, with a reset at
 * five and a server offset of 480 minutes.
 */
import { expect, test } from 'vitest';
import { Invoke } from '@/core/services';
import { useTables } from '@/testing/tables';
import { pvpQualifyingHelper } from './pvpQualifyingHelper';

test.each([
  ['2025-03-07T04:59', false, '2025-03-07T05:00'],
  ['2025-03-07T05:00', true, '2025-03-09T23:00'],
  ['2025-03-09T22:59', true, '2025-03-09T23:00'],
  ['2025-03-09T23:00', false, '2025-03-14T05:00'],
  ['2025-03-10T12:00', false, '2025-03-14T05:00'],
])('at %s of a server that tells no other days challenges are open: %s, until %s', (time, isOpen, until) => {
  // The empty config makes the helper fall back to its own days and hours.
  useTables({ public: [{ name: 'refreshTimeDelay', value: [5] }], pvp_qualifying_config: [] });
  Invoke.userData.setServerTime(Date.parse(`${time}+08:00`), 480);
  expect(pvpQualifyingHelper.getChallengeTimes()).toEqual({ isOpen, until: Date.parse(`${until}+08:00`) });
});
