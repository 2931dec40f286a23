/*
 * Writes a row's data into its label as text, a number such as 7 as "7", and types the node
 * shortcut by which lists reach the row.
 */
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/engine/core/node' {
  interface Node {
    readonly $listTestItem: listTestItem;
  }
}

/** A row that shows its text. */
@component('listTestItem')
export class listTestItem extends DizaView<string | number> {
  protected show(text: string | number): void {
    if (text !== '') this.$ui._label.$Label.string = String(text);
  }
}
