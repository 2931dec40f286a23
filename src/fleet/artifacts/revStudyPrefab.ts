/*
 * Shows the list of artifacts and, for the selected one, its values, its special bonus or bonds,
 * and the buttons to build or raise it. At the start the list and a first selection go into
 * revStudyHelper; from then on a tap in the list, outdated data or a finished unlock leads to
 * redraw, which refreshes the cells and runs udpateUI. That method puts the selected row and its
 * owned record into two fields, from which the other methods read, so it has to come first.
 */
import { showPrice } from '@/bag/amountStrip';
import { getItems } from '@/bag/getItems';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { showItemPicture } from '@/bag/itemPicture';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { whenOutdated } from '@/net/missed';
import { showAttrs } from '@/player/attrLine';
import {
  getRevStudyFetterInfos,
  getSinglePilotCombat,
  getSingleRevStudyAttr,
  type RelicRow,
} from '../relic/relicAttributes';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { UnlockManager } from '@/player/UnlockManager';
import { GrayTool } from '@/ui/effects/GrayTool';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import '@/ui/widgets/starsPrefab';
import { levelCap, starRowOf } from '../pilot/pilotRules';
import type { ArtifactRecord } from './revStudyData';
import { ARTIFACTS, revStudyHelper } from './revStudyHelper';
import './revStudyItem';

const FOLDER = 'mainScene/prefabs/revStudyPrefab/';
const PARTNERS = [1, 2, 3];

enum Page {
  special = 1,
  bonds,
}

/** All artifacts, and beside them what the selected one gives and takes. */
@component('revStudyPrefab')
export class revStudyPrefab extends FullScreen {
  private pilotDatas: RelicRow | undefined;
  private pilotSerDatas: ArtifactRecord | null = null;
  private pilotSpeIndex = Page.special;

  start(): void {
    whenOutdated(this, this.redraw);
    Invoke.Event.on(EventKeyEnum.PILOTBAGSELECT, this.redraw, this);
    // Fills the shared list and index that udpateUI reads right after.
    this.initScrollView();
    this.udpateUI();
  }

  private initScrollView(): void {
    const rows = revStudyHelper.getAllPilotDatas();
    revStudyHelper.setAllPilotsDatas(rows);
    // The index is set before the cells get their data, as a cell compares its own index with it
    // to show the mark.
    revStudyHelper.setPilotByIndex(revStudyHelper.setPilotByIndexNormal(rows));
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(rows, 'list');
  }

  /**
   * The reply to an unlock calls this too, and the screen may have been closed by then.
   */
  @isComponentValid()
  private redraw(): void {
    this.$ui._scrollview.$ScrollViewE.refresh();
    this.udpateUI();
  }

  udpateUI(): void {
    const all = revStudyHelper.getAllPilotsDatas();
    const owned = Invoke.revStudyData.getDatas(true).length;
    this.$ui._txt_collectProgress.$i18nLabel.init('6_pilot_10003', [owned, all.length]);
    this.pilotDatas = all[revStudyHelper.getPilotByIndex()];
    // An index outside the list gives no row, and the details stay as they were.
    if (!this.pilotDatas) return;
    // Null for an artifact that isn't owned; the methods below take that as the sign to offer
    // building it.
    this.pilotSerDatas = revStudyHelper.getPilotSerDataById(this.pilotDatas.id);
    this.showArtifact(this.pilotDatas);
    this.refreshReminderHandler();
    // Keeps the page that was open while the player moves from one artifact to another, if the new
    // one has bonds.
    this.updateSkillDesText(this.pilotSpeIndex);
  }

  private showArtifact({ id, name }: RelicRow): void {
    const { _txt_pilotName, _txt_powerLb, _starsPrefab, _img_pilot, _attr1, _attr2, _txt_powerValue } = this.$ui;
    const { star = 0, level = 0 } = this.pilotSerDatas ?? {};
    _txt_pilotName.$i18nLabel.init(name);
    Invoke.Bag.setQualityColor(_txt_pilotName, id);
    _txt_powerLb.active = level > 0;
    _txt_powerLb.$Label.string = `+${level}`;
    _starsPrefab.$starsPrefab.setStar(star);
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/revStudyBust/artifact_${id}`, _img_pilot.$Sprite);
    // One that isn't owned is shown with the values it would have at star 1, so the player sees
    // what building it brings.
    const attributes = getSingleRevStudyAttr(this.pilotSerDatas ?? { id, star: 1 });
    showAttrs([_attr1, _attr2], Object.keys(attributes), attributes);
    _txt_powerValue.$Label.string = `${getSinglePilotCombat(attributes)}`;
  }

  private refreshReminderHandler(): void {
    const { _btnManufacture, _btnStarUp, _btnLevUp } = this.$ui;
    // Building is asked by table id, while the two raises below need the alias of an owned record.
    _btnManufacture.$Reminder.refreshReminder(Red.NEWPILOTBAG_UNLOCK, this.pilotDatas!.id);
    const idAlias = this.pilotSerDatas?.idAlias;
    if (!idAlias) return;
    _btnStarUp.$Reminder.refreshReminder(Red.NEWPILOTBAG_UPSTAR, idAlias);
    _btnLevUp.$Reminder.refreshReminder(Red.NEWPILOTBAG_UPGRADE, idAlias);
  }

  // ---- What it gives beyond attributes

  _onToggle1TouchEnd(): void {
    this.updateSkillDesText(Page.special);
  }

  _onToggle2TouchEnd(): void {
    this.updateSkillDesText(Page.bonds);
  }

  updateSkillDesText(page: Page): void {
    // Comes first, as the number of partners decides whether the page of bonds can be shown at
    // all.
    const partners = this.updateFetterHeadInfos();
    // Without partners the special page replaces the chosen one, and it stays chosen for the next
    // artifact.
    this.pilotSpeIndex = partners > 0 ? page : Page.special;
    const { _toggle1, _toggle2, _txt_skillSpecDes } = this.$ui;
    const isSpecial = this.pilotSpeIndex === Page.special;
    (isSpecial ? _toggle1 : _toggle2).$Toggle.isChecked = true;
    _txt_skillSpecDes.$i18nLabel.init('6_pilot_10014', [() => (isSpecial ? this.specialText() : this.bondsText())]);
    this.updatePilotBottomUI();
  }

  private specialText(): string {
    const { id } = this.pilotDatas!;
    // Describes star 1 for an artifact that isn't owned, in keeping with the values shown above.
    const star = this.pilotSerDatas?.star || 1;
    const { effect_type, desc = '' } = starRowOf('artifact', id, star) ?? {};
    const words = `<LAN>${desc}</LAN>`;
    // Type 0 counts nothing, so the description stands alone without steps and gains.
    if (!effect_type) return Invoke.i18n._getLabel('6_pilot_10026', [words]);
    const { haveNum, maxNum, attrMap } = revStudyHelper.getPilotSpecAdd({ id, star });
    // The count isn't limited by itself: 50 reached with a limit of 15 makes 15 steps, and a gain
    // of 30 a step is then shown as 450.
    const steps = Math.min(haveNum, maxNum);
    const { PropertyMgr } = Invoke;
    const gains = Object.entries(attrMap).map(
      ([key, value]) =>
        `<LAN>${PropertyMgr.getPropertyText(key)}</LAN> + ${PropertyMgr.getDatasByAttrRate(key, value * steps)} `,
    );
    return Invoke.i18n._getLabel('6_pilot_10025', [words, `${steps} / ${maxNum}`, gains.join('')]);
  }

  private bondsText(): string {
    const { fetterDescArr } = getRevStudyFetterInfos(this.pilotDatas!.id);
    // A completed bond gets another wording than one that is still open.
    const inWords = ({ desc, isFetterUp }: (typeof fetterDescArr)[number]): string =>
      Invoke.i18n._getLabel(isFetterUp ? '6_pilot_10016' : '6_pilot_10017', [`<LAN>${desc}</LAN>`]);
    return fetterDescArr.map(inWords).join('');
  }

  /** Shows the artifacts that it has a bond with, and says how many there are. */
  private updateFetterHeadInfos(): number {
    const { id, fetter_pilot_id } = this.pilotDatas!;
    // The row may name the artifact itself among the members of the bond; it isn't its own
    // partner.
    const partners = (fetter_pilot_id || []).filter((one) => one !== id);
    const { $ui } = this;
    $ui._toggle2.active = $ui._layout_fetter.active = partners.length > 0;
    // The nodes are numbered from 1 and the partners from 0. With two partners the third head is
    // hidden.
    for (const k of PARTNERS) {
      const partner = partners[k - 1];
      const head = $ui[`_img_fetter_role${k}`];
      head.active = partner !== undefined;
      if (!partner) continue;
      const record = revStudyHelper.getPilotSerDataById(partner);
      showItemPicture($ui[`_img_role${k}`].$Sprite, partner);
      $ui[`_txt_roleStar${k}`].$Label.string = `${record?.star ?? 0}`;
      $ui[`_img_star${k}`].active = record !== null;
      // Partners that the player lacks are greyed, and their star is hidden.
      GrayTool.grayNode(head, !record);
    }
    return partners.length;
  }

  // ---- What can be done for it

  private updatePilotBottomUI(): void {
    const { _btnManufacture, _unlockCost, _btnStarUp, _btnLevUp, _txt_levUp } = this.$ui;
    const { id, unlock_cost, max_star } = this.pilotDatas!;
    const record = this.pilotSerDatas;
    _btnManufacture.active = _unlockCost.active = !record;
    _btnLevUp.active = record !== null;
    // Looks for the row of the next star: at star 5 of 5 there is none for 6, and the button goes.
    _btnStarUp.active = record !== null && starRowOf('artifact', id, record.star + 1) !== null;
    GrayTool.grayNode(_btnLevUp, this.isTop(max_star));
    // The strip shows the first item of the price; a row without a price leaves it empty.
    if (!record) showPrice(_unlockCost, (unlock_cost || []).slice(0, 1));
    else if (this.isTop(max_star)) _txt_levUp.$i18nLabel.init('6_pilot_10014', ['MAX']);
    else _txt_levUp.$i18nLabel.init('6_pilot_10019');
  }

  /**
   * Measures the level against the cap of the highest star, not of the present one. An artifact
   * that is full for its present star therefore still opens the level window.
   */
  private isTop(maxStar: number): boolean {
    return (this.pilotSerDatas?.level ?? 0) >= levelCap('artifact', maxStar);
  }

  _onBtnManufactureTouchEnd(): void {
    const { id, unlock_cost } = this.pilotDatas!;
    // Stops before the request when the check of the price says so.
    if (itemInfoPrefab.checkCountShow(unlock_cost || [])) return;
    revStudyHelper.artifactUnlock({ artifactId: id }, () => {
      getItems.show({ getItemList: [{ id, num: 1 }] });
      // With the record now there, the build button gives way to those for stars and levels.
      this.redraw();
    });
  }

  _onBtnStarUpTouchEnd(): void {
    openScreen(`${FOLDER}revStudyUpStarPrefab`, 'Canvas');
  }

  _onBtnLevUpTouchEnd(): void {
    if (!UnlockManager.getInstance().isUnlockOrTip(ARTIFACTS) || !this.pilotSerDatas) return;
    // At the top the button is grey, and a tap on it opens nothing.
    if (!this.isTop(this.pilotDatas!.max_star)) openScreen(`${FOLDER}revStudyStrongUpPrefab`, 'Canvas');
  }
}
