import { Invoke } from '@/core/services';
import { DizaView } from '@/ui/screens/DizaView';
import type { InstructorRow } from '../academyTables';
import { headPicture, PICTURES } from '../pictures';

/** The base of lists that offer instructors; what they share is the place of the chosen one. */
export abstract class InstructorCell extends DizaView<InstructorRow, number> {
  /** The picture of the frame, which has a second one for the chosen instructor. */
  protected abstract readonly frame: string;

  protected show(row: InstructorRow): void {
    const { _frame, _head, _name } = this.$ui;
    const isChosen = this.index === this.other;
    Invoke.Loader.loadSpriteFrame(`${PICTURES}${this.frame}${isChosen ? 1 : ''}`, _frame.$Sprite);
    Invoke.Loader.loadSpriteFrame(headPicture(row), _head.$Sprite);
    _name.$i18nLabel.init(row.name);
  }
}
