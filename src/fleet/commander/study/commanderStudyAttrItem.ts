/*
 * Draws the bonuses of one camp as two rich texts side by side, one of icons and one of amounts.
 * Both are made from the same list of attributes and broken at the same places, so that each icon
 * stands beside its amount.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { commanderStudyHelper } from '../commanderStudyHelper';
import { studyAttr, TYPES } from '../studyRows';

declare module '@/engine/core/node' {
  interface Node {
    readonly $commanderStudyAttrItem: commanderStudyAttrItem;
  }
}

const ICONS = '$bundleRes/public/preload/property/';

/** What a camp gives to the units of its race, line by line. */
@component('commanderStudyAttrItem')
export class commanderStudyAttrItem extends DizaView<number> {
  protected show(camp: number): void {
    const { _img_big, _txt_img, _txt_num, _txt_tips } = this.$ui;
    const { Loader, PropertyMgr } = Invoke;
    Loader.loadSpriteFrame(`mainScene/img/carrierPic/commanderStudy/img_attr_${camp}`, _img_big.$Sprite);
    // A type at level 0 still gets its line, with the amount 0, because studyAttr takes the key
    // from the row of level 1.
    const attributes = TYPES.map((type) => studyAttr(camp, type, commanderStudyHelper.getTypeLevel(camp, type)));
    // The rich text needs the bare name within the atlas, so the folder is cut off by its length.
    // This holds only while each icon path begins with ICONS.
    const icons = attributes.map(({ key }) => PropertyMgr.getPropertyIcon(key).slice(ICONS.length));
    _txt_img.$RichText.string = icons
      .map((icon) => `<img src="${icon}" width=30 height=30 align=center/>`)
      .join('<br/>');
    Loader.loadRichtextImageAtlas(_txt_img.$RichText, ICONS, icons);
    _txt_num.$RichText.string = attributes
      .map(({ key, value }) => `<color=#FFFFFF>+${PropertyMgr.getDatasByAttrRate(key, value)}</color>`)
      .join('<br/>');
    const name = `<LAN>${commanderStudyHelper.getCommanderStudyTextTips(camp)}</LAN>`;
    _txt_tips.$i18nLabel.init('10_commanderstudy_10010', [name]);
  }
}
