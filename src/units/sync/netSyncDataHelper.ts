import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { CombatChange } from '@/ui/overlays/CombatChange';
import { TooltipText } from '@/ui/overlays/TooltipText';
import type { SyncRecord } from './syncData';

/** What the routes answer, each its part of it. */
type SyncResult = Partial<SyncRecord>;
type Callback<T = SyncResult> = (reply: RouteResponse<T>) => void;

/** A unit, by its `idAlias`, and a slot. */
interface SlotRequest {
  id: string;
  pos: number;
}

export interface ClaimedReward extends ItemAmount {
  heroId: string;
  maxStar: number;
}

/** By unit; counts may come as texts. */
type Rewards = Record<string, { id: number; num: number | string }[]>;

/** The requests of hero sync. Their callbacks hear only of success, when the store has taken the reply over. */
export class netSyncDataHelper {
  static breach(callback: Callback): void {
    send('game.bagHandler.breach', {}, callback, ({ breachLevel }) => {
      if (breachLevel) Invoke.syncData.setBreachLevel(breachLevel);
    });
  }

  /** Raises the shared level; the given units are used up. */
  static breachUpgrade(record: { heroIdAliasArr: string[] }, callback: Callback): void {
    const combatOld = totalCombat();
    send('game.bagHandler.breachUpgrade', record, callback, ({ syncMinLevel }) => {
      if (!syncMinLevel) return;
      Invoke.syncData.setSyncMinLevel(syncMinLevel);
      showChange(combatOld);
      EventManager.Event.emit(EventKeyEnum.VARKONUPDATE, 'updateHeroData');
    });
  }

  /** Opens one more slot. */
  static openSyncHeroLimit(callback: Callback): void {
    send('game.bagHandler.openSyncHeroLimit', {}, callback, ({ syncHeroMaxNum, syncHeroAllList }) => {
      if (syncHeroMaxNum) Invoke.syncData.setUnlockMaxId(syncHeroMaxNum);
      if (syncHeroAllList) Invoke.syncData.setSyncHeroAllList(syncHeroAllList);
      TooltipText.i18nShow('5_syncLink_3');
    });
  }

  static addSyncHero(entry: SlotRequest, callback: Callback): void {
    send('game.bagHandler.setSyncHero', { heroList: [entry] }, callback, takeSlots);
  }

  static delSyncHero(entry: SlotRequest, callback?: Callback): void {
    send('game.bagHandler.delSyncHero', { heroList: [entry] }, callback, takeSlots);
  }

  /** Does nothing for a unit that is in no slot. */
  static delSyncHeroByIdAlias(idAlias: string, callback?: Callback): void {
    const slot = Invoke.syncData.getSyncHeroAllList().find((entry) => entry.idAlias === idAlias);
    if (slot) netSyncDataHelper.delSyncHero({ id: idAlias, pos: slot.pos }, callback);
  }

  /** Takes all link rewards that wait; the callback also gets them as a list. */
  static getSyncLinkReward(
    callback: (reply: RouteResponse<{ rewards?: Rewards }>, rewards: ClaimedReward[]) => void,
  ): void {
    send<{ rewards?: Rewards }>('game.bagHandler.receiveSyncReward', {}, (reply) =>
      callback(reply, linkRewards(reply.result?.rewards ?? {})),
    );
  }

  static syncLinkUpgrade(callback: Callback): void {
    const combatOld = totalCombat();
    send('game.bagHandler.upgrade', {}, callback, ({ syncLevel }) => {
      if (syncLevel) Invoke.syncData.setSyncLinkLevel(syncLevel);
      showChange(combatOld);
    });
  }

  /** Buys a link level past the ordinary last one. */
  static syncLinkUpMaxLevel(callback: Callback): void {
    const combatOld = totalCombat();
    send('game.bagHandler.upBonusMaxLevel', {}, callback, () => showChange(combatOld));
  }

  /** Ends the time for which a slot stays closed after its unit has left. */
  static cleanCD(record: { pos: number }, callback: Callback): void {
    send('game.bagHandler.cleanCd', record, callback, takeSlots);
  }

  static syncLinkCombat(callback: Callback): void {
    send('game.bagHandler.syncCombat', {}, callback);
  }
}

function send<T extends object = SyncResult>(
  route: string,
  data: object,
  callback?: Callback<T>,
  take?: (result: Partial<T>) => void,
): void {
  Invoke.Net.request<T>(route, data, (reply) => {
    if (reply.code !== 200) return;
    take?.(reply.result ?? {});
    callback?.(reply);
  });
}

function takeSlots({ syncHeroAllList }: SyncResult): void {
  if (syncHeroAllList) Invoke.syncData.addOrModifySyncHeroAllList(syncHeroAllList);
}

const totalCombat = (): number => Invoke.userData.getPlayerTotalCombat();
const showChange = (combatOld: number): void => CombatChange.show({ combatOld, combatNew: totalCombat() });

/** One entry per unit and item. */
function linkRewards(rewards: Rewards): ClaimedReward[] {
  return Object.entries(rewards).flatMap(([heroId, items]) => {
    const maxStar = Invoke.syncData.getLinkHeroRewardMaxStar(Number(heroId));
    const sums = new Map<number, number>();
    for (const { id, num } of items) sums.set(id, (sums.get(id) ?? 0) + Number.parseInt(`${num}`, 10));
    return [...sums].map(([id, num]) => ({ heroId, maxStar, id, num }));
  });
}
