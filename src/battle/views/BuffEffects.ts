import type { Node } from '@/engine';
import { type BuffEffect, BattleStateMgr as State } from '../BattleStateMgr';
import type { battle3dSpine, EffectSaveInfo } from './battle3dSpine';
import { EFFECT_PATH } from './SpineView';

/** Where the effects of buffs show. */
export interface EffectStage {
  layerOf(effect: BuffEffect): Node;
  /** A new one at its place in its layer. */
  add(effect: BuffEffect): battle3dSpine;
  /** The name of a lasting effect: buffs for which it is the same share one. */
  nameOf(effect: BuffEffect, buff: CarriedBuff): string;
}

type CarriedBuff = Pick<EffectSaveInfo, 'buffId' | 'uniqueId'>;
type Phase = EffectSaveInfo['type'];

/** The effects of the buffs that somebody carries: some at the beginning, some as long as they last, some at the end. */
export class BuffEffects {
  constructor(private readonly stage: EffectStage) {}

  play(buffId: number, uniqueId: number): void {
    const info = State.getBuffEffectInfo(buffId);
    for (const effect of info?.start ?? []) this.once(effect, { buffId, uniqueId }, 'start');
    for (const effect of info?.loop ?? []) this.last(effect, { buffId, uniqueId });
  }

  /** What doesn't last has no end to show. */
  remove(buffId: number, uniqueId: number): void {
    const info = State.getBuffEffectInfo(buffId);
    if (!info?.loop.length) return;
    for (const effect of info.loop) {
      const node = this.find(effect, { buffId, uniqueId });
      const saved = node?.$battle3dSpine.getSaveInfo();
      if (saved && --saved.share! <= 0) node!.destroy();
    }
    for (const effect of info.end) this.once(effect, { buffId, uniqueId }, 'end');
  }

  /** Ends the lasting effects of all other buffs. */
  keepOnly(buffs: readonly CarriedBuff[], layers: readonly Node[]): void {
    const shares = new Map<Node, number>();
    for (const buff of buffs) {
      for (const effect of State.getBuffEffectInfo(buff.buffId)?.loop ?? []) {
        const node = this.find(effect, buff);
        if (node) shares.set(node, (shares.get(node) ?? 0) + 1);
      }
    }
    for (const node of layers.flatMap(({ children }) => children)) {
      const saved = node.$battle3dSpine?.getSaveInfo();
      if (!saved?.loop) continue;
      saved.share = shares.get(node) ?? 0;
      if (!saved.share) node.destroy();
    }
  }

  private once(effect: BuffEffect, buff: CarriedBuff, type: Phase): void {
    const spine = this.begin(effect, buff, { type });
    spine.playAnimation(effect.anim, false, null, () => spine.node.destroy());
  }

  private last(effect: BuffEffect, buff: CarriedBuff): void {
    const saved = this.find(effect, buff)?.$battle3dSpine.getSaveInfo();
    if (saved) {
      saved.share!++;
      return;
    }
    const spine = this.begin(effect, buff, { type: 'run', loop: true, share: 1 });
    spine.node.name = this.stage.nameOf(effect, buff);
    spine.playAnimation(effect.anim, true);
  }

  private find(effect: BuffEffect, buff: CarriedBuff): Node | null {
    return this.stage.layerOf(effect).getChildByName(this.stage.nameOf(effect, buff));
  }

  private begin(
    effect: BuffEffect,
    { buffId, uniqueId }: CarriedBuff,
    how: Pick<EffectSaveInfo, 'type' | 'loop' | 'share'>,
  ): battle3dSpine {
    const spine = this.stage.add(effect);
    const { res } = effect;
    spine.setData({ spinePath: EFFECT_PATH + res, saveInfo: { buffId, uniqueId, res, ...how } });
    return spine;
  }
}
