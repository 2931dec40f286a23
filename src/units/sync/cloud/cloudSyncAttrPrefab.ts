import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showAttrs } from '@/player/attrLine';
import '@/bag/needNum';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { nodes } from '@/ui/screens/nodes';
import { Popup } from '@/ui/screens/Popup';
import { cloudSyncAttrInfoPrefab } from './cloudSyncAttrInfoPrefab';
import { LINKED } from './cloudSyncData';
import { cloudSyncHelper } from './cloudSyncHelper';
import { TRACKS } from './tracks';

/** The cloud link: three attributes are activated one by one, then the next level begins. */
@component('cloudSyncAttrPrefab')
export class cloudSyncAttrPrefab extends Popup {
  start(): void {
    this.$ui._btnActive.awaitsRest = true;
    this.updateUI();
  }

  @isComponentValid()
  protected updateUI(): void {
    const { cloudSyncData: cloud } = Invoke;
    const { _labLevel, _needNum, _btnActive, _labMax } = this.$ui;
    const isMax = cloud.chkCurrSyncLinkInfoLevMax();
    const cost = cloud.getLinkCost();
    _labLevel.$i18nLabel.init('13_sync_2', [cloud.getLinkLevel()]);
    showAttrs(nodes(this.$ui, '_attr', LINKED.length, 1), LINKED, cloud.getCurrSyncLinkInfoAttr(), { sign: '+' });
    for (const [i, node] of nodes(this.$ui, '_link', TRACKS.length, 1).entries())
      node.getComponent(cloudSyncAttrInfoPrefab)!.setData(i + 1);
    _btnActive.active = _needNum.active = !isMax;
    _labMax.active = isMax;
    if (cost) _needNum.$needNum.setData({ ...cost, showNeedNum: true, normalColor: '#e8f1f7', lessColor: '#E93324' });
  }

  _onBtnActiveTouchEnd(): void {
    const { cloudSyncData: cloud, Bag } = Invoke;
    const cost = cloud.getLinkCost();
    if (cost && !Bag.isHaveNeed([cost])) {
      TooltipText.i18nShow('10_pveBattle_10008');
      return;
    }
    const attrKey = LINKED.find((key) => !(key in cloud.getLinkActiveMap()));
    if (!attrKey) return;
    cloudSyncHelper.linkActive({ attrKey }, () => {
      this.updateUI();
      Invoke.Event.emit(EventKeyEnum.CLOUDSYNCLEVEVENT);
    });
  }
}
