/*
 * Draws one tab of the notice board and reports a tap through the callback that the list passes
 * along with the current index. A tap doesn't change the look of the tab here; the board switches
 * the page and refreshes the list with the new index.
 */
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import type { Notice } from './noticeBoardHelper';

export type NoticeTab = Required<Notice>;

interface Tabs {
  curIndex: number;
  /** Switches to another tab. */
  cb(index: number): void;
}

const CURRENT = hex('#ffffff');
const OTHER = hex('#415168');

/** The tab of one notice. */
@component('noticePrefabTab')
export class noticePrefabTab extends DizaView<NoticeTab, Tabs> {
  protected show({ title, imgTab, c_new }: NoticeTab): void {
    const { _img0, _img1, _title, _new } = this.$ui;
    const isCurrent = this.index === this.other?.curIndex;
    // The number 2 and the text '2' both pass the check; a value outside 1 to 3 falls back to set
    // 1.
    const set = ['1', '2', '3'].includes(String(imgTab)) ? imgTab : 1;
    _img0.active = !isCurrent;
    _img1.active = isCurrent;
    Invoke.Loader.loadSpriteFrame(`mainScene/img/noticePrefab/board${set}_0`, _img0.$Sprite);
    Invoke.Loader.loadSpriteFrame(`mainScene/img/noticePrefab/board${set}_1`, _img1.$Sprite);
    _title.$Label.string = title;
    _title.$Label.color = isCurrent ? CURRENT : OTHER;
    _new.active = c_new;
  }

  _onBtnTouchEnd(): void {
    this.other?.cb(this.index);
  }
}
