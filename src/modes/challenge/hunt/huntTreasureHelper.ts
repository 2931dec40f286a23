import { sumBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import './huntRecords';

/** What a treasure does, with the two numbers that follow the kind. */
export enum HuntTreasureType {
  /** A rate; like all rates in ten-thousandths of the price, below 0 for a discount. */
  CallCost = 1,
  /** With more units than that, and a rate. */
  CallCost2 = 2,
  ShopCost = 6,
  LvUpCost = 8,
  /** A race, or 0 for all, and what each level of its camp adds. */
  LvUpAttr = 9,
  Miner = 12,
  RecoveryBack = 15,
}

type Effect = readonly number[];
const Kind = HuntTreasureType;
const WHOLE = 10_000;

const record = () => Invoke.userData.getUserInfo().pveHuntData;

/** What the player's treasures change in the hunt. */
export class huntTreasureHelper {
  static getTreasureEffect = (): Effect[] =>
    (record()?.treasureArr ?? []).flatMap(
      (item) => Invoke.Config.getRowAttr('fb_hunt_treasure', 'item', item, 'type', true, true) ?? [],
    );

  static callCostEffect(price: number): number {
    const units = Object.keys(record()?.heroMap ?? {}).length;
    return priced(price, ([kind, first = 0, second = 0]) => {
      if (kind === Kind.CallCost) return first;
      return kind === Kind.CallCost2 && units > first ? second : 0;
    });
  }

  static shopCostEffect = (price: number): number => priced(price, rateOf(Kind.ShopCost));

  static lvUpCostEffect = (price: number): number => priced(price, rateOf(Kind.LvUpCost));

  static lvUpAttrEffect = (race: number): number =>
    sumBy(huntTreasureHelper.getTreasureEffect(), ([kind, of, bonus = 0]) =>
      kind === Kind.LvUpAttr && (of === 0 || of === race) ? bonus : 0,
    );

  static getMinerExtraPoint = (): number => sumBy(huntTreasureHelper.getTreasureEffect(), rateOf(Kind.Miner));

  static recoveryBackLimitNum(): number {
    const limit = Invoke.Config.getRowAttr('fb_hunt_config', 'name', 'hero_recovery_heronum', 'value')?.[0];
    return Number(limit ?? 0) + sumBy(huntTreasureHelper.getTreasureEffect(), rateOf(Kind.RecoveryBack));
  }
}

const rateOf =
  (wanted: HuntTreasureType) =>
  ([kind, first = 0]: Effect): number =>
    kind === wanted ? first : 0;

/** All rates count from the price itself; nobody pays a part of a coin. */
const priced = (price: number, rate: (effect: Effect) => number): number =>
  Math.ceil((price * (WHOLE + sumBy(huntTreasureHelper.getTreasureEffect(), rate))) / WHOLE);
