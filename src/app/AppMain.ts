import '@/core/AudioMgr';
import '@/core/ConfigManager';
import '@/core/EventManager';
import '@/core/engineOptions';
import '@/core/SensitiveWordFilter';
import '@/net/HttpHelper';
import '@/net/netHelper';
import { logger } from '@/core/Logger';
import { LoaderManager } from '@/core/loader/LoaderManager';
import { Invoke } from '@/core/services';
import { Component, component, engine, type Node } from '@/engine';
import { connectorHelper } from '@/net/connectorHelper';
import { onLoginEnd } from '@/net/loginSteps';

export type SceneName = 'mainScene' | 'loginScene' | 'battleScene' | 'testScene';

declare module '@/core/services' {
  interface Services {
    getCurSceneName(): SceneName;
    setCurSceneName(name: SceneName): void;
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

let curSceneName: SceneName = 'mainScene';
Object.assign(Invoke, {
  getCurSceneName: () => curSceneName,
  setCurSceneName(name: SceneName) {
    curSceneName = name;
  },
  addCfgVersionLog() {
    logger.log('AppMain', `cfg_version: ${Invoke.Config.cfg_version}`);
  },
});
// Battles and test scenes name themselves.
engine.events.on('scene', ({ name }: Node) => {
  if (name === 'mainScene') Invoke.setCurSceneName(name);
});
onLoginEnd(() => Invoke.addCfgVersionLog());
LoaderManager.getInstance().checkNet = () => connectorHelper.checkNet();
