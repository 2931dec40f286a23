import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';

declare module '@/engine/core/node' {
  interface Node {
    readonly $embattleHalo: embattleHalo;
  }
}

const PLACES = 5;

/** The races of a team, which make its halos. */
@component('embattleHalo')
export class embattleHalo extends Diza {
  private raceList: readonly number[] | null = null;

  setRaceList(races: readonly number[]): void {
    this.raceList = races;
    if (this.isStarted) this.draw();
  }

  start(): void {
    this.draw();
  }

  @isComponentValid()
  private draw(): void {
    const { raceList } = this;
    if (!raceList) return;
    for (let i = 0; i < PLACES; i++) {
      const node = this.$ui[`_race${i}`];
      node.active = raceList[i] !== undefined;
      if (node.active) Invoke.Loader.loadSpriteFrame(`battleScene/img/halo/race${raceList[i]}`, node.$Sprite);
    }
  }
}
