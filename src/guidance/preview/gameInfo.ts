import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import './gameInfoItem';
import type { Tip } from './gameInfoSubItem';

declare module '@/core/tables' {
  interface Tables {
    /** Advice for players, by subjects. */
    strategyTips: {
      id: number;
      /** A text key. */
      tips_name: string;
      tips_text: readonly Pick<Tip, 'name' | 'desc' | 'pic'>[];
    };
  }
}

/** Until a text has been measured. */
const GUESS = 110;

/** The handbook: subjects at the left, advice at the right. */
@component('gameInfo')
export class gameInfo extends Popup {
  start(): void {
    const tips: { id: number }[] = [];
    Invoke.Config.forEachTable('strategyTips', (row) => tips.push({ id: row.getValFromColName('id') }));
    const selectId = tips[0]?.id ?? 0;
    const { $ScrollViewE: subjects } = this.$ui._subjects;
    subjects.setScrollviewDatas(tips, { selectId, cb: (id: number) => this.choose(id) });
    const { $ScrollViewE: texts } = this.$ui._texts;
    texts.initScrollview([], 'gameInfoSubItem', (index) => texts.getScrollviewDatas<Tip>()[index]?.height ?? GUESS);
    this.show(selectId);
  }

  private choose(id: number): void {
    this.$ui._subjects.$ScrollViewE.refresh();
    this.show(id);
  }

  private show(id: number): void {
    const { $ScrollViewE } = this.$ui._texts;
    const texts = Invoke.Config.getRowAttr('strategyTips', 'id', id, 'tips_text') ?? [];
    const tips: Tip[] = texts.map((text) => ({ ...text, height: GUESS, resetH: false }));
    $ScrollViewE.setScrollviewDatas(tips, { cb: () => $ScrollViewE.refresh() });
    $ScrollViewE.refreshScrollview();
  }
}
