import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex, rgba } from '@/engine';
import { tween } from '@/engine/tween';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { tellUnits } from '@/units/unitNews';
import '../data/CardManager';
import { fetterHelper } from './fetterHelper';

const [BRIGHT, DIM] = [rgba(255, 255, 255), rgba(80, 80, 80)];
const [WHITE, GREY] = [hex('#FFFFFF'), hex('#7b7b7b')];

/** A unit of a bond, which the player activates once it is owned. */
@component('fetterItem')
export class fetterItem extends Diza {
  private heroId = 0;

  /** To be given before the cell starts. */
  setData(heroId: number): void {
    this.heroId = heroId;
  }

  start(): void {
    this.updateUI(true);
  }

  updateUI(isEntrance = false): void {
    if (!this.isStarted || !this.heroId) return;
    const { heroId } = this;
    const { Card, Loader } = Invoke;
    const ui = this.$ui;
    const isActive = fetterHelper.activeOf([heroId]).length > 0;
    ui._imgActive.active = ui._titleActive.active = isActive;
    ui._imgInactive.active = ui._titleInactive.active = !isActive;
    ui._labName.$i18nLabel.init(Card.GetNameById(heroId));
    ui._labModel.$i18nLabel.init(Card.GetModelDesById(heroId));
    ui._labModel.$Label.color = isActive ? WHITE : GREY;
    ui._btnActive.active = fetterHelper.waitingOf([heroId]).length > 0;
    Loader.loadSpriteFrame(`$bundleRes/public/heroPictureFetter/${heroId}`, ui._imgHero.$Sprite);
    ui._imgHero.$Sprite.color = isActive ? BRIGHT : DIM;
    if (!isEntrance) return;
    for (const picture of [ui._imgActive, ui._imgInactive]) {
      picture.scaleY = 0;
      tween(picture).to(0.3, { scaleY: 1 }).start();
    }
  }

  _onBtnActiveTouchEnd(): void {
    fetterHelper.active(this.heroId, () => {
      Invoke.Event.emit(EventKeyEnum.FETTERPREFAB, 'updateShowFetterHero');
      tellUnits('getHeroBaseData');
      fetterHelper.receiveOf(this.heroId);
      TooltipText.i18nShow('6_fetter_10013');
    });
  }
}
