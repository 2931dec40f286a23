import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { ask } from '@/net/ask';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { totalCombat, watchCombat } from './combat';
import type { StarUpPick } from './starUpPicks';
import type { Done } from './unitRequests';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.VARKONREFORMUPDATE]:
      | [what: 'updateReformInfo' | 'updateReformSkill' | 'updateMilitarySkill']
      | [what: 'updateSkillUpPreSel', index: number];
  }
}

const LAB = [Red.GUILDLABREFORMBYTYPEALL, Red.GUILDLABREFORMBYTYPEATTR, Red.GUILDLABREFORMBYTYPESKILLUP];

const tell = (what: 'refreshReminderBtnReform' | 'updateHeroData'): void =>
  void EventManager.Event.emit(EventKeyEnum.VARKONUPDATE, what);

/** A group of reform skills counts for all units. */
function groupChanged(showChange: () => void, isNew = false): void {
  for (const red of LAB) ReminderProxy.changeValue(red);
  EventManager.Event.emit(EventKeyEnum.VARKONREFORMUPDATE, 'updateReformInfo');
  if (isNew) tell('refreshReminderBtnReform');
  showChange();
  tell('updateHeroData');
}

/** Gives back what the group has cost. */
export function resetReform(data: { groupId: number }, onDone?: (rewards: ItemAmount[]) => void): void {
  const showChange = watchCombat(totalCombat);
  ask<{ rewards?: ItemAmount[] }>('game.reformHandler.resetReform', data, (result) => {
    onDone?.(result?.rewards ?? []);
    groupChanged(showChange);
  });
}

export function upGroupLevel(data: { groupId: number }, onDone?: Done): void {
  const showChange = watchCombat(totalCombat);
  const isNew = !Invoke.userData.getUserInfo().reformData?.[data.groupId]?.level;
  ask('game.reformHandler.upGroupLevel', data, () => {
    onDone?.();
    groupChanged(showChange, isNew);
  });
}

/** Opens a type of reform to a unit, for the units that were picked. */
export function openHeroReform(
  data: { heroAliasId: string; reformType: number; costs: readonly StarUpPick[] },
  onDone?: Done,
): void {
  ask('game.reformHandler.openHeroReform', data, () => {
    onDone?.();
    tell('updateHeroData');
  });
}

/** Lets a unit use a group for one of the types that are open to it. */
export function setHeroReform(data: { heroAliasId: string; groupId: number; reformType: number }, onDone?: Done): void {
  const showChange = watchCombat(data.heroAliasId);
  ask('game.reformHandler.setHeroReform', data, () => {
    onDone?.();
    showChange();
    tell('updateHeroData');
  });
}
