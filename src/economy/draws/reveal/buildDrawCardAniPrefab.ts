import { AudioMgr } from '@/core/AudioMgr';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import type { Draw } from '@/economy/draws/drawTypes';
import { assets, component, Prefab } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { buildDrawCardSpine } from './buildDrawCardSpine';
import { showDrawn } from './drawing';

const BOOK = 'mainScene/prefabs/buildPrefab/buildDrawCardSpine';

/** What is drawn flies at the player, sealed; then the next screen shows what it is. */
@component('buildDrawCardAniPrefab')
export class buildDrawCardAniPrefab extends Diza {
  private draw: Draw | null = null;
  private isFinished = false;

  setData(draw: Draw): void {
    this.draw = draw;
    this.bringBooks();
    this.play(draw.rewards.length > 1);
  }

  /** The units of that id which the player had before. */
  getDatasById(id: number): Draw['heroDatas'] {
    return this.draw?.heroDatas.filter((unit) => unit.id === id) ?? [];
  }

  private async bringBooks(): Promise<void> {
    const { _aniView } = this.$ui;
    for (const book of [..._aniView.children]) book.destroy();
    const prefab = await assets.load(Prefab, BOOK);
    if (!this.node.isValid) return;
    const { rewards } = this.draw!;
    for (const [i, entry] of rewards.entries()) {
      const book = Invoke.Loader.instantiatePrefab(prefab, _aniView);
      book.getComponent(buildDrawCardSpine)!.setData(entry, i, rewards.length > 1 ? 1 : 0);
    }
  }

  private play(isMany: boolean): void {
    const { _bg, _qj } = this.$ui;
    const animation = isMany ? 'run2' : 'run1';
    AudioMgr.getInstance().playSound(isMany ? 'bgm_recruit_front_10' : 'bgm_recruit_front_1');
    _bg.$Skeleton.onEvent = (_, { name }) => {
      if (name === 'show') Invoke.Event.emit(EventKeyEnum.DRAWCARDSPINESHOW);
      if (name !== 'hide') return;
      AudioMgr.getInstance().playSound('bgm_recruit_sr');
      Invoke.Event.emit(EventKeyEnum.DRAWCARDSPINEHIDE);
    };
    _bg.$Skeleton.onComplete = () => this.finish();
    _qj.$Skeleton.setAnimation(0, animation, false);
    _bg.$Skeleton.setAnimation(0, animation, false);
  }

  @isComponentValid()
  private finish(): void {
    if (this.isFinished) return;
    this.isFinished = true;
    const stage = this.node.parent!;
    showDrawn(this.draw!, () => stage.destroy());
  }
}
