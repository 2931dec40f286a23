import { union } from 'es-toolkit';
import '@/core/ConfigManager';
import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { ask, askOr } from '@/net/ask';
import { onUserData } from '@/net/loginData';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { totalCombat, watchCombat } from '../growth/combat';
import '../data/heroData';
import './fetterData';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.FETTERPREFAB]: [what: 'updateShowFetterHero'];
  }
}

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

/** What the server says when it has given the reward before. */
const COLLECTED = 10_172;

/** The groups whose reward has not come yet. The server never says which were collected, so the client remembers. */
const claimsKey = (): string => `${Invoke.userData.getUserInfo().userId}bondClaims`;
const openClaims = (): number[] => StorageEx.getList(claimsKey(), (id) => typeof id === 'number');
const keepClaims = (ids: readonly number[]): unknown => StorageEx.set(claimsKey(), ids);

/** The groups for which only this unit is missing, or was: it may belong to several. */
function completedBy(heroId: number): FetterGroup[] {
  const isReady = (id: number): boolean => id === heroId || fetterHelper.activeOf([id]).length > 0;
  return Invoke.Config.getRowInfos('heroFetters').filter(
    ({ hero_ids }) => hero_ids.includes(heroId) && hero_ids.every(isReady),
  );
}

/** The bonds between units: each unit that the player activates makes all units stronger. */
export class fetterHelper {
  static getList(onDone: () => void, context?: unknown): void {
    ask('game.heroFetterHandler.getList', {}, () => onDone.call(context));
  }

  /** Shows afterwards how the player's combat has grown. */
  static active(heroId: number, onDone?: () => void): void {
    const showChange = watchCombat(totalCombat);
    // Should the answer get lost, they are collected later.
    keepClaims(
      union(
        openClaims(),
        completedBy(heroId).map(({ id }) => id),
      ),
    );
    ask('game.heroFetterHandler.active', { heroId }, () => {
      onDone?.();
      showChange();
    });
  }

  /** Collects the rewards of the groups that the unit has completed. */
  static receiveOf(heroId: number): void {
    for (const { id } of completedBy(heroId)) fetterHelper.receive(id);
  }

  /** Collects the reward of a complete group, if not now then later. */
  static receive(fetterId: number): void {
    const others = () => openClaims().filter((id) => id !== fetterId);
    keepClaims([...others(), fetterId]);
    const settle = () => {
      keepClaims(others());
      Invoke.Event.emit(EventKeyEnum.FETTERPREFAB, 'updateShowFetterHero');
    };
    const done = () => {
      settle();
      getItems.show({ getItemList: Invoke.Config.getRowAttr('heroFetters', 'id', fetterId, 'reward') });
    };
    askOr('game.heroFetterHandler.receive', { fetterId }, done, ({ code }) => {
      if (code === COLLECTED) settle();
    });
  }

  /** Asks again for rewards that have not come. */
  static receiveLeft(): void {
    const claims = openClaims();
    for (const { id, hero_ids } of Invoke.Config.getRowInfos('heroFetters'))
      if (claims.includes(id) && fetterHelper.activeOf(hero_ids).length === hero_ids.length) fetterHelper.receive(id);
  }

  static isCollected({ id, hero_ids }: FetterGroup): boolean {
    return fetterHelper.activeOf(hero_ids).length === hero_ids.length && !openClaims().includes(id);
  }

  static activeOf(heroIds: readonly number[]): number[] {
    const { activeMap = {} } = Invoke.fetterData.getFetterInfo();
    return heroIds.filter((id) => activeMap[id]);
  }

  /** Those that the player owns and has not activated. */
  static waitingOf(heroIds: readonly number[]): number[] {
    const active = fetterHelper.activeOf(heroIds);
    const owned = new Set(Invoke.heroData.getDatas(true).map(({ id }) => id));
    return heroIds.filter((id) => owned.has(id) && !active.includes(id));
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
EventManager.Event.on(EventKeyEnum.login_succ, fetterHelper.receiveLeft);
onUserData('heroFettersData', (_, isChange) => {
  if (isChange) recount();
});
