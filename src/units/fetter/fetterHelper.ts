import '@/core/ConfigManager';
import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { ask, askOr } from '@/net/ask';
import { ofPlayer, onUserData } from '@/net/loginData';
import { NO_REPLY } from '@/net/protocol/SocketClient';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { totalCombat, watchCombat } from '../growth/combat';
import '../data/heroData';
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

/** The groups whose reward was asked for and has not come. */
const claims = ofPlayer({ open: new Set<number>() });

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

  /** Collects the reward of a complete group. The server never says which were collected: an open claim is repeated. */
  static receive(fetterId: number): void {
    claims.open.add(fetterId);
    const close = () => claims.open.delete(fetterId);
    const done = () => {
      close();
      getItems.show({ getItemList: Invoke.Config.getRowAttr('heroFetters', 'id', fetterId, 'reward') });
    };
    askOr('game.heroFetterHandler.receive', { fetterId }, done, ({ code }) => code !== NO_REPLY && close());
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
EventManager.Event.on(EventKeyEnum.login_succ, () => claims.open.forEach(fetterHelper.receive));
onUserData('heroFettersData', (_, isChange) => {
  if (isChange) recount();
});
