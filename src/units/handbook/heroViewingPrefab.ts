import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import '../data/CardManager';
import { showPortrait } from '../cells/showPortrait';
import './handbookData';

const ART = '$bundleRes/public/';
/** Which of the atlas's texts stands beside the picture. */
const TEXT = 6;

/** A unit's art on the whole screen; the writing can be hidden. */
@component('heroViewingPrefab')
export class heroViewingPrefab extends Diza {
  private heroId = 0;
  private skin = 0;

  /** To be given before the viewer starts. */
  setData(heroId: number, skin = 0): void {
    [this.heroId, this.skin] = [heroId, skin];
  }

  start(): void {
    this.fitScreenDigging(this.$ui._ui);
    const { Card, Loader, Config } = Invoke;
    const { _imgIcon, _labName, _labNickName, _txtDesc } = this.$ui;
    const row = Config.getRowInfo('heroIndex', 'id', this.heroId);
    if (row) {
      Loader.loadSpriteFrame(`${ART}productLogo/${row.icon}`, _imgIcon.$Sprite);
      _txtDesc.$i18nLabel.init(row.desctext.split(',')[TEXT] ?? '');
    }
    _labName.$i18nLabel.init(Card.GetNameById(this.heroId));
    _labNickName.$i18nLabel.init(Card.GetNickNameById(this.heroId));
    showPortrait(this.skin || this.heroId, this.$ui._lihuiSpine, this.$ui._imgHeroStand);
  }

  private showWriting(isShown: boolean): void {
    this.$ui._ui.active = this.$ui._top.active = isShown;
  }

  _onBtnViewTouchEnd(): void {
    this.showWriting(false);
  }

  _onMaskTouchEnd(): void {
    if (!this.$ui._ui.active) this.showWriting(true);
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}
