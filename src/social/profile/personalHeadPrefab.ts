/*
 * Lets the player try out looks on five tabs and save them together. onLoad copies the current
 * look and takes a snapshot of the titles; turnTo and updateUI fill the list of the open tab. A
 * touched cell sends PERSONAL_INFORMATION, on which choose writes the id into the copy and redraws
 * the list and the preview. The save button sends the copy to the server.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import type { UserInfo } from '@/player/userInfo';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { FullScreen } from '@/ui/screens/FullScreen';
import { personalHelper } from '../personalHelper';
import { forgetNewHonours, type HonourEntry, honourList, isValidHonour, nameOfHonour } from './honourHelper';
import './personalHeadItem';
import type { Choice } from './personalHeadItem';
import { ownedFirst, ownsFrame, ownsPicture } from './pictures';

/** The tabs: the portrait, the picture of the main page, the head, its frame and the honour title. */
enum Tab {
  /**
   * The numbers pick the nodes _toggle1 to _toggle5, and the names, read back through Tab[tab],
   * are fields of the look; neither can change alone.
   */
  bust = 1,
  mainPage,
  flag,
  headFrame,
  title,
}

type Look = Partial<Pick<UserInfo, 'flag' | 'bust' | 'headFrame' | 'mainPage' | 'title'>>;

/** By the actions of the cells. */
const ACTIONS: Record<string, keyof Look> = {
  updateHeadSel: 'flag',
  updateHeadFrameSel: 'headFrame',
  updateHalfSel: 'bust',
  updateMainHalfSel: 'mainPage',
  updateHonorSel: 'title',
};

/** How others see the player: head, frame, portraits and title. Nothing counts before it is saved. */
@component('personalHeadPrefab')
export class personalHeadPrefab extends FullScreen {
  private tab = Tab.flag;
  private look!: Look;
  private honours: HonourEntry[] = [];

  /** "honour" begins with the titles. */
  setData(word?: string): void {
    // Has to come before start, which opens this tab.
    if (word === 'honour') this.tab = Tab.title;
  }

  onLoad(): void {
    const { flag, bust, headFrame, mainPage } = Invoke.userData.getUserInfo();
    // The title is left out: as long as look.title is undefined, none was chosen, and saving does
    // not send one.
    this.look = { flag, bust, headFrame, mainPage };
    // Taken before turnTo can clear the stored new titles, so their marks stay for as long as the
    // screen is open.
    this.honours = honourList();
    this.$ui._toggle5.$Reminder.refreshReminder(Red.PersonalHonor);
    Invoke.Event.on(EventKeyEnum.PERSONAL_INFORMATION, this.choose, this);
  }

  start(): void {
    this.turnTo(this.tab);
  }

  // ---- Tabs

  _onToggle1TouchEnd(): void {
    this.turnTo(Tab.bust);
  }

  _onToggle2TouchEnd(): void {
    this.turnTo(Tab.mainPage);
  }

  _onToggle3TouchEnd(): void {
    this.turnTo(Tab.flag);
  }

  _onToggle4TouchEnd(): void {
    this.turnTo(Tab.headFrame);
  }

  _onToggle5TouchEnd(): void {
    this.turnTo(Tab.title);
  }

  private turnTo(tab: Tab): void {
    this.tab = tab;
    this.$ui[`_toggle${tab}`].$Toggle.isChecked = true;
    if (tab === Tab.title) forgetNewHonours();
    this.updateUI();
    for (const list of [this.$ui._portraits, this.$ui._pictures]) list.$ScrollViewE.refreshScrollview();
  }

  protected updateUI(): void {
    const { $ui, tab, look } = this;
    const isPortrait = tab === Tab.bust || tab === Tab.mainPage;
    $ui._portraits.active = isPortrait;
    $ui._honours.active = tab === Tab.title;
    $ui._pictures.active = !isPortrait && tab !== Tab.title;
    // Tab[tab] gives bust or mainPage here; the cast only satisfies the type.
    if (isPortrait) $ui._portraits.$ScrollViewE.setScrollviewDatas(this.portraits(), look[Tab[tab] as 'bust']);
    else if (tab === Tab.title) $ui._honours.$ScrollViewE.setScrollviewDatas(this.honours, look.title);
    else {
      const pictures = tab === Tab.flag ? this.heads() : this.frames();
      $ui._pictures.$ScrollViewE.setScrollviewDatas(pictures, look[Tab[tab] as 'flag']);
    }
    this.showPreview();
  }

  private heads(): Choice[] {
    const rows = Invoke.Config.getRowInfos('headiconConfig');
    // The row is spread first, so that the fields set here win over columns of the same name.
    return ownedFirst(
      rows.map((row) => ({
        ...row,
        action: 'updateHeadSel',
        isOwned: ownsPicture(row.id, row),
        isTimed: row.time_limit === 1,
      })),
    );
  }

  private frames(): Choice[] {
    const rows = Invoke.Config.getRowInfos('headframeConfig');
    return ownedFirst(
      rows.map((row) => {
        const isOwned = ownsFrame(row.id, row.default);
        return { ...row, action: 'updateHeadFrameSel', isOwned, isTimed: row.time_limit === 1 };
      }),
    );
  }

  private portraits(): Choice[] {
    // The main page offers only rows whose mainPage is set; the portrait tab offers them all.
    const isMain = this.tab === Tab.mainPage;
    const action = isMain ? 'updateMainHalfSel' : 'updateHalfSel';
    return Invoke.Config.getRowInfos('avatarConfig')
      .filter(({ mainPage }) => !isMain || Boolean(mainPage))
      .map((row) => ({ ...row, name: `${row.id}`, action, isOwned: ownsPicture(row.id, row) }));
  }

  // ---- The choice

  private choose(action: string, id: number): void {
    const part = ACTIONS[action];
    if (!part) return;
    // Frame and title ids are kept as numbers, the others as strings: a head 1401 becomes '1401',
    // a title 6 stays 6.
    const isNumber = part === 'headFrame' || part === 'title';
    Object.assign(this.look, { [part]: isNumber ? id : `${id}` });
    this.updateUI();
  }

  private showPreview(): void {
    const { $ui, look } = this;
    $ui._headPrefab.$headPrefab.setData({ flag: look.flag, headFrame: look.headFrame });
    // The tabs other than the main page's preview the bust.
    const portrait = this.tab === Tab.mainPage ? look.mainPage : look.bust;
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/userImageBust/${portrait || 1}`, $ui._bust.$Sprite);
    const title = this.shownTitle;
    $ui._title.active = title !== undefined;
    if (title) $ui._title.$i18nSprite.string = `heroHonor/${title}`;
    this.describe();
  }

  /** The chosen title, else the worn one while it is valid. */
  private get shownTitle(): number | undefined {
    const id = this.look.title ?? Invoke.userData.getUserInfo().title;
    const row = id ? Invoke.Config.getRowInfo('honorConfig', 'id', id) : null;
    // A worn title that has run out gives undefined, and the preview then hides it.
    return row && (this.look.title || isValidHonour(row)) ? id : undefined;
  }

  /** Before one is chosen, the text tells of the newest, which the list begins with. */
  private get describedTitle(): number | undefined {
    // honourList puts new titles first, so the first entry tells whether there is one.
    const [first] = this.honours;
    return this.look.title ?? (first?.isNew ? first.row.id : this.shownTitle);
  }

  private describe(): void {
    const { flag, headFrame } = this.look;
    // False on the other tabs, which leaves honour null; on the two portrait tabs row is null as
    // well, and both labels are emptied.
    const title = this.tab === Tab.title && this.describedTitle;
    const honour = title ? Invoke.Config.getRowInfo('honorConfig', 'id', title) : null;
    const row =
      this.tab === Tab.flag
        ? Invoke.Config.getRowInfo('headiconConfig', 'id', flag || '1401')
        : this.tab === Tab.headFrame
          ? Invoke.Config.getRowInfo('headframeConfig', 'id', headFrame || 1)
          : honour;
    this.$ui._labName.$i18nLabel.string = honour ? nameOfHonour(honour) : (row?.name_desc ?? '');
    this.$ui._labDesc.$i18nLabel.init(row?.desc ?? '');
  }

  _onBtnSaveTouchEnd(): void {
    // The callback runs only when the server has accepted the change, so a refusal leaves the
    // screen and the choice as they are.
    personalHelper.modifyUserData(this.look, () => {
      TooltipText.i18nShow('1_personalSet_100026');
      Invoke.Event.emit(EventKeyEnum.CHANGE_USERINFO);
      // The player may have left the screen before the reply came.
      if (this.isValid) this.node.destroy();
    });
  }
}
