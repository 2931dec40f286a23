import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { holdsBack } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { FullScreen } from '@/ui/screens/FullScreen';
import { useTabs } from '@/ui/widgets/tabs';
import { whenUnitsChange } from '@/units/unitNews';
import { type EquipOrder, pveTacticHelper } from './pveTacticHelper';
import { type Move, swap } from './pveTacticSwitchTeam';
import { iconOf } from './unitIcon';

interface Place {
  idAlias: string | null;
}

interface Shared {
  equipOrder: EquipOrder;
  move: Move;
}

const TABS = ['_queue1', '_queue2', '_queue3'];

/** Whose gear the units of each queue wear. What is chosen is kept when the panel closes. */
@component('pveTacticSwitchEquip')
export class pveTacticSwitchEquip extends FullScreen {
  private readonly orders = pveTacticHelper.getEquipOrderArr().map((order) => [...order]);
  private queueId = 1;

  start(): void {
    whenUnitsChange(this, this.showPlaces);
    useTabs(this.$ui._tabs, TABS[0], (name) => {
      this.queueId = TABS.indexOf(name) + 1;
      this.showPlaces();
    });
  }

  private showPlaces(): void {
    const equipOrder = this.orders[this.queueId - 1];
    const aliases = CurEmbattleMgr.getCurBattleData_heroIdAliasList(this.queueId);
    const places = equipOrder.map((_, i): Place => {
      return { idAlias: CurEmbattleMgr.getEmbattleHeroInfoByIdAlias(aliases[i] ?? null)?.idAlias ?? null };
    });
    const move: Move = (index, step) => {
      swap(equipOrder, index, step);
      this.showPlaces();
    };
    this.$ui._places.$ScrollViewE.setScrollviewDatas(places, { equipOrder, move } satisfies Shared);
  }

  onDestroy(): void {
    if (!this.isStarted) return;
    pveTacticHelper.setEquipOrderArr({ equipOrderArr: this.orders }, () =>
      Invoke.Event.emit(Event.embattle_updateCombat, false),
    );
  }
}

/** A place of the queue, and who lends the gear for it. */
@component('pveTacticSwitchEquipItem')
export class pveTacticSwitchEquipItem extends DizaView<Place, Shared> {
  protected show({ idAlias }: Place): void {
    const { _unit, _lender, _btnUp, _btnDown, _labPlace } = this.$ui;
    const lender = pveTacticHelper.getLender(this.other?.equipOrder ?? [], this.index);
    _labPlace.$Label.string = `${this.index + 1}`;
    for (const [node, alias] of [
      [_unit, idAlias],
      [_lender, lender],
    ] as const) {
      const icon = iconOf(alias);
      node.active = icon !== null;
      if (icon) node.$itemIconPrefab.setData(icon);
    }
    _btnUp.active = this.index > 0;
    _btnDown.active = this.index < this.datas.length - 1;
  }

  @holdsBack()
  _onBtnUpTouchEnd(): void {
    this.other?.move(this.index, -1);
  }

  @holdsBack()
  _onBtnDownTouchEnd(): void {
    this.other?.move(this.index, 1);
  }
}
