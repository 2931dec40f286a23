import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { RankScore } from '@/rankings/rankWidgets';
import { DizaView } from '@/ui/screens/DizaView';
import { pveMineCfgMgr } from './pveMineCfgMgr';

/** What a player has won in the mine, in one of two looks: the icon stands beside the figure or above it. */
@component('rankValuePveMine')
export class rankValuePveMine extends DizaView<RankScore> {
  protected show({ entry, style = 0 }: RankScore): void {
    const { _layoutStyle0, _layoutStyle1, _imgIcon, _imgIcon1, _labValue, _labValue1 } = this.$ui;
    _layoutStyle0.active = style === 0;
    _layoutStyle1.active = style !== 0;
    for (const icon of [_imgIcon, _imgIcon1])
      Invoke.Loader.loadSpriteFrame(pveMineCfgMgr.getItemMinPath(), icon.$Sprite);
    _labValue.$Label.string = _labValue1.$Label.string = `${entry.integral}`;
  }
}
