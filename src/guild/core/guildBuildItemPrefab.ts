import { getItems } from '@/bag/getItems';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { DizaView } from '@/ui/screens/DizaView';
import { type ActiveBox, isBoxOpen, isBoxReceived, waitingBoxes } from './activeBoxes';
import { guildHelper } from './guildHelper';

declare module '@/engine/core/node' {
  interface Node {
    readonly $guildBuildItemPrefab: guildBuildItemPrefab;
  }
}

/** A box that the guild's activity opens. A tap on an open one takes all that are open; all can tell what they hold. */
@component('guildBuildItemPrefab')
export class guildBuildItemPrefab extends DizaView<ActiveBox> {
  protected show(box: ActiveBox): void {
    const { _labNeed, _tick, _red, _halo } = this.$ui;
    const isReceived = isBoxReceived(box);
    _labNeed.$Label.string = `${box.need}`;
    _tick.active = isReceived;
    _red.active = _halo.active = isBoxOpen(box) && !isReceived;
  }

  _onBtnBoxTouchEnd(): void {
    const box = this.data!;
    if (!isBoxOpen(box)) this._onBtnInfoTouchEnd();
    else if (!isBoxReceived(box)) this.receive();
  }

  _onBtnInfoTouchEnd(): void {
    Invoke.Event.emit(Event.PVEMF_CLOSE_REWARD, { index: this.index, obj: this.node });
  }

  private receive(): void {
    guildHelper.receiveGuildActive({ idArr: waitingBoxes() }, ({ result }) => {
      if (!result) return;
      getItems.show({ getItemList: result.rewards });
      ReminderProxy.changeValue(Red.GuildActiveBox);
      Invoke.Event.emit(Event.GUILD_UPDATE_FLAG);
    });
  }
}
