import { LoaderManager } from '@/core/loader/LoaderManager';
import { component, type Node } from '@/engine';
import { enter, showCharacter } from '@/guidance/guide/guideCharacter';
import { DizaView } from '@/ui/screens/DizaView';

interface PlotTips {
  /** The key of what is said. */
  strText: string;
  /** What follows once it has been read. */
  fun?: () => void;
}

const PREFAB = 'mainScene/prefabs/heroAssemble/heroAssemPlotTips';
const SPEAKER = 'nero_guaji';

/** The adjutant says one line of the story. */
@component('heroAssemPlotTips')
export class heroAssemPlotTips extends DizaView<PlotTips> {
  static show(tips: PlotTips): void {
    const show = (node: Node) => node.getComponent(heroAssemPlotTips)!.setData(tips);
    LoaderManager.getInstance().loadPrefab(PREFAB, 'Canvas', show, tips.fun);
  }

  protected show({ strText }: PlotTips): void {
    const { _role, _bubble, _text } = this.$ui;
    _text.$i18nLabel.init(strText);
    showCharacter(_role, SPEAKER, { nero: [1, -145], unit: [0.375, -70] });
    enter(_role, _bubble);
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
    this.data?.fun?.();
  }
}
