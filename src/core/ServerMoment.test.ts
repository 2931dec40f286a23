/*
 * Compares `ServerMoment` at a fixed +08:00 with literal ISO times while the device's zone varies,
 * around dates when clocks change.
 */
import { afterAll, expect, test, vi } from 'vitest';
import { ServerMoment } from './ServerMoment';

afterAll(() => vi.unstubAllEnvs());

test.each(['UTC', 'America/Los_Angeles', 'Europe/London'])(
  'summer time in %s moves nothing where the server stands',
  (zone) => {
    // Node applies a changed `TZ` to later date calculations.
    vi.stubEnv('TZ', zone);
    // In the hours before and the weeks after the change.
    for (const date of ['2027-03-14', '2027-03-28', '2027-11-01', '2027-11-07']) {
      const moment = new ServerMoment(Date.parse(`${date}T16:30+08:00`), 8 * 60);
      const times = [moment, moment.startOf('month'), moment.subtract(20, 'day'), moment.at(2, 30)].map(Number);
      // A bare date parses as UTC, so this subtraction doesn't depend on the zone under test.
      const before = new Date(Date.parse(date) - 20 * 86_400_000).toISOString().slice(0, 10);
      const wanted = [`${date}T16:30`, `${date.slice(0, 8)}01T00:00`, `${before}T16:30`, `${date}T02:30`];
      expect(times).toEqual(wanted.map((time) => Date.parse(`${time}+08:00`)));
      expect(moment.format('YYYY-MM-DD HH:mm')).toBe(`${date} 16:30`);
    }
  },
);
