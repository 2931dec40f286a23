/*
 * Lists the skins, previews the selected one and puts it on at the player's wish. The screen and
 * its cells share one `list` object: a touched cell calls `choose`, which leads to `look`, and
 * that writes `curId` and refreshes the cells so that they read it again. Selected and worn are
 * separate: looking changes only `curId`, while putting on goes through `captainSkinHelper`, whose
 * reply runs `updateUI`.
 */
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import type { passiveSkillDesc } from '@/units/skills/passiveSkillDesc';
import { CAPTAIN, showCaptain } from './captainPicture';
import { captainSkinHelper, type PlayerSkinRow } from './captainSkinHelper';
import type { SkinList } from './captainSkinItem';

/** The worn skin stands so many places below the top. */
const ABOVE = 3;
const SHIPS = '$bundleRes/public/carrierPic1/_img_MotherShip';

/** The captain's skins: to look at them, and to put on one that is unlocked. */
@component('captainSkin')
export class captainSkin extends FullScreen {
  private readonly list: SkinList = { curId: 0, choose: (id) => this.look(id) };

  start(): void {
    this.$ui._captainSkinInfo.active = false;
    this.updateUI();
  }

  onDestroy(): void {
    // The marks of new skins last until the screen is destroyed, so the cells can show them as
    // long as it is open.
    captainSkinHelper.clearNewSkinIds();
  }

  @isComponentValid()
  updateUI(): void {
    const worn = captainSkinHelper.getPlayerSkinId();
    const skins = Invoke.Config.getRowInfos('player_skin');
    // Only a `curId` still at 0 takes the worn skin; a later `updateUI` keeps the selection.
    this.list.curId ||= worn;
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(skins, this.list);
    const place = skins.findIndex(({ id }) => id === worn);
    // A worn skin at index 5 scrolls the list to 2; at index 1, or at -1 when it has no row, the
    // lower bound gives 0.
    this.$ui._scrollview.$ScrollViewE.scrollToIndex(Math.max(0, place - ABOVE));
    this.look(this.list.curId);
  }

  private look(id: number): void {
    const { _img_portrait, _imgLock, _btnSet, _scrollview } = this.$ui;
    this.list.curId = id;
    showCaptain(_img_portrait.$Sprite, CAPTAIN.portrait, id);
    const isUnlocked = captainSkinHelper.isUnlockPlayerSkin(id);
    _imgLock.active = !isUnlocked;
    _btnSet.active = isUnlocked && id !== captainSkinHelper.getPlayerSkinId();
    this.showSkill();
    _scrollview.$ScrollViewE.refresh();
  }

  private showSkill(): void {
    const { _captainSkinInfo, _labSkillDesc, _iconSkill, _img_MotherShip, _labName } = this.$ui;
    const { skin } = this;
    _captainSkinInfo.active = Boolean(skin?.p_skill);
    if (!skin?.p_skill) return;
    const { p_skill, skill_desc, ship_id } = skin;
    const { Config, Loader } = Invoke;
    _labSkillDesc.$i18nLabel.string = skill_desc;
    Loader.loadSpriteFrame(`$bundleRes/public/skillico/${p_skill}`, _iconSkill.$Sprite);
    // A `ship_id` of 3 ends the path in `003`, and 0 ends it in `All`.
    Loader.loadSpriteFrame(SHIPS + (ship_id ? `00${ship_id}` : 'All'), _img_MotherShip.$Sprite);
    _labName.$i18nLabel.string = ship_id
      ? Config.getRowAttr('mothership_tech', 'type', ship_id, 'name')
      : '5_captainSkin4';
  }

  /** None for one that is worn, but newer than this page's tables. */
  private get skin(): PlayerSkinRow | null {
    return Invoke.Config.getRowInfo('player_skin', 'id', this.list.curId, true);
  }

  _onIconSkillTouchEnd(): void {
    const { p_skill: skillId, skill_name: name, skill_desc: desc } = this.skin!;
    openScreen<passiveSkillDesc>('public/prefabs/passiveSkillDesc', 'Canvas', { skillId, name, desc });
  }

  _onBtnSetTouchEnd(): void {
    captainSkinHelper.setPlayerSkin({ skinId: this.list.curId }, () => this.updateUI());
  }
}
