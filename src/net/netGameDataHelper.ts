import { isEmptyObject, isPlainObject, mapValues } from 'es-toolkit';
import type { BagRecord } from '@/bag/bagData';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { tellDrawings } from '@/core/followCounts';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { PlayerEvent } from '@/net/PlayerEvent';
import type { UserInfo } from '@/player/userInfo';
import { connectorHelper } from './connectorHelper';
import { type LoginData, onLoginData, routeLoginData, routeUserData } from './loginData';
import { DELETED } from './mergeData';
import { keepMissed, noteChange } from './missed';
import { toastError } from './toastError';

declare module '@/core/EventManager' {
  interface EventArgs {
    [PlayerEvent.changed]: [change: Partial<UserInfo & BagRecord> & { guildData?: object }];
    /** A push, before the player's record takes it over. */
    [EventKeyEnum.change_userDataBefore]: [delta: Partial<UserInfo>];
    [EventKeyEnum.change_userData]: [delta: Partial<UserInfo>];
  }
}

type LoginCallback = () => void;

/** Takes what the server pushes of the player and hands each part to the feature that owns it. */
class NetGameDataHelper {
  private notifyLoginDataCb?: LoginCallback;
  private notifyLoginOtherDataCb?: LoginCallback;
  private bAddEvents = false;

  addEvents(): void {
    if (this.bAddEvents) return;
    this.bAddEvents = true;
    connectorHelper.on('on_login_data', this.onLoginData, this);
    connectorHelper.on('on_login_data_not_protobuf', this.onLoginDataNotProtobuf, this);
    connectorHelper.on('on_login_other_data', this.onLoginOtherData, this);
    connectorHelper.on('on_user_change', this.onUserChange, this);
    connectorHelper.on('on_error_to_client', this.onErrorToClient, this);
  }

  /** The callback runs once, when the player's first data has been handed out. */
  setNotifyLoginDataCb(callback: LoginCallback): void {
    this.notifyLoginDataCb = callback;
  }

  setNotifyLoginOtherDataCb(callback: LoginCallback): void {
    this.notifyLoginOtherDataCb = callback;
  }

  onLoginData(data: Partial<LoginData>): void {
    if (Object.keys(data).length === 0) {
      logger.warn(this, '--------------on_login_data 异常，请求重发');
      return;
    }
    routeLoginData(data);
    const callback = this.notifyLoginDataCb;
    this.notifyLoginDataCb = undefined;
    callback?.();
  }

  onLoginDataNotProtobuf(data: Partial<LoginData>): void {
    if (Object.keys(data).length === 0) logger.error(this, '--------------on_login_data_not_protobuf 异常');
    else this.onLoginData(data);
  }

  onLoginOtherData(data: Partial<LoginData>): void {
    routeLoginData(data);
    const callback = this.notifyLoginOtherDataCb;
    this.notifyLoginOtherDataCb = undefined;
    callback?.();
  }

  /** Before the first data of a login there is nothing that could change. */
  onUserChange(delta: Partial<UserInfo>): void {
    const known = Invoke.userData.getUserInfo();
    if (!known.userId) return;
    noteChange(known, delta);
    const parts = withLosses(known, delta, true);
    EventManager.Event.emit(EventKeyEnum.change_userDataBefore, delta);
    Invoke.userData.setUserInfo(delta);
    routeUserData(parts, true);
    tellChange(delta);
  }

  /** An error that no request has caused. */
  onErrorToClient(error: { code: number }): void {
    logger.error(this, 'on_error_to_client', error);
    toastError(error.code);
  }
}

function tellChange(delta: Partial<UserInfo>): void {
  EventManager.Event.emit(PlayerEvent.changed, delta);
  EventManager.Event.emit(EventKeyEnum.change_userData, delta);
  tellDrawings(Object.keys(delta));
}

/** Marks what each part has lost, for stores that keep a copy: a login tells parts whole, and a change may empty them. */
const withLosses = (known: Partial<UserInfo>, told: Partial<UserInfo>, isChange: boolean): Partial<UserInfo> =>
  mapValues(told, (part, key) => {
    const was: unknown = known[key];
    const isWhole = part === DELETED || (isPlainObject(part) && (!isChange || isEmptyObject(part)));
    return isWhole && isPlainObject(was) ? { ...mapValues(was, () => DELETED), ...Object(part) } : part;
  });

onLoginData('userData', (record) => {
  const known = Invoke.userData.getUserInfo();
  const missed = keepMissed(known, record, tellChange);
  const parts = withLosses(known, record, false);
  if (known.userId) EventManager.Event.emit(EventKeyEnum.change_userDataBefore, missed);
  Invoke.userData.setUserInfo(record, false);
  routeUserData(parts, false);
  EventManager.Event.emit(EventKeyEnum.notify_updateThreadProgress);
});

export const netGameDataHelper = new NetGameDataHelper();
