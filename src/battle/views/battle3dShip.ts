/*
 * Plays the animations of a ship's model at the speed of the battle and lets it idle after each.
 * The speed is set when an animation starts and again when the time scale changes, so that a
 * running one keeps up.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { isComponentValid } from '@/core/GameDecorator';
import { logger } from '@/core/Logger';
import { component, Model, type Node } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { BattleData } from '../BattleData';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battle3dShip: battle3dShip;
  }
}

/**
 * The model of a ship, the node `_nodeShip`. Nodes named `_NodeSkillRoot_` and an animation are where the effects of
 * that animation go out from.
 */
@component('battle3dShip')
export class battle3dShip extends Diza {
  /** What it has played last. */
  curAnimName = '';

  onLoad(): void {
    EventManager.Event.on(EventKeyEnum.battle_timeScale, this.onEventBattleTimeScale, this);
    // Catches up with a time scale that was set before this listener existed.
    this.onEventBattleTimeScale();
  }

  getSkillRootNode(animName: string): Node {
    return (this.$ui as Partial<Record<string, Node>>)[`_NodeSkillRoot_${animName}`] ?? this.node;
  }

  playAnim(animName: string): void {
    const model = this.model();
    if (!model) return;
    // Stays as it is while the ship idles: after "skill0" has ended, it still says "skill0".
    this.curAnimName = animName;
    model.play(animName, {
      speed: BattleData.timeScale,
      // Reads the time scale anew, since it may have changed while the animation ran.
      onEnd: () => model.play('idle', { loop: true, speed: BattleData.timeScale }),
    });
  }

  @isComponentValid()
  private onEventBattleTimeScale(): void {
    const model = this.model();
    if (model) model.speed = BattleData.timeScale;
  }

  private model(): Model | null {
    const ship = (this.$ui as Partial<Record<string, Node>>)._nodeShip;
    if (!ship) logger.error(this, 'battle3dShip 母舰节点未设置！');
    return ship?.getComponent(Model) ?? null;
  }
}
