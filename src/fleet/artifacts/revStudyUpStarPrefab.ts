import { copyJson } from '@/core/copyJson';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showAttrs } from '@/player/attrLine';
import { itemInfoPrefab } from '@/player/bag/itemInfoPrefab';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import '@/ui/widgets/starsPrefab';
import { artifactStar } from './artifactTables';
import type { ArtifactRecord } from './revStudyData';
import { revStudyHelper } from './revStudyHelper';
import { HEADER, revStudyItem } from './revStudyItem';
import './revStudyStrongUpCostItem';
import { starGrowth } from './starGrowth';

/** The selected artifact's next star: what it brings and takes. */
@component('revStudyUpStarPrefab')
export class revStudyUpStarPrefab extends Popup {
  private readonly pilotDatas = revStudyHelper.getAllPilotsDatas()[revStudyHelper.getPilotByIndex()];

  start(): void {
    const { _scrollview, _revStudyItem, _txt_starMaxLev } = this.$ui;
    _scrollview.$ScrollViewE.initScrollview([], 'revStudyStrongUpCostItem');
    _revStudyItem.getComponent(revStudyItem)!.setData(this.pilotDatas, HEADER);
    _txt_starMaxLev.$i18nLabel.init('6_pilot_10011', [this.pilotDatas?.max_star ?? 0]);
    Invoke.Event.on(EventKeyEnum.change_bag_propertyList, this.updateUpStarView, this);
    this.updateUpStarView();
  }

  private get record(): ArtifactRecord | null {
    return this.pilotDatas ? revStudyHelper.getPilotSerDataById(this.pilotDatas.id) : null;
  }

  @isComponentValid()
  private updateUpStarView(): void {
    const { record } = this;
    if (!record) return;
    const { id, star } = record;
    const { _starsPrefab, _nextStarsPrefab, _attr1, _attr2, _txt_lStarAdd, _txt_rStarAdd, _scrollview } = this.$ui;
    _starsPrefab.$starsPrefab.setStar(star);
    _nextStarsPrefab.$starsPrefab.setStar(star + 1);
    const { names, now, next } = starGrowth(record, star + 1);
    showAttrs([_attr1, _attr2], names, now, { next });
    _txt_lStarAdd.$i18nLabel.init(artifactStar(id, star)?.desc ?? '');
    _txt_rStarAdd.$i18nLabel.init(artifactStar(id, star + 1)?.desc ?? '');
    _scrollview.$ScrollViewE.setScrollviewDatas(artifactStar(id, star)?.star_cost || []);
  }

  _onBtnUpStarTouchEnd(): void {
    const { record } = this;
    if (!record || itemInfoPrefab.checkCountShow(artifactStar(record.id, record.star)?.star_cost || [])) return;
    const before = copyJson(record);
    revStudyHelper.upgradeStar({ artifactIdAlias: record.idAlias! }, () => this.starred(before));
  }

  @isComponentValid()
  private starred(before: ArtifactRecord): void {
    Invoke.Event.emit(EventKeyEnum.PILOTBAGSELECT);
    openScreen('mainScene/prefabs/revStudyPrefab/revStudyStarSuccPrefab', 'Canvas', before);
    const { record } = this;
    if (record && artifactStar(record.id, record.star + 1)) this.updateUpStarView();
    else this.node.destroy();
  }
}
