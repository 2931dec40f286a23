/*
 * Shows a unit's picture on one side for a fixed time. The event starts several things that run
 * side by side: the timer that hides the root, the loading of the picture, two spines that wait
 * for each other, and a mask that drifts and fades. A second event for the same side starts them
 * afresh.
 */
import { after, run } from '@/battle/play/pace';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { musicType } from '@/core/SoundsType';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import { UIHelper } from '@/ui/UIHelper';
import { CutIn } from './CutIn';

const SHOWN = 1;
const DRIFT = { way: 32, seconds: 0.567 };
const FADE = 0.2;

/** The unit that uses its best skill. */
@component('battleHeroEffect')
export class battleHeroEffect extends CutIn {
  start(): void {
    Invoke.Event.on(Event.battle3d_playHeroEffect, this.onEventPlayHeroEffect, this);
  }

  private onEventPlayHeroEffect(teamId: number, spineName: string): void {
    const root = this.of('_root', teamId);
    stopTweens(root);
    root.active = true;
    after(root, SHOWN, () => {
      root.active = false;
    });
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/heroPictureBattle/${spineName}`, this.of('_spr', teamId).$Sprite);
    this.playTogether(teamId);
    this.drift(teamId);
    if (teamId === 1) UIHelper.playAudioById(musicType.battle_skill_big);
  }

  /** What is before and behind the unit begins once both are there. */
  private playTogether(teamId: number): void {
    let missing = 2;
    const loaded = (): void => {
      // The array is read only when the second spine reports, so that must come after `spines` is
      // assigned. If one never reports, neither begins.
      if (--missing === 0) for (const spine of spines) this.playSpine(spine);
    };
    const spines = [
      this.makeSpine(this.of('_spine', teamId), 'spine/uiSpine/0003_jncc', loaded),
      this.makeSpine(this.of('_spine1', teamId), 'spine/uiSpine/0001_jncc', loaded),
    ];
  }

  private drift(teamId: number): void {
    const mask = this.of('_mask', teamId);
    const { x, y } = this.placeOf(mask);
    stopTweens(mask);
    // The last run left the mask 32 further right and invisible, so place and opacity are both put
    // back.
    mask.setPosition(x, y, 0);
    mask.opacity = 255;
    // Takes 0.567 + 0.2 = 0.767 seconds.
    run(
      tween(mask)
        .to(DRIFT.seconds, { x: x + DRIFT.way }, 'fade')
        .to(FADE, { opacity: 0 }, 'fade'),
    );
  }
}
