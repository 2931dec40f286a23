import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { askOr } from '@/net/ask';
import { connectorHelper } from '@/net/connectorHelper';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import './colstarRecords';

type Hear<T = unknown> = (reply: RouteResponse<T>) => void;
type Rewards = { rewardArr?: ItemAmount[] };

export interface StarChallenge {
  /** Empty for a point that is taken without a fight. */
  mapId: string;
  bSkip: 0 | 1;
  strongPointId: number;
  /** Of the team. */
  index: number;
  bBattle: 0 | 1;
}

/** An operation of the handler that takes no more than its data. */
const to =
  <Data extends object, Result = unknown>(operation: string) =>
  (data: Data, done?: Hear<Result>, failed?: Hear<Result>): void =>
    askOr<Result>(`game.colstarHandler.${operation}`, data, done, failed);

const settle = to('addHomeBase');
const buy = to<{ type: 1 | 2 }>('buyToken');
const move = to<{ strongPointId: number; index: number }>('userMove');
const hourly = to<object, Rewards>('receiveHourReward');
const attack = to<StarChallenge, Rewards>('challenge');

/** What the star-map war asks the server for. What has changed by that comes as a push before the answer. */
export class pvpColstarNet {
  /** Once, for reading the guide. */
  static receiveStrategyReward(done?: Hear<Rewards>, failed?: Hear<Rewards>): void {
    if (Invoke.userData.getUserInfo().userColstarData?.bStrategyReward) return;
    const received: Hear<Rewards> = (reply) => {
      ReminderProxy.changeValue(Red.pvpColstarHelp);
      getItems.show({ getItemList: reply.result?.rewardArr ?? [] });
      done?.(reply);
    };
    askOr<Rewards>('game.colstarHandler.receiveStrategyReward', {}, received, failed);
  }

  /** In the background: nobody waits for it. */
  static flushToken(done?: Hear, failed?: Hear): void {
    const hear: Hear = (reply) => (reply.code === 200 ? done : failed)?.(reply);
    connectorHelper.request('game.colstarHandler.flushToken', {}, hear, true);
  }

  static addHomeBase = (done?: Hear, failed?: Hear): void => settle({}, done, failed);

  /** 1 is a token to attack, 2 one to move. */
  static buyToken = (type: 1 | 2, done?: Hear, failed?: Hear): void => buy({ type }, done, failed);

  static userMove(data: { strongPointId: number; index: number }, done?: Hear, failed?: Hear): void {
    const moved: Hear = (reply) => {
      Invoke.Event.emit(Event.pvpColstarMoveSucc);
      done?.(reply);
    };
    move(data, moved, failed);
  }

  static readonly updateDispatchRule = to<{ rule: 0 | 1 }>('updateDispatchRule');
  static readonly userDispatch = to<{ otherUserId: number; strongPointId: number; index: number }>('userDispatch');
  static receiveHourReward = (done?: Hear<Rewards>, failed?: Hear<Rewards>): void => hourly({}, done, failed);

  static challenge(data: StarChallenge, done?: Hear<Rewards>, failed?: Hear): void {
    Invoke.Event.emit(Event.pvpColstar_challenge);
    attack(data, done, failed);
  }

  /** Takes a point on which nobody stands, with what has turned up there. */
  static challengeNullPoint(strongPointId: number, index: number, done?: Hear): void {
    const taken: Hear<Rewards> = (reply) => {
      const { rewardArr = [] } = reply.result ?? {};
      if (rewardArr.length > 0) getItems.show({ getItemList: rewardArr });
      done?.(reply);
    };
    pvpColstarNet.challenge({ mapId: '', bSkip: 0, strongPointId, index, bBattle: 0 }, taken);
  }

  static readonly challengeSettlement = to<{ uuid: string; mapId: string }, Rewards & { bWin?: boolean }>(
    'challengeSettlement',
  );
  static readonly lottery = to<{ lotteryNum: 1 | 10 }, Rewards>('lottery');
  static readonly buyRandomShop = to<{ id: number; num: number }, Rewards>('buyRandomShop');
}
