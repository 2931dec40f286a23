import { component } from '@/engine';
import { playerName } from '@/player/playerName';
import { DizaView } from '@/ui/screens/DizaView';
import '@/player/headPrefab';
import { openScreen } from '@/ui/screens/openScreen';
import type { InheritSide, InheritUserSummary } from '../meritoriousCaptainHelper';
import type { meritoriousPeopleListPrefab } from './meritoriousPeopleListPrefab';

declare module '@/engine/core/node' {
  interface Node {
    readonly $meritoriousPeopleUpItemPrefab: meritoriousPeopleUpItemPrefab;
  }
}

const CANDIDATES = 'mainScene/prefabs/carrierPrefab/meritoriousPeopleUp/meritoriousPeopleListPrefab';

/** A place for a bond, and who has taken it. */
export interface InheritSlot {
  side: InheritSide;
  user?: InheritUserSummary;
}

/** Somebody with whom the player shares merit, or the place for one. */
@component('meritoriousPeopleUpItemPrefab')
export class meritoriousPeopleUpItemPrefab extends DizaView<InheritSlot> {
  protected show({ user }: InheritSlot): void {
    const { _head, _headPrefab, _nickName } = this.$ui;
    _head.active = !user;
    _headPrefab.active = _nickName.active = user !== undefined;
    if (!user) return;
    _headPrefab.$headPrefab.setData({ ...user, showLevel: true, isClickShowInfo: true });
    _nickName.$Label.string = playerName(user.nickname);
  }

  _onHeadTouchEnd(): void {
    openScreen<meritoriousPeopleListPrefab>(CANDIDATES, 'Canvas', this.data!.side);
  }
}
