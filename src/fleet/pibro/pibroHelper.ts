import { sum } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import type { PlainEvent } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { ask } from '@/net/ask';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import '@/bag/BagManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { useItems } from '@/bag/useItems';
import { mergeAttr, raise, sumAttr, toUnitAttr } from '@/units/data/attributes';
import { bonusSource, scoreSource } from '@/units/data/bonusSources';
import type { AttrMap, HeroRecord } from '@/units/data/HeroRecord';
import { askForPower, combatOf } from '@/units/growth/combat';
import { recordOf } from './pibroData';
import { levelRow, resonances, robotRow, starRow, stepRow, strengthRow } from './pibroTables';

interface OfRobot {
  pibroIdAlias: string;
}
type Done = (reply: RouteResponse) => void;
type Price = readonly ItemAmount[] | null;

const ROUTES = 'game.pibroHandler.';

/** Whether there is something to pay for, and the player can do so. */
const canPay = (price: Price): boolean => price !== null && price.length > 0 && Invoke.Bag.isHaveNeed(price);

/** Raises what a level or star gives by the robot's step. */
function withStep(idAlias: string, attributes: AttrMap): AttrMap {
  const bonus = pibroHelper.getPibroStepAttr(idAlias) / 10_000;
  for (const key in attributes) attributes[key] = raise(attributes[key], bonus);
  return attributes;
}

/** What companion robots give and take; every operation also knows the robots of previews. */
export class pibroHelper {
  // ---- What a robot gives, in the keys and rates of the tables

  static getPibroCombat(idAlias: string): number {
    const robot = recordOf(idAlias);
    if (!robot) return 0;
    const { id, level, star, step } = robot;
    return sum([robotRow(id), levelRow(id, level), starRow(id, star), stepRow(id, step)].map((row) => row?.score || 0));
  }

  static getPibroBaseAttr(idAlias: string): AttrMap {
    const robot = recordOf(idAlias);
    if (!robot) return {};
    const { getPibroLvAttr, getPibroStarAttr, getPibroStrongResonanceAttr } = pibroHelper;
    const parts = [getPibroLvAttr, getPibroStarAttr, getPibroStrongResonanceAttr].map((part) => part(idAlias));
    return sumAttr([...(robotRow(robot.id)?.attr || []), ...parts]);
  }

  static getPibroLvAttr(idAlias: string, next = false): AttrMap {
    const robot = recordOf(idAlias);
    if (!robot) return {};
    const { id, level = 1 } = robot;
    return withStep(idAlias, sumAttr(levelRow(id, level + Number(next))?.attr || []));
  }

  static getPibroStarAttr(idAlias: string, next = false): AttrMap {
    const robot = recordOf(idAlias);
    if (!robot) return {};
    const { id, star = 0 } = robot;
    return withStep(idAlias, sumAttr(starRow(id, star + Number(next))?.attr || []));
  }

  /** How much more levels and stars give, in ten-thousandths. */
  static getPibroStepAttr(idAlias: string, next = false): number {
    const { id, step = 0 } = recordOf(idAlias) ?? {};
    return (id && stepRow(id, step + Number(next))?.percent) || 0;
  }

  /** What a group is strengthened to give. */
  static getStrongAttr(idAlias: string, group: number): AttrMap {
    return strengthRow(group, recordOf(idAlias)?.strongAttrLev?.[group - 1] ?? 0)?.attr?.[0] ?? {};
  }

  static getStrongTotalLevel(idAlias: string): number {
    return sum(recordOf(idAlias)?.strongAttrLev ?? []);
  }

  /** The total level from which on the groups have what they bring together now; 0 for nothing yet. */
  static getStrongResonanceLv(idAlias: string): number {
    const total = pibroHelper.getStrongTotalLevel(idAlias);
    return resonances().findLast(({ lev }) => lev <= total)?.lev ?? 0;
  }

  /** The total level that brings more; at the end the highest that the robot can reach. */
  static getStrongResonanceNextLv(idAlias: string): number {
    const total = pibroHelper.getStrongTotalLevel(idAlias);
    const rows = resonances();
    const next = rows.find(({ lev }) => lev > total) ?? rows.at(-1);
    const { id = 0, strongAttrLev = [] } = recordOf(idAlias) ?? {};
    return Math.min(next?.lev ?? 0, strongAttrLev.length * (robotRow(id)?.upgrade_lev_max ?? 0));
  }

  static getPibroStrongResonanceAttr(idAlias: string): AttrMap {
    const reached = pibroHelper.getStrongResonanceLv(idAlias);
    return sumAttr(resonances().find(({ lev }) => lev === reached)?.attr || []);
  }

  /** All that a robot adds to the unit that it goes with. */
  static getPibroAttr(idAlias: string): AttrMap {
    const gains = pibroHelper.getPibroBaseAttr(idAlias);
    const groups = recordOf(idAlias)?.strongAttrLev ?? [];
    for (const i of groups.keys()) mergeAttr(gains, pibroHelper.getStrongAttr(idAlias, i + 1));
    return gains;
  }

  static getHeroPibroAttr({ pibroIdAlias }: Pick<HeroRecord, 'pibroIdAlias'>): AttrMap {
    return pibroIdAlias ? toUnitAttr(pibroHelper.getPibroAttr(pibroIdAlias)) : {};
  }

  // ---- What the next step of a robot takes; null when there is none

  static getCostUpLv(idAlias: string): Price {
    const { id = 0, level = 1 } = recordOf(idAlias) ?? {};
    return level < (robotRow(id)?.lev ?? 0) ? (levelRow(id, level)?.need ?? []) : null;
  }

  static getCostUpStar(idAlias: string): Price {
    const { id = 0, star = 0 } = recordOf(idAlias) ?? {};
    return star < (robotRow(id)?.star ?? 0) ? (starRow(id, star)?.need ?? []) : null;
  }

  static getCostUpStep(idAlias: string): Price {
    const { id = 0, step = 0 } = recordOf(idAlias) ?? {};
    return step < (robotRow(id)?.step ?? 0) ? (stepRow(id, step)?.need ?? []) : null;
  }

  static getCostUpStrong(idAlias: string): Price {
    return pibroHelper.isMaxStrong(idAlias) ? null : (robotRow(recordOf(idAlias)?.id ?? 0)?.upgrade_cost ?? []);
  }

  static isMaxStrong(idAlias: string): boolean {
    const { id = 0, strongAttrLev = [] } = recordOf(idAlias) ?? {};
    const most = robotRow(id)?.upgrade_lev_max ?? 0;
    return strongAttrLev.every((level) => level >= most);
  }

  // ---- What can be done now

  static isRedPibroUpLv(idAlias: string): boolean {
    return canPay(pibroHelper.getCostUpLv(idAlias));
  }

  static isRedPibroUpStar(idAlias: string): boolean {
    return canPay(pibroHelper.getCostUpStar(idAlias));
  }

  static isRedPibroUpStep(idAlias: string): boolean {
    return canPay(pibroHelper.getCostUpStep(idAlias));
  }

  static isRedPibroUpStrong(idAlias: string): boolean {
    return canPay(pibroHelper.getCostUpStrong(idAlias));
  }

  static isEnablePibroMerge(id: number): boolean {
    return !recordOf(Invoke.pibroData.idToAlias(id)) && canPay(robotRow(id)?.unlock_cost ?? null);
  }

  static isExistPibroMerge(): boolean {
    return Invoke.Config.getRowInfos('pibro').some(({ pibro_id }) => pibroHelper.isEnablePibroMerge(pibro_id));
  }

  // ---- Requests; the bag has changed by the time they call back

  /** The combat of the unit that the robot goes with. */
  static getHeroCombat(idAlias: string): number {
    return combatOf(recordOf(idAlias)?.heroIdAlias ?? '');
  }

  /** Makes a robot of its parts. */
  static merge(id: number, done?: () => void): void {
    useItems({ useList: [...(robotRow(id)?.unlock_cost ?? [])] }, done);
  }

  static entryHero(robot: OfRobot & { heroIdAlias: string }, callback?: Done): void {
    pibroHelper.move('entryHero', robot, robot.heroIdAlias, callback);
  }

  static leaveHero(robot: OfRobot, callback?: Done): void {
    pibroHelper.move('leaveHero', robot, recordOf(robot.pibroIdAlias)?.heroIdAlias ?? '', callback);
  }

  private static move(name: string, robot: OfRobot, heroIdAlias: string, callback?: Done): void {
    askForPower(heroIdAlias, ROUTES + name, robot, (_, reply) => {
      Invoke.Event.emit(EventKeyEnum.VARKONUPDATE, 'updateHeroData');
      Invoke.Event.emit(EventKeyEnum.pibroInOrOut);
      callback?.(reply);
    });
  }

  static readonly levelUp = develop('levelUp');
  static readonly stepUp = develop('stepUp');
  static readonly strong = develop('strong');
  static readonly starUp = develop('starUp', EventKeyEnum.pibroStarUp);

  /** Tells what a reset would give back. */
  static initPibroPreview(robot: OfRobot, callback: (result: { previewDropArr?: ItemAmount[] }) => void): void {
    ask(`${ROUTES}initPibroPreview`, robot, callback);
  }

  static initPibro(robot: OfRobot, callback: (result: { dropArr?: ItemAmount[] }) => void): void {
    askForPower<{ dropArr?: ItemAmount[] }>(
      () => pibroHelper.getHeroCombat(robot.pibroIdAlias),
      `${ROUTES}initPibro`,
      robot,
      (result) => {
        callback(result);
        Invoke.Event.emit(EventKeyEnum.pibroReset);
      },
    );
  }
}

function develop(name: string, event?: PlainEvent) {
  return (robot: OfRobot, callback?: Done): void =>
    askForPower(
      () => pibroHelper.getHeroCombat(robot.pibroIdAlias),
      ROUTES + name,
      robot,
      (_, reply) => {
        if (event) Invoke.Event.emit(event);
        callback?.(reply);
      },
    );
}

bonusSource('pibroAttr', pibroHelper.getHeroPibroAttr);
scoreSource('pibroCombat', ({ pibroIdAlias }) => (pibroIdAlias ? pibroHelper.getPibroCombat(pibroIdAlias) : 0));
