/*
 * Draws a tactic as an icon with its name, level, lock and selection, and plays its entrance.
 * `setItemId` leads to `updateIcon`, which puts the icon back to locked and unselected, so the
 * real states must be set after it with `isActiveTactics` and `selectedTacticsIcon`. The entrance
 * works on opacity and rotation, apart from those states.
 */
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';

declare module '@/engine/core/node' {
  interface Node {
    readonly $carrierIconTactics: carrierIconTactics;
  }
}

const SELECTED = hex('#000000');
const OTHERS = hex('#FFFFFF');
const TURN = 0.3;

/** A tactic in the ring of the tactics screen. */
@component('carrierIconTactics')
export class carrierIconTactics extends Diza {
  static readonly settings = ['showRedPoint'];

  showRedPoint = false;
  private tacticsId = 0;
  private animate = false;

  setItemId(id: number, animate = false): void {
    this.tacticsId = id;
    this.animate = animate;
    this.updateIcon();
  }

  getItemId(): number {
    return this.tacticsId;
  }

  updateIcon(): void {
    const picture = `$bundleRes/public/img/tacticsIcon/tactics_ext${this.tacticsId}`;
    Invoke.Loader.loadSpriteFrame(picture, this.$ui._img_icon.$Sprite);
    this.updateLev();
    this.useScienceIcon(false);
    this.isActiveTactics(false);
    this.selectedTacticsIcon(false);
    if (this.animate) this.showPageAnimate();
  }

  /** The name, followed by the level of an unlocked tactic. */
  updateLev(): void {
    const { tacticsId } = this;
    // Id 0 stands for no tactic yet; the label keeps its text.
    if (!tacticsId) return;
    const name = Invoke.Config.getRowAttr('tactics', 'id', tacticsId, 'name');
    const level = Invoke.carrierData.getTacticsLevel(tacticsId);
    // A tactic with a level gets a function, which looks the name up anew at each call; one at
    // level 0 gets the bare key.
    this.$ui._txt_carrierTacName_lb.$i18nLabel.string = level
      ? () => `${Invoke.i18n._getLabel(name)} Lv.${level}`
      : name;
  }

  useScienceIcon(show: boolean): void {
    this.$ui._txt_carrierTip_lb.active = this.$ui._img_science_bg_sm.active = show;
  }

  isActiveTactics(unlocked: boolean): void {
    this.$ui._img_bg_rhombus.active = this.$ui._img_science_lock.active = !unlocked;
  }

  selectedTacticsIcon(selected: boolean): void {
    const { _img_carriesTxt_light, _img_skill_active, _txt_carrierTacName_lb } = this.$ui;
    _img_carriesTxt_light.active = _img_skill_active.active = selected;
    _txt_carrierTacName_lb.$Label.color = selected ? SELECTED : OTHERS;
  }

  /** The flash that the icon comes out of; it is shown once. */
  playAnimation(index: number): Promise<number> {
    // Resolves with the `index` passed in, so a caller waiting for several icons can tell which
    // one is done.
    return new Promise((done) => {
      const { _action } = this.$ui;
      // The first flash destroys its node, so a later call has nothing to play and resolves at
      // once.
      if (!_action.isValid) {
        done(index);
        return;
      }
      _action.active = true;
      const entry = _action.$Skeleton.setAnimation(0, 'skill0')!;
      entry.onComplete = () => {
        done(index);
        _action.destroy();
      };
    });
  }

  /** Until its turn in the opening of the ring. */
  conceal(): void {
    const { _node_content, _img_skill_active, _img_skill_passive } = this.$ui;
    // Hiding by opacity leaves `active` to `selectedTacticsIcon`, so an icon can be selected while
    // it is concealed.
    for (const node of [_node_content, _img_skill_active, _img_skill_passive]) node.opacity = 0;
  }

  /** The back turns round, then the front fades in. */
  showPageAnimate(): void {
    const { _node_content, _img_skill_active, _img_skill_passive } = this.$ui;
    const front = [_img_skill_active, _node_content];
    this.conceal();
    _img_skill_passive.opacity = 255;
    // The turn takes 0.3, the wait another 0.3 and the fade 0.3, which makes 0.9 in all. `by` adds
    // to the present angle, so each run turns the back a further 180.
    tween(_img_skill_passive)
      .by(TURN, { rotationY: 180 })
      .delay(TURN)
      .call(() => {
        for (const node of front) tween(node).to(TURN, { opacity: 255 }).start();
      })
      .start();
  }
}
