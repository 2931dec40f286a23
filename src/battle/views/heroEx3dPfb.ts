import { isComponentValid } from '@/core/GameDecorator';
import { component } from '@/engine';
import type { BattleExSkillData } from '../BattleInfo';
import type { OnEnd, OnEvent } from '../play/roles';
import { ActorView } from './ActorView';
import { exSkillSpine } from './unitTables';

declare module '@/engine/core/node' {
  interface Node {
    readonly $heroEx3dPfb: heroEx3dPfb;
  }
}

/** The figure of an EX skill, which is seen only while it acts. */
@component('heroEx3dPfb')
export class heroEx3dPfb extends ActorView {
  protected readonly logName: string = 'heroEx3dPfb';

  initHeroInfo(heroData: BattleExSkillData): void {
    this.heroData = heroData;
    this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  @isComponentValid()
  updateUI(): void {
    if (!this.isStarted) return;
    this.$ui._spine.active = false;
    this.loadSpineSkeleton();
  }

  @isComponentValid()
  loadSpineSkeleton(): void {
    if (this.heroData) this.loadFigure(this.spineOf(this.heroData.heroId), () => this.playWaiting());
  }

  protected spineOf(exId: number): string {
    return exSkillSpine(exId);
  }

  @isComponentValid()
  playAnimation(animName: string, loop: boolean, cbEvent?: OnEvent | null, cbEnd?: OnEnd | null): void {
    if (this.mustWait({ animName, loop, cbEvent, cbEnd })) return;
    const { _spine } = this.$ui;
    if (this.heroData?.teamId === 2) _spine.setScale(-1, 1, 1);
    _spine.active = true;
    this.begin({
      animName,
      loop,
      cbEvent: (entry, event) => {
        this.logEvent(animName, event);
        cbEvent?.(entry, event);
      },
      cbEnd: (entry) => {
        _spine.active = false;
        cbEnd?.(entry);
      },
    });
  }
}
