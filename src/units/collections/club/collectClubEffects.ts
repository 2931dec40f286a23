import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { PopupView } from '@/ui/screens/Popup';
import { collectHelper } from '../collectHelper';
import './collectClubLine';
import type { ClubLine } from './collectClubLine';

const HEADS = { reached: '#499FFF', ahead: '#ffffff' };
const LINES = { reached: '#ffffff', ahead: '#7b7b7b' };

/** What all levels of the club give; it opens at the one that was reached. */
@component('collectClubEffects')
export class collectClubEffects extends PopupView<number> {
  protected show(type: number): void {
    const level = collectHelper.getClubLvByType(type);
    const levels = Invoke.Config.getRowInfos('collect_club', 'type', type).filter(({ lev }) => lev > 0);
    const lines = levels.flatMap(({ lev }): ClubLine[] => {
      const state = lev <= level ? 'reached' : 'ahead';
      const head = { key: '5_collect_31', params: [lev], color: HEADS[state] };
      return [head, ...collectHelper.getClubTypeDesc(type, lev).map((words) => ({ ...words, color: LINES[state] }))];
    });
    const { $ScrollViewE } = this.$ui._list;
    $ScrollViewE.initScrollview(lines, 'collectClubLine');
    const reached = lines.findIndex(({ key, params }) => key === '5_collect_31' && params[0] === level);
    if (reached > 0) $ScrollViewE.scrollToIndex(reached);
  }
}
