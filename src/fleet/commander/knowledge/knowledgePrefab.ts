/*
 * Runs the study screen, which has two stages: a list of knowledge with the price of the selected
 * one, and the wheel of commanders once no knowledge has a next level. Each fetch makes
 * commanderHelper rebuild its lists, and build() then draws from them. A study changes only the
 * entry concerned and redraws without fetching again. The selection lives in commanderHelper, not
 * here, so it survives a new fetch. Total and stage come from those lists, while the way to the
 * camps is judged by the player's user info.
 */
import { showPrice } from '@/bag/amountStrip';
import type { ItemAmount } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { countItems } from '@/bag/itemNum';
import { AudioMgr } from '@/core/AudioMgr';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, view } from '@/engine';
import { CAPTAIN, showCaptain } from '@/fleet/carrier/skin/captainPicture';
import { connectorHelper } from '@/net/connectorHelper';
import { whenOutdated } from '@/net/missed';
import { Help } from '@/ui/overlays/Help';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { SlidingScreen, TOP_GROUPS } from '@/ui/screens/SlidingScreen';
import { commanderHelper } from '../commanderHelper';
import { commanderStudyHelper, commandSetting, type StudyResult } from '../commanderStudyHelper';
import { CAMPS } from '../studyRows';
import '../wheel/commanderPrefab';
import './knowledgeItemPrefab';

const ATTRIBUTES = 'mainScene/prefabs/carrierPrefab/commander/commanderAttributePrefab';
const STUDY = 'mainScene/prefabs/carrierPrefab/commanderStudy/commanderStudy';
const fromRight = () => ({ x: view.width });

/** Where the player studies: first all knowledge, then with the commanders on their wheel. */
@component('knowledgePrefab')
export class knowledgePrefab extends SlidingScreen {
  protected readonly hidden = {
    ...TOP_GROUPS,
    _leftLayer: fromRight,
    _centerLayer: fromRight,
    _girl: () => ({ scaleX: -3.525, scaleY: 3.525, opacity: 0 }),
  };
  /**
   * The price of the selected knowledge as last shown. The study button checks this copy, so
   * whatever changes the selection or its level has to call updateCost() afterwards.
   */
  private _costArr: readonly ItemAmount[] = [];

  start(): void {
    whenOutdated(this, this.fetch);
    super.start();
    const { Event } = Invoke;
    Event.on(EventKeyEnum.knowledge_update, this.updateCost, this);
    // The event's argument goes straight to showCounters(), so it has to be a list of items with
    // their amounts.
    Event.on(EventKeyEnum.commander_update, this.showCounters, this);
    const { _girl, _leftLayer, _centerLayer } = this.$ui;
    showCaptain(_girl.$Sprite, CAPTAIN.half);
    // Neither stage shows until the first reply decides between them. Until then updateCost()
    // returns early, even if a change in the bag calls it.
    _leftLayer.active = _centerLayer.active = false;
    // With no choice made, the next fetch selects the first knowledge that can still be raised, or
    // index 0 if there is none. Later fetches keep the player's choice.
    commanderHelper.setKnowledgeListDataById(null);
    this.fetch();
  }

  /** On the screen that covered this one the same studies go on. */
  onOpacityByFullScreen(opacity: number): void {
    // Levels may have changed on the screen above, and the lists here are copies from the last
    // fetch.
    if (opacity > 0) this.fetch();
  }

  private fetch(): void {
    connectorHelper.freely(() => commanderHelper.commandKnowledgeHandler({}, () => this.build()));
  }

  /**
   * chooseStage() has to come before updateCost(), which does nothing while the centre layer is
   * inactive. In the other order the first build would leave the price unfilled.
   */
  @isComponentValid()
  private build(): void {
    this.showProgress();
    this.chooseStage();
    const { $ScrollViewE } = this.$ui._scrollview;
    const entries = commanderHelper.getKnowledgeListData();
    $ScrollViewE.setScrollviewDatas(entries, { choose: (index: number) => this.choose(index) });
    $ScrollViewE.refresh();
    this.updateCost();
  }

  private showProgress(): void {
    const { _nowLevel, _nextLevel, _knowProgress2, _labGuild } = this.$ui;
    _labGuild.active = !Invoke.userData.getUserInfo().guildId;
    // The setting is a sum over all types, not a level of one type: levels 10, 10, 10, 10, 10 and
    // 9 make 59, and with a setting of 60 the bar stands at 59 / 60.
    const total = commanderHelper.getKnowledgeListData().reduce((sum, { lev }) => sum + lev, 0);
    const top = commandSetting('max_knowledge_lev');
    _nowLevel.$Label.string = `${total}`;
    _nextLevel.$Label.string = `${top}`;
    _knowProgress2.$ProgressBar.progress = total / top;
    this.showWayToCamps();
  }

  private showWayToCamps(): void {
    const { _btnCamps, _redCamps } = this.$ui;
    // The camps share one condition, eight full rounds of knowledge. As rounds are counted from
    // the sum, 48 steps are enough even when the types are uneven. The methods can be passed bare
    // because they call each other by class name, not through this.
    _btnCamps.active = CAMPS.some(commanderStudyHelper.isOpen);
    _redCamps.active = CAMPS.some(commanderStudyHelper.canRaise);
  }

  /** With all knowledge complete the commanders take its place. */
  private chooseStage(): void {
    const { _leftLayer, _centerLayer } = this.$ui;
    const isLearning = commanderHelper.getKnowledgeListData().some(({ element1 }) => element1);
    _centerLayer.active = isLearning;
    _leftLayer.active = !isLearning;
    // The wheel takes its data anew each time this stage is chosen, so after a new fetch it
    // doesn't keep old entries.
    if (!isLearning) _leftLayer.$commanderPrefab.setData();
  }

  // ---- The selected knowledge

  private get selected(): number {
    return commanderHelper.getKnowledgeListDataById();
  }

  @isComponentValid()
  updateCost(): void {
    const { _scrollviewCost, _costBg, _btnStudy, _maxTip, _redNode } = this.$ui;
    const entry = commanderHelper.getKnowledgeListDataByType(this.selected);
    // While the wheel is up the counters belong to its commander, whose price arrives by
    // commander_update. Going on here would replace them with those of the knowledge.
    if (!this.$ui._centerLayer.active || !entry) return;
    this._costArr = entry.element.cost || [];
    showPrice(_scrollviewCost, this._costArr);
    this.showCounters(this._costArr);
    _costBg.active = _btnStudy.active = entry.element1 !== undefined;
    _maxTip.active = !entry.element1;
    _redNode.active = Invoke.Bag.isHaveNeed(this._costArr);
  }

  private showCounters(price: readonly ItemAmount[]): void {
    const { _itemNumGold, _itemNumDiamond } = this.$ui;
    countItems(_itemNumGold, _itemNumDiamond, price);
  }

  private choose(index: number): void {
    AudioMgr.getInstance().playSound('click');
    if (index === this.selected) return;
    commanderHelper.setKnowledgeListDataById(index);
    this.$ui._scrollview.$ScrollViewE.refresh();
    this.updateCost();
  }

  _onBtnStudyTouchEnd(): void {
    const entry = commanderHelper.getKnowledgeListDataByType(this.selected);
    // A truthy answer from the check ends the tap before any request is sent.
    if (!entry || itemInfoPrefab.checkCountShow(this._costArr)) return;
    commanderHelper.upgradeKnowledge({ type: entry.type }, ({ result }) => this.studied(result!));
  }

  @isComponentValid()
  private studied({ type, level }: StudyResult): void {
    // The player may have turned to another one meanwhile.
    const index = commanderHelper.getKnowledgeListData().findIndex((entry) => entry.type === type);
    const select = index === this.selected;
    // The entry is replaced whole, because a new level shifts both the current and the next row.
    // knowledgeAt() returns it unselected, so the flag is put back by hand.
    commanderHelper.setKnowledListDatas(index, { ...commanderHelper.knowledgeAt(type, level), select });
    this.$ui._scrollview.$ScrollViewE.refresh();
    this.updateCost();
    this.showProgress();
    // The last possible step switches to the wheel right here: with five types at 10 and the sixth
    // going from 9 to 10, no entry has a next level any more.
    this.chooseStage();
    TooltipText.i18nShow('4_knowledge8');
  }

  // ---- Other screens

  _onBtnHelpTouchEnd(): void {
    // The help follows the stage on display, as both stages share this button.
    const [strTitle, strText] = this.$ui._centerLayer.active
      ? ['4_knowledge11', 'command_knowledge_tips']
      : ['4_knowledge12', 'command_upgrade_tips'];
    Help.show({ strTitle, strText, isI18nTitle: true, isI18nText: true });
  }

  _onBtnCampsTouchEnd(): void {
    openScreen(STUDY, 'TopFullScreen');
  }

  /** The wheel has such a button too. */
  _onBtnAttributeDetailTouchEnd(): void {
    openScreen(ATTRIBUTES, 'Canvas');
  }
}
