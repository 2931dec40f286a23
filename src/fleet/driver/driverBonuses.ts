/*
 * Works out what drivers add to units and registers it with the bonus and score sources when the
 * module is loaded. One sum runs over all of the player's drivers and holds for every unit, the
 * other takes only the driver mounted on the given unit. Both add up raw attributes with
 * `mergeAttr` and convert them once at the end with `toUnitAttr`; while drivers are locked both
 * give an empty map.
 */
import '@/core/ConfigManager';
import type { DriverRecord } from '@/bag/bagData';
import { Invoke } from '@/core/services';
import { UnlockManager } from '@/player/UnlockManager';
import { getSkillPassiveAttr } from '@/units/bonuses/gear';
import { mergeAttr, toUnitAttr } from '@/units/data/attributes';
import { bonusSource, scoreSource } from '@/units/data/bonusSources';
import type { AttrMap, HeroRecord } from '@/units/data/HeroRecord';
import { driverRows } from './driverTables';

const DRIVERS = 1023;

const isOpen = (): boolean => UnlockManager.getInstance().isUnlockByCfgId(DRIVERS);
const rowOf = ({ id }: DriverRecord) => Invoke.Config.getRow('driver', { key: 'id', value: id });
const mountedOn = ({ driverIdAlias }: HeroRecord): DriverRecord | undefined =>
  driverIdAlias ? Invoke.bagData.getBagData().driverMap?.[driverIdAlias] : undefined;

/** Every driver adds to every unit. */
export function getAllDriverAdded(): AttrMap {
  if (!isOpen()) return {};
  const sum: AttrMap = {};
  for (const driver of Object.values(Invoke.bagData.getBagData().driverMap ?? {})) {
    for (const bonus of rowOf(driver)?.getValFromColName('pram', true) || []) mergeAttr(sum, bonus);
  }
  return toUnitAttr(sum);
}

/** What the mounted driver adds with his skills, the last of which he has from his highest level on. */
export function getDressDriverAdded(unit: HeroRecord): AttrMap {
  const driver = mountedOn(unit);
  const row = driver && isOpen() && rowOf(driver);
  if (!row) return {};
  const skills = row.getArr(['skill1', 'skill2', 'skill3']);
  // With rows up to level 5, a driver at 4 gets the first three skills and one at 5 gets `skill4`
  // too.
  if (driver.level >= (driverRows(driver.id).at(-1)?.lev ?? 0)) skills.push(row.getValFromColName('skill4'));
  const sum: AttrMap = {};
  // Empty skill columns are skipped, so a driver may have gaps between his skills.
  for (const skill of skills) if (skill) mergeAttr(sum, getSkillPassiveAttr(skill, 0));
  for (const { id, value } of driver.learnAttr ?? []) mergeAttr(sum, { [id]: value });
  return toUnitAttr(sum);
}

bonusSource('driverAttr', getAllDriverAdded, 'all');
bonusSource('driverAttr', getDressDriverAdded);
scoreSource('driverCombat', (unit) => {
  const driver = mountedOn(unit);
  return (driver && rowOf(driver)?.getValFromColName('score')) || 0;
});
