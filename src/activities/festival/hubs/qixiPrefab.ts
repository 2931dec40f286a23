import { component } from '@/engine';
import { ActivityTag, ActivityType as Type } from '@/timed/activityTypes';
import { FestivalHub } from '../FestivalHub';
import { WordedTab } from '../FestivalTab';
import { FestivalTable } from '../FestivalTable';

const pictures = (name: string) => ({
  imgTab0Path: `avtivity/qixi/${name}_0`,
  imgTab1Path: `avtivity/qixi/${name}_1`,
});

export class qixiUIManager extends FestivalTable {
  protected readonly label = '-------- 七夕';

  protected initActivityUICfg(): void {
    this.show(Type.newyearsSet, 'qixi/qixiSetPrefab', { panelPrefabComp: 'newYearsSetPrefab', ...pictures('set') });
    this.show(Type.puzzle, 'puzzle/puzzleActivity', { i18nHelp: 'Puzzle_02', ...pictures('pingtu') });
    this.show(Type.simulate, 'simulate/simulatePrefab', {
      i18nHelp: 'event_simulate_arena_tips',
      ...pictures('simulate'),
    });
    this.show(Type.limitTimeGift1, 'summer/summerGiftConfig', pictures('gift'));
  }
}

/** The festival of lovers. */
@component('qixiPrefab')
export class qixiPrefab extends FestivalHub {
  protected tag = ActivityTag.qixi;
  protected readonly table = qixiUIManager.getInstance();
}

@component('qixiTabItemPrefab')
export class qixiTabItemPrefab extends WordedTab {}
