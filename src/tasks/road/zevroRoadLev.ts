import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

interface LevelLabel {
  lev: number;
  curLev: number;
  desc: string;
}

/** The number of a level; the current one also has its name. */
@component('zevroRoadLev')
export class zevroRoadLev extends DizaView<LevelLabel> {
  protected show({ lev, curLev, desc }: LevelLabel): void {
    const { _nodeCur, _nodeOther, _labCurLev, _labCurName, _labLev } = this.$ui;
    _nodeCur.active = lev === curLev;
    _nodeOther.active = lev !== curLev;
    _labCurLev.$Label.string = _labLev.$Label.string = `${lev}`;
    _labCurName.$i18nLabel.init(desc);
  }
}
