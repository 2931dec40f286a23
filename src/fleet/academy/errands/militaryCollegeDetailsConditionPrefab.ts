import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import type { HeroRecord } from '@/units/data/HeroRecord';
import type { DailyTaskRow } from '../academyTables';
import { meets } from './dailyTasks';

export enum TaskNeed {
  race = 1,
  star,
}

const PICTURES = 'mainScene/img/dispatchPrefab/';

/** What a task needs of its unit, and whether the chosen one has it. */
@component('militaryCollegeDetailsConditionPrefab')
export class militaryCollegeDetailsConditionPrefab extends Diza {
  private draw = (): void => {};

  setData(hero: DailyTaskRow['hero'], type: TaskNeed, unit: HeroRecord | null): void {
    this.draw = () => this.show(hero, type, unit);
    if (this.isStarted) this.draw();
  }

  start(): void {
    this.draw();
  }

  private show(hero: DailyTaskRow['hero'], type: TaskNeed, unit: HeroRecord | null): void {
    const [race, star] = hero;
    const isRace = type === TaskNeed.race;
    const isMet = unit !== null && meets(unit, hero)[isRace ? 0 : 1];
    const { _needBg, _needIcon, _needText } = this.$ui;
    const state = isMet ? 2 : 1;
    Invoke.Loader.loadSpriteFrame(`${PICTURES}img${isMet ? 4 : 3}`, _needBg.$Sprite);
    Invoke.Loader.loadSpriteFrame(PICTURES + (isRace ? `race${state}_${race}` : `star${state}`), _needIcon.$Sprite);
    _needText.$Label.string = isRace ? `${Number(isMet)}/1` : `${unit?.star ?? 0}/${star}`;
  }
}
