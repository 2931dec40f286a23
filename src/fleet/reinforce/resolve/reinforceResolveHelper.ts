import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import { askOr } from '@/net/ask';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import '@/bag/BagManager';
import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { ofPlayer } from '@/net/loginData';
import { reinforceHelper } from '../reinforceHelper';

/** How many of each item shall be resolved, by its id. */
export type ResolveCounts = Record<string, number>;

/** Robots of these qualities are offered at once when they need no more stars. */
const QUICK_QUALITIES: readonly (number | null)[] = [4, 5];

/** Turns surplus material of robots into another item, and keeps what the player has picked for that. */
@ofPlayer
export class reinforceResolveHelper {
  private static goodsResolve: ResolveCounts = {};

  static setGoodsResolve(id: number, count: number): void {
    reinforceResolveHelper.goodsResolve[id] = count;
  }

  static getGoodsResolve(id: number): number {
    return reinforceResolveHelper.goodsResolve[id] ?? 0;
  }

  static getGoodsResolveAll(): ResolveCounts {
    return reinforceResolveHelper.goodsResolve;
  }

  static cleanGoodsResolve(): void {
    reinforceResolveHelper.goodsResolve = {};
  }

  /** All that the player has and could resolve. */
  static getDataByIdResolv(): ItemAmount[] {
    return Invoke.Config.getRowInfos('reinforce_decompose')
      .map(({ id }) => ({ id, num: Invoke.Bag.getPropertyCount(id) }))
      .filter(({ num }) => num > 0);
  }

  /** What everything is turned into. */
  static getResultId(): number {
    return Invoke.Config.getRowInfos('reinforce_decompose')[0]?.item[0]?.id ?? 0;
  }

  /** Whether the item is material of a good robot that needs no more of it. */
  static getDataByIdResolvLevMax(itemId: number): boolean {
    return Invoke.Config.getRowInfos('reinforce_robot_make').some(
      ({ id, cost, max_star }) =>
        cost?.[0]?.id === Number(itemId) &&
        QUICK_QUALITIES.includes(Invoke.Bag.GetColorById(id)) &&
        reinforceHelper.isGetByReinforceId(id) &&
        reinforceHelper.getStarByReinforceId(id) >= max_star,
    );
  }

  /** How much the items would give. */
  static getDataByArrResolvGoodsNum(counts: Readonly<ResolveCounts>): number {
    return Object.entries(counts).reduce((sum, [id, count]) => {
      const [yielded] = Invoke.Config.getRowAttr('reinforce_decompose', 'id', id, 'item', true, true) || [];
      return sum + (yielded?.num ?? 0) * count;
    }, 0);
  }

  static resolve(
    data: { itemArr: readonly ItemAmount[] },
    done: (reply: RouteResponse<{ rewardArr?: ItemAmount[] }>) => void,
  ): void {
    askOr('game.reinforceHandler.resolve', data, done);
  }

  /** The same, with what the player gets; the choice then begins anew. */
  static resolveAndShow(itemArr: readonly ItemAmount[], done?: () => void): void {
    reinforceResolveHelper.resolve({ itemArr }, ({ result }) => {
      getItems.show({ getItemList: result?.rewardArr });
      reinforceResolveHelper.cleanGoodsResolve();
      Invoke.Event.emit(EventKeyEnum.REINFORCEBOND_RESOLVE);
      done?.();
    });
  }
}
