import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { cardHelper } from '@/units/data/cardHelper';
import '@/units/data/heroData';
import { PopupView } from '@/ui/screens/Popup';
import { hear } from '../unitNews';
import './varkonReformSkillUpDesPreItem';
import { varkonReformSkillUpPreItem } from './varkonReformSkillUpPreItem';

const PLACES = [0, 1, 2, 3];

/** What reform does to each skill of a unit. */
@component('varkonReformSkillUpPrePrefab')
export class varkonReformSkillUpPrePrefab extends PopupView<string> {
  private selected = 0;

  start(): void {
    hear(EventKeyEnum.VARKONREFORMUPDATE, this, { updateSkillUpPreSel: (index: number) => this.select(index) });
    super.start();
  }

  protected preselect(): void {
    this.selected = 0;
  }

  protected show(idAlias: string): void {
    const heroInfo = Invoke.heroData.getDataByIdAlias(idAlias, true);
    if (!heroInfo) return;
    for (const index of PLACES) {
      this.$ui[`_skill${index}`].getComponent(varkonReformSkillUpPreItem)!.setData({ index, heroInfo });
    }
    const { selected } = this;
    this.$ui._img_skillSel.x = this.$ui[`_skill${selected}`].x;
    const steps = cardHelper.GetHeroReformSkillUp(heroInfo.id, selected + 1);
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(steps, selected);
  }

  private select(index: number): void {
    this.selected = index;
    this.updateUI();
    this.$ui._scrollview.$ScrollViewE.refreshScrollview();
  }
}
