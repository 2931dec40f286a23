/*
 * Draws one group of a room: how many of its pieces are owned, its state and bonus, and the pieces
 * as cells. The room reaches it as this.other and is handed on to the cells, so that a tap in one
 * selects the piece in the room.
 */
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { collectHelper } from '../collectHelper';
import { groupRow } from '../collectTables';
import './collectItem';
import type { collectGroupEffects } from './collectGroupEffects';
import type { RoomChoice } from './collectRoom';

interface Group {
  type: number;
  group: number;
  arr: readonly { id: number }[];
}

/** Pieces that belong together, and what they give when all of them are there. */
@component('collectGroup')
export class collectGroup extends DizaView<Group, RoomChoice> {
  protected show({ group, arr }: Group): void {
    const { _labGroup, _labCount, _labState, _imgLock, _labBonus, _items } = this.$ui;
    const isActive = collectHelper.isActiveCP(group);
    // The label and the bonus lookup get no star below 0, so a group without a star shows the
    // bonus of star 0.
    const star = Math.max(0, collectHelper.getCPStar(group));
    // Counted over the pieces passed in: 2 owned of 3 gives the label [2, 3].
    const owned = arr.filter(({ id }) => collectHelper.isCollectById(id)).length;
    _labGroup.$i18nLabel.init(groupRow(group)?.name ?? '');
    _labCount.$i18nLabel.init('pilot_2', [owned, arr.length]);
    if (isActive) _labState.$i18nLabel.init('5_collect_22', [star]);
    else _labState.$i18nLabel.init('5_collect_23');
    _imgLock.active = !isActive;
    const { key, params } = collectHelper.getCPStarDesc(group, star);
    _labBonus.$i18nLabel.init(key, params);
    _items.$ScrollViewE.setScrollviewDatas(arr, this.other);
  }

  _onBtnEffectsTouchEnd(): void {
    openScreen<collectGroupEffects>(
      'mainScene/prefabs/collect/collectRoom/collectGroupEffects',
      'Canvas',
      this.data!.group,
    );
  }
}
