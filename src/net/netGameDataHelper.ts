import { logger } from '@/core/Logger';
import { connectorHelper } from './connectorHelper';
import { type LoginData, routeLoginData } from './loginData';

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
}

export const netGameDataHelper = new NetGameDataHelper();
