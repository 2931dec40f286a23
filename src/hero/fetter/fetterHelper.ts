import '@/core/ConfigManager';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { ask } from '@/net/ask';
import { onUserData } from '@/net/loginData';
import type { ItemAmount } from '@/player/bag/ItemAmount';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { totalCombat, watchCombat } from '../develop/combat';
import '../heroData';
import './fetterData';

declare module '@/core/tables' {
  interface Tables {
    /** Units that share a bond. */
    heroFetters: FetterGroup;
  }
}

export interface FetterGroup {
  id: number;
  hero_ids: number[];
  /** For a complete bond. */
  reward: ItemAmount[];
  logo: string;
}

const UNLOCK = 84;

/** The bonds between units: each unit that the player activates makes all units stronger. */
export class fetterHelper {
  static getList(onDone: () => void, context?: unknown): void {
    ask('game.heroFetterHandler.getList', {}, () => onDone.call(context));
  }

  /** Shows afterwards how the player's combat has grown. */
  static active(heroId: number, onDone?: () => void): void {
    const showChange = watchCombat(totalCombat);
    ask('game.heroFetterHandler.active', { heroId }, () => {
      onDone?.();
      showChange();
    });
  }

  /** Collects the reward of a complete group. */
  static receive(fetterId: number, onDone?: () => void): void {
    ask('game.heroFetterHandler.receive', { fetterId }, onDone);
  }

  static activeOf(heroIds: readonly number[]): number[] {
    const { activeMap = {} } = Invoke.fetterData.getFetterInfo();
    return heroIds.filter((id) => activeMap[id]);
  }

  /** Those that the player owns and has not activated. */
  static waitingOf(heroIds: readonly number[]): number[] {
    const active = fetterHelper.activeOf(heroIds);
    return heroIds.filter((id) => !active.includes(id) && Invoke.heroData.getDatasById(id).length > 0);
  }

  static registerReminder(): void {
    const red = (heroIds: readonly number[]): 0 | 1 =>
      UnlockManager.getInstance().isUnlockByCfgId(UNLOCK) && fetterHelper.waitingOf(heroIds).length > 0 ? 1 : 0;
    ReminderProxy.registerCommand(Red.FETTEROREFAB, () =>
      red(Invoke.Config.getRowInfos('heroFetters').flatMap(({ hero_ids }) => hero_ids)),
    );
    ReminderProxy.registerCommand(Red.FETTEROREFABBYHEROS, (heroIds: readonly number[] = []) => red(heroIds));
  }
}

function recount(): void {
  ReminderProxy.changeValue(Red.FETTEROREFAB);
  ReminderProxy.changeValue(Red.FETTEROREFABBYHEROS);
}

fetterHelper.registerReminder();
EventManager.Event.on(EventKeyEnum.change_bag_heroList, recount);
onUserData('heroFettersData', (_, isChange) => {
  if (isChange) recount();
});
