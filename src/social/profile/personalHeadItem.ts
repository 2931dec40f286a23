/*
 * Draws the cells from which a player picks a head, frame, portrait or honour title. A cell gets
 * its entry and, as other, the id that is selected now. A touch on something owned emits
 * PERSONAL_INFORMATION with an action and an id, and leaves the change to the screen that listens.
 * A touch on something else tells how it is come by; heads, frames and titles can also offer a
 * jump there.
 */
import { tipsPrefab } from '@/bag/tipsPrefab';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { JumpManager } from '@/player/JumpManager';
import { leadsSomewhere } from '@/player/jumpRules';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { daysLeft, type HonourEntry, nameOfHonour } from './honourHelper';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.PERSONAL_INFORMATION]: [what: string, id: number];
  }
}

/** A picture to choose from. */
export interface Choice {
  id: number;
  /**
   * File name of the image for heads and frames; portraits load theirs by id.
   */
  name: string;
  /** Tells the screen what was chosen. */
  action: string;
  isOwned: boolean;
  isTimed?: boolean;
  /** The text key of how it is come by, and the way there. */
  desc?: string;
  jump_id?: number;
}

const [OPEN, LOCKED] = [hex('#ffffff'), hex('#505050')];
/**
 * In order of precedence, since only the first SHOWN_BONUSES above zero are listed.
 */
const BONUSES = ['hp_max', 'atk', 'speed', 'hp_max_per', 'atk_per'] as const;
const SHOWN_BONUSES = 3;

const tell = (action: string, id: number): void => Invoke.Event.emit(EventKeyEnum.PERSONAL_INFORMATION, action, id);

/** Offers the way to where something can be earned. */
function offerWay(strTip: string, jump: number, strTipParams?: string[]): void {
  const words = { strBtnL: '6_personal_10013', strBtnR: '6_personal_10014' };
  // The jump happens only when the right button is touched.
  tipsPrefab.show({ strTip, strTipParams, ...words, cbClickR: () => JumpManager.jump(jump) });
}

/** A head or a frame. */
@component('personalHeadItem')
export class personalHeadItem extends DizaView<Choice, string | number> {
  protected show({ id, name, action, isOwned, isTimed }: Choice): void {
    const { _icon, _frame, _select, _time } = this.$ui;
    // Heads and frames share this cell, and the action is what tells them apart.
    const isHead = action === 'updateHeadSel';
    const folder = isHead ? 'heroHead' : 'peopleHead';
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/${folder}/${name}`, _icon.$Sprite);
    _icon.$Sprite.color = isOwned ? OPEN : LOCKED;
    _frame.active = isHead;
    // Compared as strings, because ids are numbers here while the chosen head is kept as a string:
    // 1401 has to match '1401'.
    _select.active = `${id}` === `${this.other}`;
    _time.active = Boolean(isTimed);
    if (isTimed) _time.$i18nLabel.init('1_personalSet_100012', ['7']);
  }

  _onTouchEnd(): void {
    const { id, action, isOwned, desc = '', jump_id } = this.data!;
    if (isOwned) tell(action, id);
    else if (jump_id) offerWay(desc, jump_id);
    else TooltipText.i18nShow(desc);
  }
}

/** A portrait. */
@component('personalHalfItem')
export class personalHalfItem extends DizaView<Choice, string | number> {
  protected show({ id, isOwned }: Choice): void {
    const { _icon, _lock, _select } = this.$ui;
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/userImageBust/${id}`, _icon.$Sprite);
    _lock.active = !isOwned;
    _select.active = `${id}` === `${this.other}`;
  }

  _onTouchEnd(): void {
    const { id, action, isOwned, desc = '' } = this.data!;
    if (isOwned) tell(action, id);
    else TooltipText.i18nShow(desc);
  }
}

/** An honour title with what it gives. */
@component('personalHonorItem')
export class personalHonorItem extends DizaView<HonourEntry, number> {
  protected show({ row, isValid, isNew }: HonourEntry): void {
    const { $ui } = this;
    $ui._title.$i18nSprite.string = `heroHonor/${row.id}`;
    $ui._labName.$i18nLabel.string = nameOfHonour(row);
    $ui._labDesc.$i18nLabel.init(row.desc);
    // Worn is what the player record holds; selected is the choice, which may not be saved yet.
    $ui._worn.active = Invoke.userData.getUserInfo().title === row.id;
    $ui._lock.active = !isValid;
    $ui._new.active = isNew;
    $ui._select.active = row.id === this.other;
    this.showBonuses(row);
    const days = daysLeft(row);
    $ui._time.active = days !== undefined;
    if (days !== undefined) {
      // 3.7 days show as 3; less than one day, such as 20/24, gets a text of its own, as it would
      // round down to 0.
      $ui._time.$i18nLabel.init('6_personal_10015', [days < 1 ? '<LAN>6_personal_10017</LAN>' : Math.floor(days)]);
    }
  }

  private showBonuses(row: HonourEntry['row']): void {
    // With atk 50, atk_per 5 and the rest at 0, the first two lines show atk and atk_per and the
    // third is hidden.
    const given = BONUSES.filter((name) => row[name] > 0).slice(0, SHOWN_BONUSES);
    for (let i = 0; i < SHOWN_BONUSES; i++) {
      const line = this.$ui[`_bonus${i}`];
      const name = given[i];
      // Set both ways, so that a line left over from an earlier row with more bonuses is hidden.
      line.active = name !== undefined;
      if (name) {
        const value = Invoke.PropertyMgr.getDatasByAttrRate(name, row[name]);
        line.$i18nLabel.init('6_personal_10011', [`<LAN>${name}</LAN>`, value]);
      }
    }
    this.$ui._range.active = given.length > 0;
    this.$ui._range.$i18nLabel.init(row.is_add_leader_attr === 1 ? '6_personal_10008' : '6_personal_10009');
  }

  _onTouchEnd(): void {
    const { row, isValid } = this.data!;
    if (isValid) tell('updateHonorSel', row.id);
    else if (!leadsSomewhere(row.jump_id)) TooltipText.i18nShow(row.desc);
    else {
      // The place is itself a text key, so it goes into the question as a tag to be translated.
      const place = Invoke.Config.getRowAttr('jump', 'id', row.jump_id, 'name');
      offerWay('6_personal_10012', row.jump_id, [`<LAN>${place}</LAN>`]);
    }
  }
}
