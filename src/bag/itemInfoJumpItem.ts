import { EventKeyEnum } from '@/core/EventKeyEnum';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { JumpManager } from '@/player/JumpManager';
import { DizaView } from '@/ui/screens/DizaView';

type Detour = (itemId: number) => boolean;
const detours = new Map<number, Detour>();

/**
 * Leads from some items to a better place than the jump's, such as from the tickets of a draw to that very draw; says
 * whether it did:
 *
 *     detourItemJump(42, (itemId) => openDrawThatTakes(itemId));
 */
export function detourItemJump(jumpId: number, detour: Detour): void {
  detours.set(jumpId, detour);
}

/** A place where an item can be got; a tap leads there. */
@component('itemInfoJumpItem')
export class itemInfoJumpItem extends DizaView<number, { itemId?: number }> {
  protected show(jumpId: number): void {
    const { Config, Loader } = Invoke;
    const icon = Config.getRowAttr('jump', 'id', jumpId, 'icon');
    if (icon) Loader.loadSpriteFrame(`$bundleRes/public/img/jumpIcon/${icon}`, this.$ui._icon.$Sprite);
    this.$ui._labName.$i18nLabel.init(Config.getRowAttr('jump', 'id', jumpId, 'name') ?? '');
  }

  _onTouchEnd(): void {
    const jumpId = this.data;
    if (!jumpId) return;
    logger.log('itemInfoJumpItem', `jumpId= ${jumpId}`);
    const itemId = this.other?.itemId;
    if (!itemId || !detours.get(jumpId)?.(itemId)) JumpManager.jump(jumpId);
    Invoke.Event.emit(EventKeyEnum.itemInfoOther_close);
  }
}
