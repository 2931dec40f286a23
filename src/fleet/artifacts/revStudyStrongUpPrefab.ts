import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showAttrs } from '@/player/attrLine';
import { itemInfoPrefab } from '@/player/bag/itemInfoPrefab';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Popup } from '@/ui/screens/Popup';
import { getSingleRevStudyAttr } from '@/units/bonuses/relics';
import { levelCap, levelCost } from './artifactTables';
import type { ArtifactRecord } from './revStudyData';
import { revStudyHelper } from './revStudyHelper';
import { HEADER, revStudyItem } from './revStudyItem';
import './revStudyStrongUpAddItem';
import './revStudyStrongUpCostItem';

/** Raises the selected artifact level by level, as far as its stars let it rise. */
@component('revStudyStrongUpPrefab')
export class revStudyStrongUpPrefab extends Popup {
  private readonly pilotDatas = revStudyHelper.getAllPilotsDatas()[revStudyHelper.getPilotByIndex()];

  start(): void {
    const { _costs, _steps, _revStudyItem } = this.$ui;
    _costs.$ScrollViewE.initScrollview([], 'revStudyStrongUpCostItem');
    _steps.$ScrollViewE.initScrollview([], 'revStudyStrongUpAddItem');
    _revStudyItem.getComponent(revStudyItem)!.setData(this.pilotDatas, HEADER);
    Invoke.Event.on(EventKeyEnum.change_bag_propertyList, this.updateUI, this);
    this.updateUI();
  }

  private get record(): ArtifactRecord | null {
    return this.pilotDatas ? revStudyHelper.getPilotSerDataById(this.pilotDatas.id) : null;
  }

  @isComponentValid()
  private updateUI(): void {
    const { record } = this;
    if (!record) return;
    const { id, star, level } = record;
    const { _txt_level, _attr1, _attr2, _costs, _steps, _btnUp, _labMax } = this.$ui;
    const isTop = level >= levelCap(star);
    _txt_level.$i18nLabel.init('revStudy_level', [level, levelCap(star)]);
    const now = getSingleRevStudyAttr(record);
    const next = isTop ? undefined : getSingleRevStudyAttr({ ...record, level: level + 1 });
    showAttrs([_attr1, _attr2], Object.keys(now), now, { next });
    _costs.active = _btnUp.active = !isTop;
    _labMax.active = isTop;
    _costs.$ScrollViewE.setScrollviewDatas(levelCost(id, level));
    const steps = Invoke.Config.getRowInfos('artifact_research_lev_step', 'id', this.pilotDatas!.step_type);
    _steps.$ScrollViewE.setScrollviewDatas(steps.map((cfg) => ({ cfg, id })));
  }

  _onBtnUpTouchEnd(): void {
    const { record } = this;
    if (!record || itemInfoPrefab.checkCountShow(levelCost(record.id, record.level))) return;
    revStudyHelper.upgradeLevel({ artifactIdAlias: record.idAlias! }, () => {
      TooltipText.i18nShow('revStudy_raised');
      Invoke.Event.emit(EventKeyEnum.PILOTBAGSELECT);
      this.updateUI();
    });
  }
}
