/*
 * Draws the study screen for one chosen entry and sends the player's steps to the helper. The
 * chosen entry is the only state kept here; levels, prices and the next type are read afresh from
 * the helper at each redraw. A tap on an entry comes back as a COMMANDERSTUDY event, which stores
 * the choice, remembers it for the next opening and redraws. A study step redraws when its answer
 * arrives, and a reset does so through the same event.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { CoinTool } from '@/core/CoinTool';
import { GOLD } from '@/core/currency';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemNum';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { SlidingScreen } from '@/ui/screens/SlidingScreen';
import { commanderStudyHelper } from '../commanderStudyHelper';
import { KNOWLEDGE, TYPES } from '../studyRows';
import './commanderAttrItem';
import './commanderStudyItem';
import type { commanderStudyResetPrefab } from './commanderStudyResetPrefab';
import { getSelectType, rememberSelectType } from './studySelection';

export interface StudyPlace {
  /** The entry. */
  type: number;
  pos: readonly [x: number, y: number];
  scale: number;
}

const FOLDER = 'mainScene/prefabs/carrierPrefab/commanderStudy/';
const ITEM_ICONS = '$bundleRes/public/itemIconMin';
const NOTES = 42;
/**
 * The colours of the owned amount in the price: the first when it covers what is needed, the
 * second when it doesn't.
 */
const [ENOUGH, SHORT] = ['#ffffff', '#FF0000'];

/** The knowledge in the middle, and the camps of the races around it. */
export const commanderStudyData: readonly StudyPlace[] = [
  { type: 0, pos: [-20, -130], scale: 1 },
  { type: 1, pos: [-295, -65], scale: 0.75 },
  { type: 2, pos: [-195, 105], scale: 0.75 },
  { type: 3, pos: [-18, 170], scale: 0.75 },
  { type: 4, pos: [160, 105], scale: 0.75 },
  { type: 5, pos: [255, -60], scale: 0.75 },
];

/** Studies the knowledge and the camps of the races: an entry to choose, its six attributes, and the next step. */
@component('commanderStudy')
export class commanderStudy extends SlidingScreen {
  /**
   * Read when the screen is created, so it opens on the remembered entry.
   */
  private commanderStudyIndex = getSelectType();

  start(): void {
    super.start();
    Invoke.Event.on(EventKeyEnum.COMMANDERSTUDY, this.choose, this);
    this.$ui._itemNumGold.$itemNum.setData({ id: NOTES });
    this.$ui._itemNumDiamond.$itemNum.setData({ id: GOLD });
    this.updateUI();
  }

  /**
   * The reset dialog sends the same event for the camp already chosen, so an unchanged entry must
   * still redraw.
   */
  private choose(entry: number): void {
    this.commanderStudyIndex = entry;
    rememberSelectType(entry);
    this.updateUI();
  }

  @isComponentValid()
  updateUI(): void {
    const entry = this.commanderStudyIndex;
    const { _txt_tips, _btnReset, _labGuild } = this.$ui;
    // Without a guild the studies give no bonus, so the hint appears as long as there is no
    // guildId.
    _labGuild.active = !Invoke.userData.getUserInfo().guildId;
    const { studyCampLev } = commanderStudyHelper.getCommanderStudyByTypeLevel(entry);
    const name = `<LAN>${commanderStudyHelper.getCommanderStudyTextTips(entry)}</LAN>`;
    _txt_tips.$i18nLabel.init('10_commanderstudy_10001', [name, studyCampLev]);
    // Only a camp can be reset, so the knowledge has no reset button.
    _btnReset.active = entry !== KNOWLEDGE;
    for (const type of TYPES) this.$ui[`_attr${type}`].$commanderAttrItem.setData(type, entry);
    for (const place of commanderStudyData) {
      // The last argument reaches the item as its other value, by which it knows whether it is the
      // selected one.
      this.$ui[`_study${place.type}`].$commanderStudyItem.setData(place, place.type, commanderStudyData, entry);
    }
    this.showPrice(commanderStudyHelper.getNextPrice(entry));
  }

  /** A price has two items; without them the entry is at its last level. */
  private showPrice([first, second]: readonly ItemAmount[]): void {
    // The price and the button give way to the notice of the last level, so the two are never
    // shown together.
    const { _txt_richtextLayer, _btnStudy, _img_maxTips } = this.$ui;
    const hasNext = first !== undefined && second !== undefined;
    _txt_richtextLayer.active = _btnStudy.active = hasNext;
    _img_maxTips.active = !hasNext;
    if (hasNext) this.writePrice([first, second]);
  }

  private writePrice(price: readonly ItemAmount[]): void {
    const { Bag, Config, Loader } = Invoke;
    const icons = price.map(({ id }) => Config.getRowAttr('item', 'id', id, 'img') ?? '');
    // Each item fills three places of the text in a fixed order: icon, colour, owned and needed
    // amount. Two items thus make six words, and the translated text must use them in this order.
    // Owning 5 where 12 are needed gives the second colour.
    const words = price.flatMap(({ id, num }, i) => {
      const owned = Bag.getPropertyCount(id);
      const icon = `<img src="${icons[i]}" width=36 height=36 align=center click="item_info" param="${id}"/>`;
      return [icon, owned >= num ? ENOUGH : SHORT, `${CoinTool.carry(owned)}/${CoinTool.carry(num)}`];
    });
    const { _txt_richtext } = this.$ui;
    _txt_richtext.$i18nLabel.init('10_commanderstudy_10002', words);
    Loader.loadRichtextImageAtlas(_txt_richtext.$RichText, ITEM_ICONS, icons);
  }

  // ---- Buttons

  _onBtnStudyTouchEnd(): void {
    const camp = this.commanderStudyIndex;
    // The price is checked again at the tap, since the button stays visible when the items run
    // short.
    if (!Invoke.Bag.isHaveNeed(commanderStudyHelper.getNextPrice(camp))) {
      TooltipText.i18nShow('4_wish23');
      return;
    }
    const type = commanderStudyHelper.getNextType(camp);
    // The knowledge has a request of its own without a camp. The redraw afterwards reads the
    // levels from the helper, so these must be stored before the callback runs.
    if (camp === KNOWLEDGE) commanderStudyHelper.upgradeKnowledge({ type }, () => this.studied());
    else commanderStudyHelper.upgradeCommand({ camp, type }, () => this.studied());
  }

  @isComponentValid()
  private studied(): void {
    this.updateUI();
    TooltipText.i18nShow('4_knowledge8');
  }

  _onBtnResetTouchEnd(): void {
    // The entry goes along as the dialog's data and tells it which camp to reset.
    openScreen<commanderStudyResetPrefab>(`${FOLDER}commanderStudyResetPrefab`, 'Canvas', this.commanderStudyIndex);
  }

  _onBtnAttrTouchEnd(): void {
    openScreen(`${FOLDER}commanderStudyAttrPrefab`, 'Canvas');
  }

  _onBtnCloseTouchEnd(): void {
    this._onBtnBackTouchEnd();
  }
}
