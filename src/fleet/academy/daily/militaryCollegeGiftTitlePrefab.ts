import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

/** Something that the privilege brings. */
@component('militaryCollegeGiftTitlePrefab')
export class militaryCollegeGiftTitlePrefab extends DizaView<{ id: number; desc: string }> {
  protected show({ id, desc }: { id: number; desc: string }): void {
    this.$ui._title.$Label.string = `${id}`;
    this.$ui._desc.$i18nLabel.init(desc);
  }
}
