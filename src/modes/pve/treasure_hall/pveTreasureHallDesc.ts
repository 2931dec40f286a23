import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { PopupView } from '@/ui/screens/Popup';

interface Description {
  /** The text key of the title. */
  name: string;
  /** The table whose rows are the lines. */
  key: string;
}

/** Explains a mode line by line. */
@component('pveTreasureHallDesc')
export class pveTreasureHallDesc extends PopupView<Description> {
  protected show({ name, key }: Description): void {
    this.$ui._labeTltie.$i18nLabel.init(name);
    this.$ui._lines.$ScrollViewE.initScrollview(Invoke.Config.getRowInfos<string>(key), 'pveTreasureHallDescLab');
  }
}

@component('pveTreasureHallDescLab')
export class pveTreasureHallDescLab extends DizaView<{ des: string }> {
  protected show({ des }: { des: string }): void {
    this.$ui._des.$i18nLabel.init(des);
  }
}
