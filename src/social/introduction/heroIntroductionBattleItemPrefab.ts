import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import '@/formation/embattle/embattleHalo';
import { formationPosHelper } from '@/formation/formationPosHelper';
import { GRID } from '@/formation/saved/SavedQueueRow';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';

interface Slot {
  /** Whether the formation has a place there. */
  isPlace: boolean;
  id: number | null;
}

/** A slot of a line-up that is shared, or that the player wants to share: a tap on it then chooses another one. */
@component('heroIntroductionBattleItemPrefab')
export class heroIntroductionBattleItemPrefab extends DizaView<Slot, { isOwn: boolean }> {
  protected show({ isPlace, id }: Slot): void {
    const { _itemIconPrefab, _imgFrame } = this.$ui;
    _imgFrame.active = isPlace;
    _itemIconPrefab.active = id !== null;
    if (id) _itemIconPrefab.$itemIconPrefab.setData({ id, bHideStar: true });
  }

  _onTouchEnd(): void {
    if (this.other?.isOwn) Invoke.Event.emit(EventKeyEnum.HEROINTRODUCTION);
  }
}

/** Shows units on the slots of a formation, on the nodes of the kit's `SavedQueue`. */
export function showUnits(
  $ui: Readonly<Record<string, Node>>,
  formationId: number,
  units: readonly (number | null)[],
  isOwn: boolean,
): void {
  const places = formationPosHelper.getFormationPosList(formationId);
  const slots = GRID.map((slot): Slot => {
    const place = places.indexOf(slot);
    return { isPlace: place >= 0, id: units[place] ?? null };
  });
  const { $ScrollViewE } = $ui._scrollviewHero;
  $ScrollViewE.initScrollview(slots, 'heroIntroductionBattleItemPrefab');
  $ScrollViewE.setScrollviewDatas(slots, { isOwn });
  $ui._embattleHalo.$embattleHalo.setRaceList(units.flatMap((id) => (id ? Invoke.Card.GetRaceById(id) : [])));
}
