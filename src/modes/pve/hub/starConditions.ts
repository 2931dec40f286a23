import { Invoke } from '@/core/services';
import { type Color, component, hex, type Node } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import './pveConStarHelper';

declare module '@/engine/core/node' {
  interface Node {
    readonly $starConditions: starConditions;
  }
}

export const STAR_COLORS = { met: hex('#b9df1b'), unmet: hex('#959595') } as const;

/** One condition on a `StarCondition` of the kit, with its star if it is met. */
export function showCondition(
  row: Node,
  conditionId: number,
  isMet: boolean,
  colors: Readonly<Record<'met' | 'unmet', Color>> = STAR_COLORS,
): void {
  const text = row.getChildByName('descrip')!;
  text.$i18nLabel.init(Invoke.Config.getRowAttr('fb_cracks_condition', 'id', conditionId, 'desc') ?? '');
  text.$Label.color = isMet ? colors.met : colors.unmet;
  row.getChildByName('star')!.active = isMet;
}

/**
 * The conditions of a level, and which of them are met; the kit has it as `StarConditions`.
 *
 *     this.$ui._conditions.$starConditions.setData({ ids: level.cond_info, met: record.dunMap[level.dun_id] });
 */
@component('starConditions')
export class starConditions extends DizaView<{ ids: readonly number[]; met?: readonly number[] }> {
  protected show({ ids, met = [] }: { ids: readonly number[]; met?: readonly number[] }): void {
    this.node.children.forEach((row, place) => {
      const id = ids[place];
      row.active = Boolean(id);
      if (id) showCondition(row, id, met.includes(id));
    });
  }
}
