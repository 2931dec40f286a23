import { countBy, sortBy } from 'es-toolkit';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { getOpenServerDay } from '@/net/openServer';
import { PopupView } from '@/ui/screens/Popup';
import { useTabs } from '@/ui/widgets/tabs';
import { collectRow } from '@/units/collections/collectTables';
import type { RaffleRow } from './collectBuildHelper';
import './collectBuildPoolItem';

const ALL = '0';

/** All pieces of a pool and how likely they are, also of one room alone. */
@component('collectBuildPool')
export class collectBuildPool extends PopupView<Pick<RaffleRow, 'group'>> {
  protected show(): void {
    useTabs(this.$ui._tabs, ALL, (room) => this.showRoom(Number(room)));
  }

  private showRoom(room: number): void {
    // What is there from the first day on needs no server list.
    const today = Math.max(1, getOpenServerDay(Invoke.userData.getGameId()));
    const odds = new Map(this.data!.group);
    const entries = Invoke.Config.getRowInfos('collect_jackpot').filter(
      ({ group, open_day, reward: [piece] }) => piece && odds.has(group) && open_day <= today,
    );
    // A piece is as likely when only those of its room are shown.
    const counts = countBy(entries, ({ group }) => group);
    const shown = entries.filter(({ reward: [piece] }) => !room || collectRow(piece.id)?.type === room);
    const cells = sortBy(shown, ['sort']).map(({ group, reward }) => ({
      id: reward[0].id,
      odds: Math.floor(odds.get(group)! / counts[group]),
    }));
    this.$ui._list.$ScrollViewE.setScrollviewDatas(cells);
    this.$ui._list.$ScrollViewE.refreshScrollview();
  }
}
