import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { askOr } from '@/net/ask';
import { connectorHelper } from '@/net/connectorHelper';
import { NO_REPLY, type RouteResponse } from '@/net/protocol/SocketClient';
import { toastError } from '@/net/toastError';
import { CHARGE, travelHelper } from './travelHelper';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.TRAVEL_GO]: [move: TravelMove];
  }
}

type Callback<T> = (reply: RouteResponse<T>) => void;

/** How a move is made: with a die that is thrown, with one that goes as far as wanted, or on from a fork. */
export enum Go {
  dice = 1,
  chosen,
  fork,
}

interface GoArgs {
  type: Go;
  num: number;
  /** 1 to leave the line for another one. */
  isChange: 0 | 1;
}

export interface GoResult {
  diceNum?: number;
  /** What waits on the square that is reached. */
  eventId?: number;
}

/** A move as the board shows it. */
export interface TravelMove {
  result?: GoResult | null;
  isShowDiceNum?: boolean;
  /** The charge blessing takes the token on. */
  isCharge?: boolean;
}

export interface TravelEventResult {
  eventData: { eventId: number; eventType: number };
  rewards: ItemAmount[];
  extraData: {
    blessId?: number;
    boxRowId?: number;
    pandoraRowId?: number;
    /** Where the reels of the lucky slot stop. */
    fisrt?: number;
    second?: number;
    third?: number;
  };
}

interface Rewards {
  rewards?: ItemAmount[];
}

const HANDLER = 'game.travelHandler.';

const doubt = (failed?: () => void) => (): void => {
  travelHelper.isUnsure = true;
  failed?.();
};

/** The requests of the travels. What they change has come by the time they call back. */
export class travelNet {
  static enter(done: Callback<GoResult>, failed?: () => void): void {
    askOr<GoResult>(
      `${HANDLER}enter`,
      {},
      (reply) => {
        travelHelper.pendingEvent = reply.result?.eventId ?? 0;
        travelHelper.isUnsure = false;
        done(reply);
      },
      failed,
    );
  }

  /** In the background: free dice come as a push, and the board stays as it is. */
  static askForDice(): void {
    connectorHelper.request(`${HANDLER}enter`, {}, undefined, true);
  }

  /** With `auto` the token walks on by itself from then on, and the screen stays free: the player may stop it. */
  static go(args: GoArgs, done?: Callback<GoResult> | null, auto = false, failed?: () => void): void {
    const isFree = travelHelper.isAuto;
    const hear: Callback<GoResult> = (reply) => {
      if (reply.code !== 200) {
        // Nothing else would say why the token has stopped.
        if (isFree && reply.code === NO_REPLY) toastError(NO_REPLY);
        doubt(failed)();
        return;
      }
      const result = { ...reply.result, ...(args.type === Go.chosen && { diceNum: args.num }) };
      travelHelper.pendingEvent = result.eventId ?? 0;
      done?.(reply);
      if (auto) travelHelper.isAuto = true;
      const move: TravelMove = { result, isShowDiceNum: args.type !== Go.fork };
      EventManager.Event.emit(EventKeyEnum.TRAVEL_GO, move);
    };
    connectorHelper.request(`${HANDLER}go`, args, hear, isFree);
  }

  static getEventReward(args: { eventId: number }, done: Callback<TravelEventResult>, failed: () => void): void {
    askOr<TravelEventResult>(
      `${HANDLER}getEventReward`,
      args,
      (reply) => {
        // The charge is still to come.
        if (reply.result?.extraData?.blessId !== CHARGE) travelHelper.pendingEvent = 0;
        done(reply);
      },
      doubt(failed),
    );
  }

  static doBlessEvent(args: { blessId: number }, done: () => void, failed: () => void): void {
    askOr<Rewards>(
      `${HANDLER}doBlessEvent`,
      args,
      (reply) => {
        travelHelper.pendingEvent = 0;
        travelHelper.found = reply.result?.rewards ?? [];
        done();
      },
      doubt(failed),
    );
  }

  static getPitRewardList(done: Callback<unknown>): void {
    askOr(`${HANDLER}getPitRewardList`, {}, done);
  }

  static getPitReward(args: { index: number }, done: Callback<Rewards>): void {
    askOr(`${HANDLER}getPitReward`, args, done);
  }

  static buyDice(args: { num: number }, done: Callback<unknown>): void {
    askOr(`${HANDLER}buyDice`, args, done);
  }

  static buyStoreGoods(args: { goodsId: number | string }, done: Callback<Rewards>): void {
    askOr(`${HANDLER}buyStoreGoods`, args, done);
  }

  static receiveLvReward(done: Callback<Rewards>): void {
    askOr(`${HANDLER}receiveLvReward`, {}, done);
  }
}
