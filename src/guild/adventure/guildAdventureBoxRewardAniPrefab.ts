/*
 * Plays a Spine animation on a node that fades out meanwhile and is switched off after half a
 * second. Calls to play before the view has started are ignored.
 */
import { logger } from '@/core/Logger';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { flash } from './flash';

declare module '@/engine/core/node' {
  interface Node {
    readonly $guildAdventureBoxRewardAniPrefab: guildAdventureBoxRewardAniPrefab;
  }
}

const OPENING = 'skill0';

/** The light in which a treasure box opens. */
@component('guildAdventureBoxRewardAniPrefab')
export class guildAdventureBoxRewardAniPrefab extends DizaView {
  protected show(): void {}

  playAni(): void {
    if (!this.isStarted) return;
    const { _spineAni } = this.$ui;
    flash(_spineAni, 0.5, () => this.hideAni());
    const { $Skeleton } = _spineAni;
    const name = 'guildAdventureBoxRewardAniPrefab';
    // A missing animation is only logged; the fade has begun by then and still hides the node.
    if (!$Skeleton.findAnimation(OPENING)) logger.error(`------------${name} findAnimation("${OPENING}") is null.`);
    else if (!$Skeleton.setAnimation(0, OPENING))
      logger.error(`------------${name} entry is null (animName:${OPENING})`);
  }

  hideAni(): void {
    this.$ui._spineAni.active = false;
  }
}
