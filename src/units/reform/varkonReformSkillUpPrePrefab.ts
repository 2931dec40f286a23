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
  start(): void {
    hear(EventKeyEnum.VARKONREFORMUPDATE, this, { updateSkillUpPreSel: (index: number) => this.select(index) });
    super.start();
  }

  protected show(idAlias: string): void {
    const heroInfo = Invoke.heroData.getDataByIdAlias(idAlias, true);
    if (!heroInfo) return;
    for (const index of PLACES) {
      this.$ui[`_skill${index}`]!.getComponent(varkonReformSkillUpPreItem)!.setData({ index, heroInfo });
    }
    this.select(0);
  }

  private select(index: number): void {
    const unit = Invoke.heroData.getDataByIdAlias(this.data ?? '', true);
    if (!unit) return;
    this.$ui._img_skillSel.x = this.$ui[`_skill${index}`]!.x;
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(cardHelper.GetHeroReformSkillUp(unit.id, index + 1), index);
  }
}
