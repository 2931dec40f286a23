import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { hear } from '../unitNews';
import './varkonExSkillViewItem';
import './varkonExUpPrefab';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.EXSKILLREFRESH]: [
      what:
        | 'upateExSkillSelect'
        | 'updateCarrierExSkill'
        | 'upateExSkillInfo'
        | 'updateResourcesExUp'
        | 'updateExHeroAllAttr',
    ];
  }
}

/** The extra skills of the player, and what the selected one takes to grow. */
@component('varkonExPrefab')
export class varkonExPrefab extends FullScreen {
  start(): void {
    const redraw = () => this.updateUI();
    hear(EventKeyEnum.EXSKILLREFRESH, this, {
      upateExSkillSelect: () => {
        redraw();
        Invoke.Event.emit(EventKeyEnum.EXSKILLREFRESH, 'upateExSkillInfo');
      },
      updateExHeroAllAttr: redraw,
    });
    this.updateUI();
  }

  protected updateUI(): void {
    this.$ui._skills.$ScrollViewE.setScrollviewDatas(Invoke.varkonExData.getVarkonExSkillList());
  }

  _onBtn_previewTouchEnd(): void {
    openScreen('mainScene/prefabs/varkonExPrefab/varkonExUpPreviewPrefab', 'Canvas');
  }
}
