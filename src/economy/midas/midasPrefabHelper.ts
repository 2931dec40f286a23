import { Invoke } from '@/core/services';
import { afterLogin } from '@/net/loginSteps';
import { UnlockManager } from '@/player/UnlockManager';
import { openWanted } from '@/ui/openScreen';

const EXCHANGE = 1013;

/** The exchange of diamonds for gold. */
export class midasPrefabHelper {
  /** Has the server count the exchanges anew; what changed comes with the player record. */
  static flush(done?: () => void): void {
    Invoke.Net.request('game.midasHandler.flush', {}, ({ code }) => {
      if (code === 200) done?.();
    });
  }

  static openExchange(): void {
    if (!UnlockManager.getInstance().isUnlockOrTip(EXCHANGE)) return;
    midasPrefabHelper.flush(() => openWanted('mainScene/prefabs/midasPrefab/midasPrefab', 'Canvas'));
  }
}

afterLogin(13, () => midasPrefabHelper.flush());
