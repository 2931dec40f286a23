import { sortBy } from 'es-toolkit';
import { component } from '@/engine';
import { type ActivityInfo, ActivityTag, ActivityType as Type } from '@/timed/activityTypes';
import { FestivalHub } from '../FestivalHub';
import { WordedTab } from '../FestivalTab';
import { FestivalTable } from '../FestivalTable';

const pictures = (name: string) => ({
  imgTab0Path: `avtivity/lanternFestival/${name}`,
  imgTab1Path: `avtivity/lanternFestival/${name}_sel`,
});

export class lanternFestivalUIManager extends FestivalTable {
  protected readonly label = '--------元宵';

  protected initActivityUICfg(): void {
    this.show(Type.christmasWish, 'lanternFestival/lanternFestivalTaskPrefab', pictures('task'));
    this.show(Type.newyearsSet, 'lanternFestival/lanternFestivalSetPrefab', {
      panelPrefabComp: 'newYearsSetPrefab',
      ...pictures('gift'),
    });
  }
}

/** The festival of lanterns: its tasks, and its packs. */
@component('lanternFestivalPrefab')
export class lanternFestivalPrefab extends FestivalHub {
  protected tag = ActivityTag.lanternFestival;
  protected readonly table = lanternFestivalUIManager.getInstance();

  /** The tasks first. Of other kinds, which the tag may have too, there are no panels. */
  protected getList(): readonly ActivityInfo[] {
    const known = super.getList().filter(({ type }) => this.table.activityUICfg.has(type));
    return sortBy(known, [({ type }) => type !== Type.christmasWish]);
  }
}

@component('lanternFestivalTabItemPrefab')
export class lanternFestivalTabItemPrefab extends WordedTab {}
