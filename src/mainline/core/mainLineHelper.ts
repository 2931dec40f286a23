import { Invoke } from '@/core/services';
import { onLogin } from '@/net/loginSteps';
import type { ThreadData } from './mainLineData';
import './mainLineData';

/** The requests of the main line. */
export class mainLineHelper {
  static getList(callback: (model: ThreadData) => void, target?: unknown): void {
    Invoke.Net.request<{ model: ThreadData }>('game.threadHandler.getList', {}, ({ code, result }) => {
      if (code === 200 && result) callback.call(target, result.model);
    });
  }
}

onLogin('MAINLINE', 3, (done) => {
  mainLineHelper.getList((model) => {
    Invoke.mainLineData.setMainLineInfo(model);
    done();
  });
});
