/*
 * Loops one of four skills of the typed unit on track 0 and, if the skeleton has a "crosshair"
 * bone, "aim" on a second track. A button leads through try, which loads the figure if a name is
 * typed, to play. From then on touch moves write the finger's place straight into the bone.
 */
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { component, type NodeTouchEvent } from '@/engine';
import { SpineTool } from '@/ui/motion/SpineTool';
import { Diza } from '@/ui/screens/Diza';

const UNITS = '$bundleBattle/spine/heroSpine/';
const CROSSHAIR = 'crosshair';

/** Has a unit aim at the finger while it uses a skill. */
@component('testSpine')
export class testSpine extends Diza {
  /**
   * Higher tracks are applied over lower ones, so aiming works on top of the skill on track 0.
   */
  private readonly boneRotateTrack = 2;

  _onBtnSkill0TouchEnd(): void {
    this.try('skill0');
  }

  _onBtnSkill1TouchEnd(): void {
    this.try('skill1');
  }

  _onBtnSkill2TouchEnd(): void {
    this.try('skill2');
  }

  _onBtnSkill3TouchEnd(): void {
    this.try('skill3');
  }

  private try(animation: string): void {
    const { _editbox, _spine } = this.$ui;
    const name = _editbox.$EditBox.string;
    const play = (): void => {
      if (this.isValid) this.play(animation);
    };
    // An empty box plays on the skeleton that is already there.
    if (name) Invoke.Loader.loadSpineSkeleton(UNITS + name, _spine.$Skeleton, play);
    else play();
  }

  private play(animation: string): void {
    const { _spine, _nodeTouch } = this.$ui;
    const { $Skeleton } = _spine;
    if (!$Skeleton.findAnimation(animation)) {
      logger.error(this, '没找到');
      return;
    }
    // Ends an earlier aim, which a figure without the bone doesn't start again.
    $Skeleton.setEmptyAnimation(this.boneRotateTrack);
    $Skeleton.setAnimation(0, animation, true);
    _nodeTouch.active = $Skeleton.findBone(CROSSHAIR) !== null;
    if (_nodeTouch.active) $Skeleton.setAnimation(this.boneRotateTrack, 'aim', true);
  }

  _onMaskTouchMove(_node: unknown, { touch }: NodeTouchEvent): void {
    const { _spine, _nodeTouch, _bg } = this.$ui;
    const bone = _spine.$Skeleton.findBone(CROSSHAIR);
    if (!bone) return;
    // The same touch is converted twice: into the space of _bg for the marker and into that of
    // _spine for the bone.
    const { x, y } = _bg.toLocal(touch.location);
    _nodeTouch.setPosition(x, y);
    let aim = _spine.toLocal(touch.location) as { x: number; y: number };
    // A bone's x and y are relative to its parent bone; a root bone takes the skeleton's
    // coordinates as they are.
    if (bone.parent) {
      aim = SpineTool.spineBoneWorldToLocal(bone.parent, aim);
      logger.log(this, `parent aa.x=${aim.x}, aa.y=${aim.y}`);
    } else logger.log(this, 'no parent');
    bone.x = aim.x;
    bone.y = aim.y;
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}
