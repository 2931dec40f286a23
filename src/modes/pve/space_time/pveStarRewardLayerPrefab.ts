import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import { DizaView } from '@/ui/screens/DizaView';
import { nodes } from '@/ui/screens/nodes';
import { openScreen } from '@/ui/screens/openScreen';
import { BandState, pveForgottenLandHelper as land } from '../forgotten_land/pveForgottenLandHelper';
import type { pveForgottenLandStarReward } from '../forgotten_land/pveForgottenLandStarReward';

declare module '@/engine/core/node' {
  interface Node {
    readonly $pveStarRewardLayerPrefab: pveStarRewardLayerPrefab;
    readonly $pveStarRewardItemPrefab: pveStarRewardItemPrefab;
  }
}

const ALL = 30;
const BAND = 10;
const REWARDS = 'mainScene/prefabs/pveForgottenLand/pveForgottenLandStarReward';
const BOXES = 'mainScene/img/pveForgottenLand/box_';
const [REACHED, AHEAD] = [hex('#FFEA00'), hex('#fefefe')];

/** The stars of a chapter on their way to three boxes; a tap shows what is in them. */
@component('pveStarRewardLayerPrefab')
export class pveStarRewardLayerPrefab extends DizaView<{ chapter_id: number }> {
  protected show({ chapter_id }: { chapter_id: number }): void {
    const stars = land.getStarByChapterId(chapter_id);
    this.$ui._level.$Label.string = `${stars}`;
    this.$ui._barExp1.$ProgressBar.progress = stars / ALL;
    nodes(this.$ui, '_box', 3, 1).forEach((box, i) => {
      const star_num = BAND * (i + 1);
      const state = land.getStarRewardByChapterId(chapter_id, star_num);
      box.$pveStarRewardItemPrefab.setData({ star_num, state });
    });
  }

  _onBtnClickTouchEnd(): void {
    if (this.data) openScreen<pveForgottenLandStarReward>(REWARDS, 'Canvas', { chapter_id: this.data.chapter_id });
  }
}

/** A box for so many stars; it shakes while it waits to be opened. */
@component('pveStarRewardItemPrefab')
export class pveStarRewardItemPrefab extends DizaView<{ star_num: number; state: BandState }> {
  protected show({ star_num, state }: { star_num: number; state: BandState }): void {
    const { _gou, _ani, _level, _box } = this.$ui;
    _gou.active = state === BandState.claimed;
    _ani.active = state === BandState.claimable;
    _level.$Label.string = `${star_num}`;
    _level.$Label.color = state === BandState.unreached ? AHEAD : REACHED;
    Invoke.Loader.loadSpriteFrame(BOXES + star_num / BAND, _box.$Sprite);
    stopTweens(_box);
    _box.angle = 0;
    if (_ani.active) this.shake();
  }

  private shake(): void {
    tween(this.$ui._box)
      .to(0.1, { angle: 3 })
      .to(0.2, { angle: -3 })
      .to(0.1, { angle: 0 })
      .delay(0.2)
      .forever()
      .start();
  }
}
