/*
 * Fills the cards of the screen from a table once, when it starts, and calls for the list of modes
 * at that moment and again whenever the end of a battle is announced.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { musicType } from '@/core/SoundsType';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { FullScreen } from '@/ui/screens/FullScreen';
import { UIHelper } from '@/ui/UIHelper';
import { HUB_CARDS } from './hubCards';
import './pveForeverItem';
import { pveHelper } from './pveHelper';

const NEWS = 'mainScene/prefabs/chatPrefab/noticeNewsPrefab';

/** The hub of all modes in which the player fights the computer. */
@component('pvePrefab')
export class pvePrefab extends FullScreen {
  start(): void {
    Invoke.Event.on(EventKeyEnum.endBattle_callback, this.requestPveList, this);
    this.requestPveList();
    // The keys of `HUB_CARDS` double as node names in `$ui`, so a key and its node have to be
    // renamed together.
    for (const [node, card] of Object.entries(HUB_CARDS)) this.$ui[node].$pveForeverItem.setData(card);
    Invoke.Loader.loadPrefab(NEWS, this.node);
    UIHelper.addButtonClickSound(this.$ui._btnBack, musicType.btn_return);
  }

  private requestPveList(): void {
    pveHelper.getList();
  }
}
