/*
 * Shows one collected unit at a time and lets the player raise it or page to its neighbours. Each
 * redraw works out from the list given at opening which units are owned and which can rise, and
 * from that what the main button does. A level-up goes to the server through handbookHelper; its
 * reply is announced as HANDBOOK_LEVUP, which redraws this popup and the other views that listen.
 */
import '@/core/AudioMgr';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { musicType } from '@/core/SoundsType';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/player/attrLine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { playOnce } from '@/ui/motion/playOnce';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { PopupView } from '@/ui/screens/Popup';
import { UIHelper } from '@/ui/UIHelper';
import { showLevelBar } from '@/ui/widgets/levelBar';
import { albumRow, canRise, collectedOf, nextLevelOf, sortCollection } from './collection';
import { handbookHelper } from './handbookHelper';

declare module '@/core/EventManager' {
  interface EventArgs {
    /**
     * Carries the unit that rose, so that a view of a single unit can ignore the others.
     */
    [EventKeyEnum.HANDBOOK_LEVUP]: [id: number];
  }
}

declare module '../data/CardManager' {
  interface HeroRow {
    /** The points that each further copy of the unit brings. */
    Index_exp: number;
  }
}

/** What the button does: nothing at the top, and while points are missing it leads to a unit that is ready. */
type Action = 'none' | 'raise' | 'activate' | 'wait' | 'next';

const ART = '$bundleRes/public/';
const BONUSES = { atk: 'add_atk', def: 'add_def', hp_max: 'add_hp' } as const;
const RAISE = '1_tactics_10007';
const ACTIVATE = '11_handbook6';
const PRESS_SECONDS = 0.2;

/** A unit's level in the collection, what it adds to all units, and the way to the next one. */
@component('handbookHerosPrefab')
export class handbookHerosPrefab extends PopupView<number> {
  /** The units of the list that the player has met, and those of them that can rise. */
  private owned: readonly number[] = [];
  /**
   * Sorted, because its first entry is where the button leads when the shown unit cannot rise.
   */
  private ready: readonly number[] = [];
  private action: Action = 'none';
  /**
   * True for a moment after a tap on the main button, so that a quick second tap is dropped.
   */
  private isPressed = false;

  start(): void {
    // Hears this popup's own level-ups too: rise() does not redraw anything itself but relies on
    // this listener.
    Invoke.Event.on(EventKeyEnum.HANDBOOK_LEVUP, (id) => id === this.data && this.updateUI(), this);
    super.start();
  }

  protected show(id: number): void {
    this.owned = this.datas.filter((one) => Invoke.handbookData.getHandBookState(one) !== 0);
    this.ready = sortCollection(this.owned.filter(canRise));
    // With three owned units, place 0 hides the button to the left and place 2 the one to the
    // right.
    const place = this.owned.indexOf(id);
    this.$ui._btnLast.active = place > 0;
    this.$ui._btnNext.active = place < this.owned.length - 1;
    this.showUnit(id);
    this.showLevel(id);
    this.showAction(id);
  }

  private showUnit(id: number): void {
    const { Card, Config, Loader } = Invoke;
    const { _nickName, _heroName, _job, _enermySp, _addColectNum } = this.$ui;
    _nickName.$i18nLabel.init(Card.GetNameById(id));
    _heroName.$i18nLabel.init(Card.GetNickNameById(id));
    const logo = Config.getRowAttr('heroIndex', 'id', id, 'icon');
    if (logo) Loader.loadSpriteFrame(`${ART}productLogo/${logo}`, _job.$Sprite);
    Loader.loadSpriteFrame(`${ART}heroPictureBattle/${Card.GetHeroResourceById(id)}`, _enermySp.$Sprite);
    _addColectNum.$i18nLabel.init('11_handbook4', [Config.getRowAttr('hero', 'id', id, 'Index_exp') ?? 0]);
  }

  private showLevel(id: number): void {
    const { lev, exp } = collectedOf(id) ?? { lev: 0, exp: 0 };
    const [now, next] = [albumRow(id, lev), nextLevelOf(id)];
    const { _level, _levelPersent, _progressBar } = this.$ui;
    _level.$Label.string = `${lev}`;
    // Before its first level a unit shows all that it has come to.
    const points = lev > 0 && next ? Math.min(exp, next.lev_exp) : exp;
    // At level 2 with 35 points and 30 needed, the bar gets 30 of 30; at level 0 it gets 35 of 30.
    // At the top there is no next row, so the points go in uncapped and without a goal.
    showLevelBar(_progressBar, _levelPersent, points, next?.lev_exp);
    for (const [i, [name, column]] of Object.entries(BONUSES).entries()) {
      this.$ui[`_attr${i}`].$attrLine.setData({ name, value: now?.[column] ?? 0, next: next?.[column] });
    }
  }

  private showAction(id: number): void {
    const isActive = Boolean(collectedOf(id)?.lev);
    // The top level is tested first, then the unit itself, and only then the others. A unit short
    // of points gives 'next' if some other owned unit can rise, and 'wait' if none can.
    if (!nextLevelOf(id)) this.action = 'none';
    else if (canRise(id)) this.action = isActive ? 'raise' : 'activate';
    else this.action = this.ready.length > 0 ? 'next' : 'wait';
    // Just two actions have a text of their own. 'wait' reads like the step it waits for: RAISE
    // for a unit with a level, ACTIVATE for one at level 0.
    const text = { none: 'handbook_max', next: '11_handbook5' }[this.action as string];
    this.$ui._labCollect.$i18nLabel.init(text ?? (isActive ? RAISE : ACTIVATE));
  }

  // ---- Buttons

  _onBtnCollectTouchEnd(): void {
    if (this.isPressed) return;
    this.isPressed = true;
    this.scheduleOnce(() => {
      this.isPressed = false;
    }, PRESS_SECONDS);
    // The same list goes along with the new unit, since show() derives the owned and ready units
    // from it.
    if (this.action === 'wait') TooltipText.i18nShow('11_handbook10');
    else if (this.action === 'next') this.setData(this.ready[0], 0, this.datas);
    else if (this.action !== 'none') this.rise(this.data!);
  }

  private rise(id: number): void {
    // Chosen before the request, because the event in the reply redraws the popup and may change
    // the action by the time the text is shown.
    const text = this.action === 'raise' ? '1_reversi_10035' : '11_handbook9';
    UIHelper.playAudioById(musicType.ui_hero_lvup);
    handbookHelper.levelUp(id, () => {
      // The event and the reminder go out even if the popup was closed while the request ran, as
      // other views depend on them. Only the text and the animations after the check need a living
      // popup.
      Invoke.Event.emit(EventKeyEnum.HANDBOOK_LEVUP, id);
      ReminderProxy.changeValue(Red.HANDBOOKPREFABALLNEWHERO);
      if (!this.isValid) return;
      TooltipText.i18nShow(text);
      for (const i of [0, 1, 2]) playOnce(this.$ui[`_spineAttr${i}`], 'spine/uiSpine/0055_sxsx');
    });
  }

  _onBtnLastTouchEnd(): void {
    this.step(-1);
  }

  _onBtnNextTouchEnd(): void {
    this.step(1);
  }

  private step(by: number): void {
    // Past either end the index finds nothing, and the popup stays where it is.
    const id = this.owned[this.owned.indexOf(this.data!) + by];
    if (id) this.setData(id, 0, this.datas);
  }
}
