import '@/core/AudioMgr';
import '@/core/ConfigManager';
import '@/core/EventManager';
import '@/core/engineOptions';
import '@/core/SensitiveWordFilter';
import '@/core/sceneName';
import '@/core/http/HttpHelper';
import '@/net/netHelper';
import './possessions';
import { logger } from '@/core/Logger';
import { LoaderManager } from '@/core/loader/LoaderManager';
import { Invoke } from '@/core/services';
import { Component, component, engine } from '@/engine';
import { connectorHelper } from '@/net/connectorHelper';
import { onLoginEnd } from '@/net/loginSteps';

declare module '@/core/services' {
  interface Services {
    /** Notes in the log which configuration a login played with. */
    addCfgVersionLog(): void;
  }
}

/** Frames per second of the three classes of device. */
export enum FrameRate {
  low = 25,
  mid = 45,
  height = 60,
}

/** The application root: `AppMain.Invoke` reaches every manager and store. */
@component('AppMain')
export class AppMain extends Component {
  static readonly Invoke = Invoke;
  static _appStart: unknown = null;
}

Invoke.addCfgVersionLog = () => logger.log('AppMain', `cfg_version: ${Invoke.Config.cfg_version}`);
onLoginEnd(() => Invoke.addCfgVersionLog());
LoaderManager.getInstance().checkNet = () => connectorHelper.checkNet();
// Devices that sleep, or change from one network to the other, lose the connection without a word.
engine.events.on('hidden', () => connectorHelper.sleep());
engine.events.on('shown', () => connectorHelper.wake());
engine.events.on('online', () => connectorHelper.lookAgain());
