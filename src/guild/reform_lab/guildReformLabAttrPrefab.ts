import { component } from '@/engine';
import './guildReformLabAttrItem';
import { ReformPanel } from './ReformPanel';
import type { ReformType } from './reformRules';

/** The reforms of attributes, in three categories. */
@component('guildReformLabAttrPrefab')
export class guildReformLabAttrPrefab extends ReformPanel {
  protected show(type: ReformType): void {
    this.$ui._categories.$ScrollViewE.setScrollviewDatas([type, type, type]);
  }
}
