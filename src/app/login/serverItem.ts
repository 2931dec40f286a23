/*
 * Draws one server row and turns a tap on it into the current choice. The status decides the tag,
 * background and name colour, while the role mark and a missing name are looked up by game id. A
 * tap stores the id and then announces it, and the open server list closes on that event.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { component, rgba } from '@/engine';
import { type ServerEntry, ServerStatus, serverListHelper } from '@/net/login/serverListHelper';
import { showServerTag } from '@/net/login/serverTags';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.ServerSelect]: [gameId: number];
  }
}

const BLACK = rgba(0, 0, 0);
const GREY = rgba(123, 123, 123);

/** One game server to choose. */
@component('serverItem')
export class serverItem extends DizaView<ServerEntry> {
  protected show({ gameId, status, newServerTag, aliasName }: ServerEntry): void {
    const { $ui } = this;
    // Every other status, `NOT_OPEN` included, gets the normal background and a black name.
    const isDown = status === ServerStatus.MAINTAIN;
    showServerTag(status, $ui._imgTagFull, $ui._imgTagFluent, $ui._imgTagMaintain);
    $ui._imgTagNew.active = Boolean(newServerTag);
    $ui._imgServerBg_0.active = isDown;
    $ui._imgServerBg_1.active = !isDown;
    $ui._img_register.active = serverListHelper.isCreateRole(gameId);
    $ui._labName.$Label.color = isDown ? GREY : BLACK;
    $ui._labName.$i18nLabel.string = aliasName || serverListHelper.getServerNameById(gameId);
  }

  _onTouchEnd(): void {
    if (!this.data) return;
    // Stored before the event, so a listener that asks for the current server already gets this
    // one.
    serverListHelper.setCurSelectGameId(this.data.gameId);
    EventManager.Event.emit(EventKeyEnum.ServerSelect, this.data.gameId);
  }
}
