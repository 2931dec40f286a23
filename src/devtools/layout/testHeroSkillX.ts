/*
 * Loads the figure whose name is typed and plays the animation picked from a list of toggles. The
 * play button loads a new name first and plays once it is there, or plays at once if the name
 * hasn't changed. The animation button builds the list from the loaded skeleton, and update looks
 * in each frame for the checked toggle and keeps its name in animationName, which the next play
 * uses.
 */
import { AudioMgr } from '@/core/AudioMgr';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { cloneNode, component, type NodeTouchEvent } from '@/engine';
import { Diza } from '@/ui/screens/Diza';

const UNITS = '$bundleBattle/spine/heroSpine/';
const SHIPS = '$bundleBattle/shipSpine/';
/**
 * Typed before a name to load from the ships' folder: "ship,abc" loads "abc" from there.
 */
const SHIP = 'ship,';
const EFFECTS = 2;

/** Plays any animation of any figure. */
@component('testHeroSkillX')
export class testHeroSkillX extends Diza {
  /**
   * Counts as loaded from the start: typing this very name plays without loading.
   */
  private spineName = 'spine_zevro0002';
  private animationName = '';

  start(): void {
    const { _bgSelect, _toggle, _spine } = this.$ui;
    // _toggle is the template of the list. Hidden, it is also passed over by update, which looks
    // at active toggles alone.
    _bgSelect.active = _toggle.active = false;
    _spine.$Skeleton.onEvent = (entry, { name, stringValue }) => {
      const { animationName } = entry;
      logger.log(
        this,
        `-----------motherShip animName: ${animationName}  eventName: ${name}  stringValue: ${stringValue}`,
      );
      if (name === 'sound') AudioMgr.getInstance().playSound(stringValue);
    };
    this.showNames();
  }

  private showNames(): void {
    this.$ui._labSpineName.$Label.string = this.spineName;
    this.$ui._labAnimationName.$Label.string = `animation: ${this.animationName || '未选择'}`;
  }

  _onBtnSpinePlayTouchEnd(): void {
    this.$ui._bgSelect.active = false;
    const typed = this.$ui._editbox.$EditBox.string;
    // The stored name has lost its "ship," prefix, so a name typed with it differs and is loaded
    // again.
    if (typed === this.spineName) {
      this.playAnimation();
      return;
    }
    const isShip = typed.startsWith(SHIP);
    this.spineName = isShip ? typed.slice(SHIP.length) : typed;
    const path = (isShip ? SHIPS : UNITS) + this.spineName;
    // The screen may have been closed while the figure was loading.
    Invoke.Loader.loadSpineSkeleton(path, this.$ui._spine.$Skeleton, () => this.isValid && this.playAnimation());
  }

  private playAnimation(): void {
    const { animationName } = this;
    const skeleton = this.$ui._spine.$Skeleton;
    this.showNames();
    if (!animationName) return;
    logger.log(this, '-----------motherShip playAnimation');
    // The choice outlives a change of figure, and the new one may not have that animation.
    if (!skeleton.findAnimation(animationName)) {
      logger.error(this, `------------motherShip findAnimation("${animationName}") is null`);
      return;
    }
    // Clears track 2, so that nothing left there plays over the animation on track 0.
    skeleton.setEmptyAnimation(EFFECTS);
    if (!skeleton.setAnimation(0, animationName)) {
      logger.error(this, `------------motherShip entry is null (animName:${animationName})`);
    }
    this.$ui._labSpineName.$Label.string = animationName;
  }

  _onBtnAnimationTouchEnd(): void {
    const { _bgSelect, _toggleContainer, _toggle, _spine } = this.$ui;
    _bgSelect.active = !_bgSelect.active;
    if (!_bgSelect.active) return;
    // Goes through a copy, as destroying nodes can change the list of children; the template has
    // to stay for the cloning below.
    for (const toggle of [..._toggleContainer.children]) if (toggle !== _toggle) toggle.destroy();
    for (const name of _spine.$Skeleton.animationNames) {
      const toggle = cloneNode(_toggle);
      // update reads the choice back from the node's name, not from its label.
      toggle.name = name;
      toggle.active = true;
      _toggleContainer.addChild(toggle);
      toggle.getChildByName('label')!.$Label.string = name;
    }
  }

  update(): void {
    const { _toggleContainer, _spineRoot, _lab_offsetXY } = this.$ui;
    const chosen = _toggleContainer.children.find((toggle) => toggle.active && toggle.$Toggle.isChecked)?.name;
    // Merely stores a new choice; it is played when the play button is pressed.
    if (chosen && chosen !== this.animationName) {
      this.animationName = chosen;
      this.$ui._labAnimationName.$Label.string = `animation: ${chosen}`;
    }
    _lab_offsetXY.$Label.string = `偏移量：[${Math.round(_spineRoot.x)}, ${Math.round(_spineRoot.y)}]`;
  }

  _onSpineRootTouchMove(_node: unknown, { touch }: NodeTouchEvent): void {
    const { _spineRoot } = this.$ui;
    // Positions are relative to the parent, so the touch is converted to the parent's space, not
    // the node's own.
    const { x, y } = _spineRoot.parent!.toLocal(touch.location);
    _spineRoot.setPosition(x, y);
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}
