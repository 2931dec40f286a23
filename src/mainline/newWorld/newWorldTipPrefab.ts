import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import '../core/principalLineManager';
import type { mainLinePrefab } from '../screens/mainLinePrefab';
import { layMap } from '../screens/mapPicture';
import { chapterTitleOf } from './chapterTitleOf';

const MAP = 'mainScene/prefabs/mainLinePrefab/mainLinePrefab';

/** Presents a chapter that has just opened. */
@component('newWorldTipPrefab')
export class newWorldTipPrefab extends Diza {
  private chapterId = 0;
  private newworldObj?: object;

  setData(chapterId?: number, newworldObj?: object): void {
    this.chapterId = chapterId ?? 0;
    this.newworldObj = newworldObj;
  }

  start(): void {
    const { _title, _people, _node_mapPic } = this.$ui;
    this.chapterId ||= Invoke.PrincipalLineMgr.GetCurChapterLev()[0];
    _title.$i18nLabel.init(...chapterTitleOf(this.chapterId));
    const people = `mainScene/img/tradePrefab/people/${Invoke.userData.getUserInfo().gender}`;
    Invoke.Loader.loadSpriteFrame(people, _people.$Sprite);
    tween(_people).delay(0.3).to(0.8, { x: 0, y: 0 }).start();
    layMap(_node_mapPic, this.chapterId, 1, () => {});
  }

  _onCancelTouchEnd(): void {
    openScreen<mainLinePrefab>(MAP, 'TopFullScreen', this.chapterId, this.newworldObj);
    this.node.destroy();
  }

  _onBgTouchEnd(): void {
    this.node.destroy();
  }
}
