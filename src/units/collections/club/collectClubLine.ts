import type { TextParams } from '@/core/i18nLabel';
import { component, hex } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

export interface ClubLine {
  key: string;
  params: TextParams;
  color: string;
}

/** A line about a level of the club. */
@component('collectClubLine')
export class collectClubLine extends DizaView<ClubLine> {
  protected show({ key, params, color }: ClubLine): void {
    this.$ui._labText.$RichText.color = hex(color);
    this.$ui._labText.$i18nLabel.init(key, params);
  }
}
