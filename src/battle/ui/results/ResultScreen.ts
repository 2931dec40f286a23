import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { BattleStateMgr } from '@/battle/BattleStateMgr';
import type { musicType } from '@/core/SoundsType';
import { Invoke } from '@/core/services';
import { getWaitParent } from '@/core/waits';
import type { Node } from '@/engine';
import { isCovered } from '@/engine/input/hit';
import { tween } from '@/engine/tween';
import '@/units/data/CardManager';
import { Diza } from '@/ui/screens/Diza';
import { UIHelper } from '@/ui/UIHelper';

/** Seconds until a result goes by itself. */
const SECONDS = 8;
const SLIDE = 500;

/** The base of the screens that follow a battle. Pop-ups wait while one of them shows. */
export abstract class ResultScreen extends Diza {
  protected abstract readonly sound: musicType;
  private tick: (() => void) | null = null;

  /** By its `start`, pop-ups have already seen that the battle is over. */
  onLoad(): void {
    BattleStateMgr.setShowEndInterface(true);
  }

  start(): void {
    UIHelper.playAudioById(this.sound);
    this.updateUI();
  }

  onDestroy(): void {
    BattleStateMgr.setShowEndInterface(false);
  }

  /** Shows everything, if it is there already. */
  protected abstract updateUI(): void;

  protected showTitle(mapId: string): void {
    BattleInfoMgr.setBattleNameByMapId(this.$ui._labName.$i18nLabel, mapId);
  }

  /** The word that stands over everything lights up, and goes on to glow. */
  protected playTitle(spine: Node): void {
    const { $Skeleton } = spine;
    $Skeleton.setAnimation(0, 'start', false);
    $Skeleton.addAnimation(0, 'stand', true);
  }

  /** The best unit comes in from the left, and then its badge. */
  protected showBest(pictureId: number | string | null, badge: Node): void {
    const { _heroPicture } = this.$ui;
    _heroPicture.active = badge.active = pictureId !== null;
    if (pictureId === null) return;
    const picture = Invoke.Card.GetHeroResourceById(pictureId);
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/heroPictureBattle/${picture}`, _heroPicture.$Sprite);
    const { x } = _heroPicture;
    _heroPicture.x = x - SLIDE;
    _heroPicture.opacity = 255;
    tween(_heroPicture).to(0.5, { x }, 'fade').start();
    badge.opacity = 0;
    badge.setScale(2, 2, 2);
    tween(badge).delay(0.5).to(0.4, { opacity: 255, scale: 1 }, 'fade').start();
  }

  protected fadeIn(node: Node, delay: number): void {
    node.opacity = 0;
    tween(node).delay(delay).to(0.3, { opacity: 255 }).start();
  }

  // ---- The timed close

  /** Counts down on a label, and then goes on. */
  protected startCountdown(label: Node, ended: () => void, key = '3_battleEnd9', seconds = SECONDS): void {
    this.stopCountdown();
    let left = seconds;
    label.active = true;
    label.$i18nLabel.init(key, [left]);
    this.tick = () => {
      // The player reads what lies over the result, or can't choose yet.
      if (isCovered(label) || getWaitParent()?.active) return;
      left--;
      label.$i18nLabel.init(key, [left]);
      if (left > 0) return;
      this.stopCountdown();
      ended();
    };
    this.schedule(this.tick, 1);
  }

  protected stopCountdown(): void {
    if (this.tick) this.unschedule(this.tick);
    this.tick = null;
  }
}
