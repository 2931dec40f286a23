import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { tween } from '@/engine/tween';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { Diza } from '@/ui/screens/Diza';
import '../data/CardManager';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.OpenCardDetails]: [index: number];
  }
}

interface ShownUnit {
  id: number;
  idAlias?: string;
  /** That of the tables unless given. */
  star?: number;
}

const ART = '$bundleRes/public/';
const GLOW = 'spine/uiSpine/0060_zhjs';
/** The rarities from which the back glows, and from which the card opens more splendidly. */
const [GLOWING, SPLENDID] = [3, 5];

const REDS = [
  Red.HeroWearSkinByHeroIdAlias,
  Red.MainHeroLevelUpByHeroIdAlias,
  Red.MainHeroStepUpByHeroIdAlias,
  Red.MainHeroStarUpByHeroIdAlias,
  Red.MainHeroEquipByHeroIdAlias,
  Red.MainHeroChipByHeroIdAlias,
];

/** A unit on a large card, which springs open. */
@component('cardItem')
export class cardItem extends Diza {
  private data: ShownUnit | null = null;
  private index: number | null = null;
  private showsRed = false;

  setData(data: ShownUnit | null, index: number | null = null): void {
    [this.data, this.index] = [data, index];
    if (this.isStarted) this.updateUI();
  }

  /** From now on the red dot tells what there is to do for the unit. */
  checkMainHeroRed(): void {
    this.showsRed = true;
    if (this.isStarted) this.refreshReminder(this.data?.idAlias);
  }

  refreshReminder(idAlias?: string): void {
    const { $Reminder } = this.$ui._red;
    if (idAlias) $Reminder.refreshReminder(REDS, idAlias);
    else $Reminder.removeReminder();
  }

  start(): void {
    const { _rankBg, _frame, _back, _info } = this.$ui;
    for (const node of [_rankBg, _frame, _back, _info]) node.active = false;
    this.updateUI();
  }

  private updateUI(): void {
    this.refreshReminder(this.showsRed ? this.data?.idAlias : undefined);
    if (!this.data) return;
    const { id } = this.data;
    this.data.star ||= Invoke.Card.GetStarById(id);
    this.$ui._starsPrefab.$starsPrefab.setStar(this.data.star);
    this.showArt(id);
    this.close();
    this.open(Invoke.Card.GetRarityById(id));
  }

  private showArt(id: number): void {
    const { Card, Loader } = Invoke;
    const { _race, _color, _grade, _back, _frame, _hero } = this.$ui;
    const rarity = Card.GetRarityById(id);
    Loader.loadSpriteFrame(`${ART}preload/race/${Card.GetRaceById(id)}`, _race.$Sprite);
    Loader.loadSpriteFrame(`${ART}preload/drawCard/card_bottom_${rarity}`, _color.$Sprite);
    Loader.loadSpriteFrame(`${ART}preload/card/img_grade_${rarity}`, _grade.$Sprite);
    Loader.loadSpriteFrame(`${ART}preload/drawCard/card_di_${rarity}`, _back.$Sprite);
    Loader.loadSpriteFrame(`${ART}preload/drawCard/card_bg_${rarity}`, _frame.$Sprite);
    Loader.loadSpriteFrame(`${ART}heroDraw/${Card.GetHeroResourceById(id)}`, _hero.$Sprite);
  }

  private close(): void {
    const { _frame, _back, _hero, _info, _glow } = this.$ui;
    for (const node of [_frame, _back, _info, _glow]) node.active = false;
    _frame.setScale(0.1, 0.47, 1);
    _back.setScale(0.21, 1, 1);
    _info.setScale(1.12, 1, 1);
    _info.opacity = 42;
    _hero.opacity = 0;
  }

  private open(rarity: number): void {
    const { $Skeleton } = this.$ui._card;
    $Skeleton.setAnimation(0, rarity >= SPLENDID ? 'run2' : 'run1', false);
    $Skeleton.onEvent = (_entry, event) => {
      if (event.name === 'show' && this.isValid) this.unfold(rarity);
    };
  }

  private unfold(rarity: number): void {
    const { _frame, _back, _hero, _info, _glow } = this.$ui;
    _frame.active = true;
    tween(_frame).to(0.16, { scale: 1.23 }).to(0.04, { scaleX: 1.03, scaleY: 1.11 }).to(0.04, { scale: 1 }).start();
    tween(_hero).delay(0.16).to(0.2, { opacity: 255 }).start();
    const show = (node: typeof _back) => () => {
      node.active = true;
    };
    tween(_back).delay(0.04).call(show(_back)).to(0.08, { scaleX: 0.9 }).to(0.04, { scale: 1 }).start();
    tween(_info).delay(0.08).call(show(_info)).to(0.04, { scale: 1 }).start();
    tween(_info).delay(0.08).to(0.12, { opacity: 255 }).start();
    if (rarity < GLOWING) return;
    _glow.active = true;
    _glow.setScale(0, 0, 1);
    tween(_glow)
      .delay(0.04)
      .call(() => _glow.setScale(0.21, 1, 1))
      .to(0.08, { scaleX: 0.9 })
      .to(0.04, { scale: 1 })
      .start();
    Invoke.Loader.loadSpineSkeleton(GLOW, _glow.$Skeleton, () =>
      _glow.$Skeleton.setAnimation(0, rarity === SPLENDID ? 'stand2' : 'stand1', true),
    );
  }

  _onTouchEnd(): void {
    if (typeof this.index === 'number') Invoke.Event.emit(EventKeyEnum.OpenCardDetails, this.index);
  }
}
