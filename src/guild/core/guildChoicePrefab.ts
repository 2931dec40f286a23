import { component, view } from '@/engine';
import { tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import { enterWhenJoined } from './joined';

const FOLDER = 'mainScene/prefabs/guildPrefab/';

/** Asks a player without a guild whether to join one or to found one. */
@component('guildChoicePrefab')
export class guildChoicePrefab extends Diza {
  start(): void {
    enterWhenJoined(this);
    for (const [node, away] of this.away) {
      const { x } = node;
      Object.assign(node, away);
      tween(node).to(0.3, { x, opacity: 255 }).start();
    }
  }

  private get away() {
    const { _btnJoin, _btnCreate } = this.$ui;
    const edge = view.width / 2;
    return [
      [_btnJoin, { x: -edge - 0.6 * _btnJoin.width, opacity: 0 }],
      [_btnCreate, { x: edge + 0.6 * _btnCreate.width, opacity: 0 }],
    ] as const;
  }

  _onBtnJoinTouchEnd(): void {
    openScreen(`${FOLDER}guildListPrefab`, 'Canvas');
  }

  _onBtnCreateTouchEnd(): void {
    openScreen(`${FOLDER}guildCreatePrefab`, 'Canvas');
  }

  _onBtnCloseTouchEnd(): void {
    for (const [node, away] of this.away) tween(node).to(0.1, away).start();
    this.scheduleOnce(() => this.node.destroy(), 0.1);
  }
}
