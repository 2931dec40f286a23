import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { ask, askOr } from '@/net/ask';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy, recountWith } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { strengthen } from '@/units/strengthen';
import type { AtlasData } from '../bonuses/atlas';
import { collectionPoints, isAnyReady } from './collection';
import './handbookData';

declare module '@/core/tables' {
  interface Tables {
    /** What the points of the whole collection bring. */
    heroIndexReward: { id: number; lev_exp: number; reward: ItemAmount[] };
  }
}

declare module '../bonuses/atlas' {
  interface CollectionData {
    /** The rewards for points that were claimed. */
    reward?: readonly number[];
  }
}

interface AtlasReply {
  data?: AtlasData;
}
type Hear = (reply: RouteResponse<object>) => void;

const UNLOCK = 162;

export const claimedPoints = (): readonly number[] => Invoke.userData.getUserInfo().collectionData?.reward ?? [];

const isRewardDue = (): boolean => {
  const [points, claimed] = [collectionPoints(), claimedPoints()];
  return Invoke.Config.getRowInfos('heroIndexReward').some(
    ({ id, lev_exp }) => points >= lev_exp && !claimed.includes(id),
  );
};

/** The requests of the atlas: rewards for new units, their data, and their levels in the collection. */
export class handbookHelper {
  /** The login brings the atlas; only without it the server is asked. */
  static getList(ready: () => void): void {
    if (Invoke.userData.getUserInfo().atlasData) ready();
    else ask<AtlasReply>('game.atlasHandler.getList', {}, (result) => take(result, ready));
  }

  /** Claims what a new unit brings. */
  static receive(heroId: number, done: () => void, failed?: () => void): void {
    askOr<AtlasReply>('game.atlasHandler.receive', { heroId }, ({ result }) => take(result, done), failed);
  }

  /** Gives a unit data, which strengthens it, and with their level all units. */
  static usePro(heroId: number, cost: readonly ItemAmount[], done: () => void): void {
    ask<AtlasReply>('game.atlasHandler.usePro', { heroId, cost }, (result) => {
      // This reply tells the whole atlas, the others what has changed.
      if (result.data) delete Invoke.userData.getUserInfo().atlasData;
      take(result, done);
    });
  }

  /** Fights with a unit of the atlas to see what it does. */
  static battleTest(heroId: number, mapId: number, done?: Hear, failed?: Hear): void {
    askOr('game.commonViewHandler.heroIndexDemonstration', { heroId, mapId }, done, failed);
  }

  /** Activates a unit of the collection, or raises its level. */
  static levelUp(heroId: number, done: () => void): void {
    strengthen('game.collectionHandler.levelUp', { heroId }, done);
  }

  /** Claims all that the points of the collection have brought. */
  static receiveReward(done: (rewards: readonly ItemAmount[]) => void): void {
    ask<{ rewardArr?: ItemAmount[] } | undefined>('game.collectionHandler.receiveReward', {}, (result) =>
      done(result?.rewardArr ?? []),
    );
  }

  static registerReminder(): void {
    const register = (type: Red, count: (of: number | string) => boolean): void =>
      ReminderProxy.registerCommand(
        type,
        (of: number | string) => UnlockManager.getInstance().isUnlockByCfgId(UNLOCK) && count(of),
      );
    register(Red.HANDBOOKPREFABALLNEWHERO, () => isAnyReady() || isRewardDue());
    register(Red.HANDBOOKPREFABALLNEWHEROS, () => {
      const { data, heroCountMap } = Invoke.handbookData.getHandBookInfo();
      return Object.keys(heroCountMap).length !== data.completeHeroIdList.length;
    });
    // It is asked for a kind of unit, or for one that the player owns.
    register(Red.HANDBOOKPREFABBYNEWHEROID, (of) => {
      const id = typeof of === 'string' ? Invoke.heroData.getDataByIdAlias(of, true)?.id : of;
      return Boolean(id) && Invoke.handbookData.getHandBookState(id!) === 1;
    });
  }
}

function take(result: AtlasReply | undefined, then: () => void): void {
  Invoke.handbookData.setHandBookInfo(result ?? {});
  then();
}

handbookHelper.registerReminder();
recountWith('collectionData', Red.HANDBOOKPREFABALLNEWHERO);
