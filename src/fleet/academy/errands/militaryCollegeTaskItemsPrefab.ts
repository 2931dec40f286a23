import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { HeroRecord } from '@/units/data/HeroRecord';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import type { DailyTaskRecord } from '../academyRecord';
import { FOLDER } from '../pictures';
import type { militaryCollegeDetailsPrefab } from './militaryCollegeDetailsPrefab';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.MILITARY_COLLEGE_HERO]: [idAlias: string];
  }
}

export enum UnitCell {
  /** The place for a task's unit. */
  place = 1,
  /** A unit that can be chosen. */
  choice,
  /** The chosen one. */
  chosen,
}

interface UnitCellInfo {
  type: UnitCell;
  /** The chosen unit. */
  heroidAlias?: string;
}

/** A unit for a task of the day, or the place for one. */
@component('militaryCollegeTaskItemsPrefab')
export class militaryCollegeTaskItemsPrefab extends DizaView<DailyTaskRecord | HeroRecord, UnitCellInfo> {
  protected show(data: DailyTaskRecord | HeroRecord): void {
    const { _itemIconPrefab, _add, _chosen } = this.$ui;
    const unit = 'taskId' in data ? sentUnit(data) : data;
    _itemIconPrefab.active = unit !== undefined;
    _add.active = !unit;
    _chosen.active = this.other?.type === UnitCell.choice && unit?.idAlias === this.other.heroidAlias;
    if (!unit) return;
    // Only the icon of an own unit knows its level.
    const idAlias = 'taskId' in data ? undefined : unit.idAlias;
    _itemIconPrefab.$itemIconPrefab.setData({ id: unit.id, idAlias, fixedStar: unit.star });
  }

  _onTouchEnd(): void {
    const { data, other } = this;
    if (!data) return;
    if ('taskId' in data) {
      if (!data.finishTime)
        openScreen<militaryCollegeDetailsPrefab>(`${FOLDER}militaryCollegeDetailsPrefab`, 'Canvas', data);
    } else if (other?.type === UnitCell.choice) Invoke.Event.emit(EventKeyEnum.MILITARY_COLLEGE_HERO, data.idAlias);
  }
}

function sentUnit({ finishTime, conditionArr = [] }: DailyTaskRecord) {
  const [sent] = finishTime ? conditionArr : [];
  return sent && { id: sent.heroId, idAlias: sent.idAlias, star: sent.star };
}
