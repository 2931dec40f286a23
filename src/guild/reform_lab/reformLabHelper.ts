/*
 * Works out the red dots for reform groups that can be raised. Merely importing it registers a
 * counter for each reminder type, and a listener then passes all these types to ReminderProxy
 * whenever the bag changes. The counters themselves leave the decision to canRaise.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { cardHelper } from '@/units/data/cardHelper';
import { GUILD_UNLOCKS } from '../core/guildSettings';
import { canRaise, levelOfGroup, ReformType, rowOfLevel } from './reformRules';

/** 1 when a group of the type can be raised. */
const labReformByType = (type: ReformType): number => (cardHelper.GetHeroReformSkill(0, type).some(canRaise) ? 1 : 0);

/**
 * The sum for the whole lab runs from 0 to 2, and added skills don't count towards it.
 */
const COUNTERS = {
  [Red.GUILDLABREFORMBYTYPEATTR]: () => labReformByType(ReformType.attributes),
  [Red.GUILDLABREFORMBYTYPESKILLUP]: () => labReformByType(ReformType.upgrades),
  /** The way there leads through the guild's hall. */
  [Red.GUILDLABREFORMBYTYPEALL]: () =>
    Invoke.userData.getUserInfo().guildId && UnlockManager.getInstance().isUnlockByCfgId(GUILD_UNLOCKS.lab)
      ? labReformByType(ReformType.attributes) + labReformByType(ReformType.upgrades)
      : 0,
  /** For the group of one skill. */
  [Red.GUILDLABREFORMBYTYPESINGLE]: (skillId: number) => {
    // The row found by skill may belong to another level, so the present level's row is judged
    // instead; an unknown skill counts 0.
    const row = Invoke.Config.getRowInfo('reform', 'skill_id', skillId, true);
    return row && canRaise(rowOfLevel(row, levelOfGroup(row.group)) ?? row) ? 1 : 0;
  },
};

for (const [type, count] of Object.entries(COUNTERS)) ReminderProxy.registerCommand(Number(type), count);
// Groups are raised with items.
EventManager.Event.on(EventKeyEnum.change_bag_propertyList, () => {
  for (const type of Object.keys(COUNTERS)) ReminderProxy.changeValue(Number(type));
});
