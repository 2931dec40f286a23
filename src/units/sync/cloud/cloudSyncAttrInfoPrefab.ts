import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import './cloudSyncData';
import { CLOUD_PICTURES, TRACKS } from './tracks';

/** An attribute of the cloud link, with what its level gives; locked until it is activated. */
@component('cloudSyncAttrInfoPrefab')
export class cloudSyncAttrInfoPrefab extends DizaView<number> {
  protected show(index: number): void {
    const { cloudSyncData: cloud, Config, Loader, i18n } = Invoke;
    const { picture, name, key } = TRACKS[index - 1];
    const { _imgIcon, _imgLock, _labGain } = this.$ui;
    const value = Config.getRowAttr('sync_link', 'lev', cloud.getLinkLevel(), key, true) ?? 0;
    Loader.loadSpriteFrame(`${CLOUD_PICTURES}img_link_${picture}`, _imgIcon.$Sprite);
    _imgLock.active = !cloud.chkCurrSyncLinkInfoLevMax() && !cloud.getCurrSyncInfoAttr()[key];
    _labGain.$i18nLabel.string = () => `${i18n._getLabel(name)}+${value}`;
  }
}
