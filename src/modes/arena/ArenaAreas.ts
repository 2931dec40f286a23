import { EventKeyEnum } from '@/core/EventKeyEnum';
import type { PlainEvent } from '@/core/EventManager';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { Popup } from '@/ui/screens/Popup';
import type { Arena } from './Arena';
import { pvpPeakHelper } from './pvpPeakHelper';
import { pvpTopHelper } from './pvpTopHelper';

interface AreaEntry {
  areaId: number;
}

/** The areas of the season whose ranking is shown, to choose one. */
abstract class ArenaAreas extends Popup {
  protected abstract readonly arena: Arena;
  protected abstract readonly areaChosen: PlainEvent;

  start(): void {
    Invoke.Event.on(this.areaChosen, this.updateArea, this);
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(this.arena.getAreaList(this.arena.selectId));
  }

  @isComponentValid()
  updateArea(): void {
    this.node.destroy();
  }
}

abstract class ArenaAreaRow extends DizaView<AreaEntry> {
  protected abstract readonly arena: Arena;
  protected abstract readonly areaChosen: PlainEvent;

  protected show({ areaId }: AreaEntry): void {
    this.$ui._imgCurArea.active = areaId === this.arena.getAreaId();
    const name = Invoke.Config.getRowAttr(`${this.arena.kind.table}_zone`, 'id', areaId, 'big_lev');
    this.$ui._labAreaName.$i18nLabel.init(name ?? '');
  }

  _onAreaBgTouchEnd(): void {
    this.arena.selectArea = this.data!.areaId;
    Invoke.Event.emit(this.areaChosen);
  }
}

@component('pvpTopArea')
export class pvpTopArea extends ArenaAreas {
  protected readonly arena = pvpTopHelper;
  protected readonly areaChosen = EventKeyEnum.pvpTopAreaLook;
}

@component('pvpTopAreaItem')
export class pvpTopAreaItem extends ArenaAreaRow {
  protected readonly arena = pvpTopHelper;
  protected readonly areaChosen = EventKeyEnum.pvpTopAreaLook;
}

@component('pvpPeakArea')
export class pvpPeakArea extends ArenaAreas {
  protected readonly arena = pvpPeakHelper;
  protected readonly areaChosen = EventKeyEnum.pvpPeakAreaLook;
}

@component('pvpPeakAreaItem')
export class pvpPeakAreaItem extends ArenaAreaRow {
  protected readonly arena = pvpPeakHelper;
  protected readonly areaChosen = EventKeyEnum.pvpPeakAreaLook;
}
