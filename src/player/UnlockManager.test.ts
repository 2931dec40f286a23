/*
 * Checks the condition texts against a fixed progress, then leads one player through a session and
 * notes what UnlockManager announces. A spy on the event bus records the unlock events while the
 * real listeners still run. The session is one long test because its steps build on each other:
 * what one step opened or announced is not reported again by a later one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { onBagChange } from '@/bag/bagChange';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { DAY } from '@/core/TimeTool';
import { engine } from '@/engine';
import { clearPlayer } from '@/net/loginData';
import { useTables } from '@/testing/tables';
import { PopupManager } from '@/ui/screens/PopupManager';
import type { HeroRecord } from '@/units/data/HeroRecord';
import { UnlockManager } from './UnlockManager';
import { isReached, parseCondition } from './unlockConditions';

const { userData } = Invoke;
const progress = { level: [30], chapters: [4, 1], vip: [1] };

// Values compare from the left: chapters 4|1 reach 3|5 because 4 exceeds 3, but not 4|2, where the
// first values tie and 1 is below 2.
test.each([
  ['level=30', true],
  ['level = 31', false],
  ['chapters=3|5', true],
  ['chapters=4|1', true],
  ['chapters=4|2', false],
  ['level=30, vip=2', false],
  ['level=31 or chapters = 3 | 5, vip=1', true],
  ['chapters=3, vip=1', true], // the first clause has too few values
  ['moons=1', false],
  ['', false],
])('the condition "%s" is reached: %s', (text, reached) => {
  const log = vi.spyOn(logger, 'error').mockReturnValue();
  expect(isReached(parseCondition(text, progress, 1).conditions, progress)).toBe(reached);
  log.mockRestore();
});

const heard: string[] = [];
beforeEach(() => {
  const row = (id: number, condition: string, icon = '') => ({ id, condition, icon, text: `tip_${id}` });
  useTables({
    public: [{ name: 'refreshTimeDelay', value: [5] }],
    system_open: [
      row(1, 'level=5'),
      row(2, 'level=10'),
      row(3, 'level=20', 'arena'),
      row(4, ''),
      row(5, 'hero_star_5=2'),
      row(6, 'create_role=2'),
      row(7, '', 'base'),
    ],
  });
  // Bound before the spy is set; taken afterwards, it would be the spy, calling itself without
  // end.
  const emit = EventManager.Event.emit.bind(EventManager.Event);
  vi.spyOn(EventManager.Event, 'emit').mockImplementation((name, ...args) => {
    if (name.startsWith('guide_unlock') || name === EventKeyEnum.unlock_cfgids) heard.push([name, ...args].join(' '));
    emit(name, ...args);
  });
});
afterEach(() => {
  heard.length = 0;
  vi.restoreAllMocks();
});

test('announces what opens after the login, once, and keeps it open', () => {
  const unlocks = UnlockManager.getInstance();
  const popups = vi.spyOn(PopupManager.getInstance(), 'addPopupList').mockReturnValue();
  const clientData = { guideUnlockData: ['7'] };
  userData.setUserInfo({ userId: 1, level: 5, createTime: Date.now(), clientData }, false);
  unlocks.init();
  expect(heard).toEqual([]);
  expect([1, 2, 3, 4, 5].map((id) => unlocks.isUnlockByCfgId(id))).toEqual([true, false, false, false, false]);

  userData.setUserInfo({ level: 20 });
  // Feature 3 has an icon, so its tutorial waits for a pop-up to open, which doesn't happen while
  // `addPopupList` is mocked.
  expect(heard.splice(0)).toEqual(['guide_unlock_2', 'unlock_cfgids 2,3']);
  expect(popups).toHaveBeenCalledTimes(1);

  userData.setUserInfo({ clientData: { guideUnlockData: ['7', '4'] } });
  expect(heard.splice(0)).toEqual(['guide_unlock_4', 'unlock_cfgids 4']);

  const unit = (star: number) => ({ star }) as HeroRecord;
  onBagChange({ heroMap: { h_1: unit(5), h_2: unit(4) } });
  expect(heard).toEqual([]);
  // One unit of 5 stars was too few for hero_star_5=2; with 7 stars the second one counts as well.
  onBagChange({ heroMap: { h_2: unit(7) } });
  expect(heard.splice(0)).toEqual(['guide_unlock_5', 'unlock_cfgids 5']);

  // A full day ahead is the next day at whatever hour the test runs; the 60 seconds then make the
  // scheduled look at the calendar due.
  userData.setServerTime(Date.now() + DAY);
  engine.step(60);
  expect(heard.splice(0)).toEqual(['guide_unlock_6', 'unlock_cfgids 6']);

  userData.setUserInfo({ level: 1 });
  unlocks.init();
  expect(unlocks.isUnlockByCfgId(2)).toBe(true);
  expect(heard).toEqual([]);

  // `unlocks` is not fetched again, so the same object must have forgotten what the first player
  // opened.
  clearPlayer();
  userData.setUserInfo({ userId: 2, level: 1 }, false);
  unlocks.init();
  expect(unlocks.isUnlockByCfgId(2)).toBe(false);
  expect(unlocks.getI18nUnlockTips(2)).toEqual({ string: 'tip_2', params: ['10'] });
});
