import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/core/EventManager' {
  interface EventArgs {
    [Event.GUILD_JOIN_LEVEL]: [index: number];
    [Event.GUILD_JOIN_TYPE]: [index: number];
  }
}

declare module '@/engine/core/node' {
  interface Node {
    readonly $guildCreateItemPrefab: guildCreateItemPrefab;
  }
}

/** A choice in a drop-down: a lowest player level, or the text key of a join type. */
@component('guildCreateItemPrefab')
export class guildCreateItemPrefab extends DizaView<number | string> {
  protected show(choice: number | string): void {
    this.$ui._labChoice.$i18nLabel.init(choice);
  }

  _onTouchEnd(): void {
    Invoke.Event.emit(typeof this.data === 'number' ? Event.GUILD_JOIN_LEVEL : Event.GUILD_JOIN_TYPE, this.index);
  }
}
