/*
 * Runs a countdown to 60,000 ms against a server clock that the test moves by hand, and checks its
 * words and how often it reports its end.
 */
import { expect, test, vi } from 'vitest';
import '@/core/i18nLabel';
import { Invoke } from '@/core/services';
import '@/player/userData';
import { place, run } from '@/testing/stage';
import { countdown } from './countdown';

const words = (left: number) => ({ str: `${left / 1000}`, params: [] });

test('follows the server’s clock, also after a sleep, and ends once', () => {
  let now = 0;
  vi.spyOn(Invoke.userData, 'getServerTime').mockImplementation(() => now);
  const label = place({ name: 'label', components: [{ type: 'Label' }, { type: 'i18nLabel' }] } as never);
  const ended = vi.fn();
  const tick = (seconds: number) => {
    now += seconds * 1000;
    run(1);
    return label.$i18nLabel.string;
  };
  countdown(label, 60_000, { words, over: 'over', ended });
  expect([label.$i18nLabel.string, tick(1), tick(50)]).toEqual(['60', '59', '9']);

  label.active = false;
  now += 4000;
  // Being enabled reads the clock at once, without a tick: 51 + 4 seconds have gone by, which
  // leaves 5.
  label.active = true;
  expect(label.$i18nLabel.string).toBe('5');

  expect([tick(9), tick(1), ended.mock.calls.length]).toEqual(['over', 'over', 1]);
  // The clock stands at 65 seconds by now, so this countdown is over from the start and doesn't
  // call `ended` again.
  countdown(label, 60_000, { words, over: 'over', ended });
  expect([label.$i18nLabel.string, ended.mock.calls.length]).toEqual(['over', 1]);
});
