/*
 * Draws a floor of cards from what its TurnCardGame reports, and sends the player's choices, turns
 * and steps to the next floor. Nothing about the floor is kept here: each redraw asks the game
 * again. A tap on a closed card runs through `turn`, `sendTurn` and `reveal`, which ends in a
 * redraw. From the request until the reward is shown, `isBusy` holds back further turns and the
 * redraw of rewards and cards, so every way out of a turn has to clear it.
 */
import type { atcSelectPrefab, BigRewards } from '@/activities/turntable/atcSelectPrefab';
import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { DIAMOND } from '@/core/currency';
import { Invoke } from '@/core/services';
import type { ActivityInfo } from '@/timed/ActivityHelper';
import { ActivityPanel } from '@/timed/ActivityPanel';
import { type ActivityReply, sendMsg } from '@/timed/activityRequests';
import '@/bag/itemIconPrefab';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { asToastPrefab } from '@/player/asToastPrefab';
import { playOnce } from '@/ui/motion/playOnce';
import { whenSeen } from '@/ui/motion/whenSeen';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { DAYS_LEFT } from '@/ui/widgets/countdown';
import { type CardView, turnCardGrid } from './activityTurnCardGridPrefab';
import './activityTurnCardRewardPrefab';
import { type Card, deal } from './cards';
import type { TurnCardGame } from './TurnCardGame';
import { canGoOn } from './turnCardRed';

const SELECT = 'mainScene/prefabs/ActivityPrefab/turnCard/atcSelectPrefab';
/**
 * `reveal` completes this with big or open, as in spine/uiSpine/UI_turnCard_big.
 */
const EFFECTS = 'spine/uiSpine/UI_turnCard_';

/**
 * The base of activities with floors of cards: the player chooses a big reward, which is then hidden among the others,
 * and turns cards until it is found. The kit has their look as `TurnCardsPage`.
 */
export abstract class TurnCardPage extends ActivityPanel {
  protected abstract readonly game: TurnCardGame;
  /** A card is being turned. */
  private isBusy = false;

  protected getMoney() {
    return [{ id: DIAMOND }, this.game.getCost(this.activityId)];
  }

  protected show(_activity: ActivityInfo): void {
    // Price and time left give away nothing about a card, so they are drawn even during a turn.
    this.showCost();
    this.showTimeLeft(this.$ui._timeCoutdown, { keys: DAYS_LEFT });
    // What a card held is still to be seen.
    if (this.isBusy) return;
    this.showRewards();
    this.showCards();
  }

  private showCost(): void {
    const { game, activityId } = this;
    const prices = game.getDiamondCosts(activityId).length;
    // With 5 prices and 2 turns paid the label reads 3 / 5; a count beyond the prices shows 0.
    const left = Math.max(0, prices - game.getDiamondCount(activityId));
    this.$ui._diamondNum.$i18nLabel.init('4_activity12', [`${left} / ${prices}`]);
    const cost = this.getPrice();
    if (!cost) return;
    const icon = `${Invoke.Config.getRowAttr('item', 'id', cost.id, 'img') ?? ''}`;
    const { _costNum } = this.$ui;
    _costNum.$i18nLabel.init('4_activity13', [icon, cost.num]);
    Invoke.Loader.loadRichtextImageAtlas(_costNum.$RichText, '$bundleRes/public/itemIconMin/', [icon]);
  }

  /** Tickets first; then diamonds, more for each further turn of a day. */
  private getPrice(): ItemAmount | undefined {
    const { game, activityId } = this;
    const ticket = game.getCost(activityId);
    // The number of paid turns is the index of the next price: with [10, 20, 50] and one turn
    // paid, the next takes 20. Past the end there is no price.
    const num = game.getDiamondCosts(activityId)[game.getDiamondCount(activityId)];
    // The ticket price also comes back when the diamond prices are used up, even if the bag holds
    // too few; `turn` puts it through checkCountShow before anything is sent.
    if (!ticket || num === undefined || Invoke.Bag.getPropertyCount(ticket.id) >= ticket.num) return ticket;
    return { id: DIAMOND, num };
  }

  /** What the floor holds, and the big reward. */
  private showRewards(): void {
    const { game, activityId } = this;
    const { _scrollview, _floor, _jiaLayer, _itemLayer, _itemIconPrefab, _bigName, _bigNum, _again, _get, _nextBtn } =
      this.$ui;
    const floor = game.getFloor(activityId);
    const turned = Object.values(game.getTurned(activityId));
    const groups = (floor?.groups ?? []).map((group) => {
      // A group of 4 cards with id 7 has 2 left when the turned ids are 7, 7 and 9.
      const left = Math.max(0, group.below - turned.filter((id) => id === group.id).length);
      return { ...group, left };
    });
    _floor.$i18nLabel.init('4_activity15', [floor?.id ?? 1]);
    _scrollview.$ScrollViewE.setScrollviewDatas(groups);
    _nextBtn.active = canGoOn(game, activityId);
    const chosen = game.getChosen(activityId);
    // Just one of the two layers is shown. Without a choice there is no item to fill the other,
    // hence the return below.
    _jiaLayer.active = !chosen;
    _itemLayer.active = chosen !== undefined;
    if (!chosen) return;
    _itemIconPrefab.$itemIconPrefab.setData({ ...chosen.item, isClickShowInfo: true });
    _bigName.$i18nLabel.init(Invoke.Bag.GetNameById(chosen.item.id));
    _bigNum.$Label.string = `${chosen.left}/${chosen.num}`;
    // These two aren't opposites: if a reward can be won 3 times and was found once, the floor is
    // done but 2 are left, so both are hidden.
    _again.active = !game.isDone(activityId);
    _get.active = chosen.left === 0;
  }

  // ---- The cards

  private showCards(): void {
    const { game, activityId } = this;
    const floor = game.getFloor(activityId);
    const cards = floor && deal(floor);
    // Groups that don't fill the layout are reported, while a missing floor is passed over in
    // silence; both leave the grid as it was.
    if (floor && !cards) TooltipText.i18nShow('7_activity55');
    if (!cards) return;
    const byCell = new Map(cards.map((card) => [card.cell, this.viewOf(card)]));
    // The index of a child in the grid is its cell, so the children have to stay in that order.
    // Those outside the layout are hidden.
    for (const [cell, node] of this.$ui._grid.children.entries()) {
      node.active = byCell.has(cell);
      if (node.active) node.getComponent(turnCardGrid)!.setData(byCell.get(cell));
    }
  }

  /** Until a reward is chosen, all lie open. */
  private viewOf({ position, reward }: Card): CardView {
    const { game, activityId } = this;
    const chosen = game.getChosen(activityId);
    if (!chosen) return { item: reward, isFace: true, tap: () => this._onBtnChoiceTouchEnd() };
    // The key is the card's position, not its cell: in layout 1 the card in cell 8 is number 2.
    const id = game.getTurned(activityId)[position];
    if (id === undefined) return { isFace: false, tap: (card) => this.turn(position, card) };
    // An id that no group has is taken for the big reward, so the card shows the chosen item and
    // is marked as big.
    const group = game.getFloor(activityId)!.groups.find((one) => one.id === id);
    return { item: group?.reward ?? chosen.item, isFace: true, isBig: !group };
  }

  /** The player is asked before diamonds are spent. */
  private turn(position: number, card: turnCardGrid): void {
    const price = this.getPrice();
    if (this.isBusy || !price || itemInfoPrefab.checkCountShow([price])) return;
    const send = (): void => this.sendTurn(position, card);
    // The key contains the player's id but not the activity's, so a silenced question stays silent
    // for that player in each activity built on this base.
    const saveKey = `${Invoke.userData.getUserInfo().userId}turnCard`;
    if (price.id !== DIAMOND || asToastPrefab.isSilent(saveKey)) {
      send();
      return;
    }
    const icon = `${Invoke.Config.getRowAttr('item', 'id', DIAMOND, 'img') ?? ''}`;
    asToastPrefab.show('turnCard_price', [icon, price.num], { icon: [icon], saveKey }, send);
  }

  private sendTurn(position: number, card: turnCardGrid): void {
    const { activity, activityId, game } = this;
    // Checked again, since the question about diamonds may be answered long after the tap.
    if (this.isBusy || !activity) return;
    // Set before the request goes out, so that a tap during the wait is dropped.
    this.isBusy = true;
    const failed = (): void => {
      this.isBusy = false;
    };
    const args = { activityId, ...game.turn(position) };
    sendMsg(activity.type, args, (reply) => this.reveal(position, card, reply), failed);
  }

  private reveal(position: number, card: turnCardGrid, { result }: ActivityReply): void {
    const then = whenSeen(this, () => {
      getItems.show({ getItemList: result.rewards ?? result.rewardArr });
      // Has to come before the redraw, which would otherwise stop short of the cards and leave
      // this one closed.
      this.isBusy = false;
      this.updateUI();
    });
    // Without a living page and card there is nowhere to play the effect, so the reward is shown
    // without it.
    if (!this.node.isValid || !card.isValid) {
      then();
      return;
    }
    const chosen = this.game.getChosen(this.activityId);
    // This counts on the game's state having the turned card by the time the reply is handled.
    const isBig = this.game.getTurned(this.activityId)[position] === chosen?.id;
    const { _effect } = this.$ui;
    _effect.worldPosition = card.node.worldPosition;
    playOnce(_effect, `${EFFECTS}${isBig ? 'big' : 'open'}`, 'skill0', then);
  }

  // ---- Choosing, and going on

  _onBtnChoiceTouchEnd(): void {
    const { game, activityId, activity } = this;
    const floor = game.getFloor(activityId);
    if (!floor || !activity) return;
    if (canGoOn(game, activityId)) {
      TooltipText.i18nShow('4_activity27');
      return;
    }
    const floors = game.getFloors(activityId);
    // Each floor becomes a group, but only the current one carries the chosen id; the others are
    // marked as previews.
    const groups = floors.map(
      ({ id, options }): BigRewards => ({
        title: '4_activity15',
        params: [id],
        options,
        chosen: id === floor.id ? game.getChosen(activityId)?.id : undefined,
        isPreview: id !== floor.id,
      }),
    );
    // The group is ignored, as the request names nothing but the reward.
    const choose = (_group: number, id: number): void =>
      sendMsg(activity.type, { activityId, ...game.choose(id) }, () => {});
    // The floors are searched by id because `getFloor` builds new objects on each call, so indexOf
    // with `floor` itself would give -1.
    openScreen<atcSelectPrefab>(
      SELECT,
      'Canvas',
      groups,
      floors.indexOf(floors.find(({ id }) => id === floor.id)!),
      choose,
    );
  }

  _onNextBtnTouchEnd(): void {
    const { game, activityId, activity } = this;
    // A turn under way blocks this, since its card is still to be revealed on the present floor.
    if (activity && !this.isBusy)
      asToastPrefab.show('4_activity28', [], null, () =>
        sendMsg(activity.type, { activityId, ...game.next }, () => this.updateUI()),
      );
  }
}
