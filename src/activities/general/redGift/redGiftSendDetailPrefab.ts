/*
 * Shows what became of one envelope. The counts and the player's own share are drawn at once from
 * the envelope; the list of grabbers follows later, since askNames has to fetch their names first
 * and showGrabs then joins them with the grabs.
 */
import { showItemPicture } from '@/bag/itemPicture';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { asWritten } from '@/core/written';
import { component } from '@/engine';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { PopupView } from '@/ui/screens/Popup';
import { type Envelope, type Grab, redGiftHelper, senderOf } from './redGiftHelper';
import type { Grabber } from './redGiftSendDetailItemPrefab';
import './redGiftSendDetailItemPrefab';

interface Opened {
  /**
   * Has to come with a recordMap, as those from getEnvelopes do.
   */
  envelope: Envelope;
  activityId: number;
}

interface Names {
  userBaseDataArr?: Grabber[];
}

/** Who has grabbed an envelope, and what the player got from it. */
@component('redGiftSendDetailPrefab')
export class redGiftSendDetailPrefab extends PopupView<Opened> {
  protected show({ envelope, activityId }: Opened): void {
    // Object.values makes a new array, so sorting it leaves the envelope's recordMap alone.
    const grabs = Object.values(envelope.recordMap).sort((a, b) => b.num - a.num);
    const { receive_limit = 0, award_limit = 0 } = redGiftHelper.getRedConfig(activityId) ?? {};
    const { receiveNum = 0 } = ActivityHelper.getActivityData(ActivityType.redGift, activityId) ?? {};
    const { _labLimitNum, _labLeftNum, _itemLayer, _tip } = this.$ui;
    _labLimitNum.$i18nLabel.init('11_activity149', [`${receiveNum}/${receive_limit}`]);
    _labLeftNum.$i18nLabel.init('11_activity154', [award_limit - grabs.length]);
    const { userId } = Invoke.userData.getUserInfo();
    const own = grabs.find((grab) => grab.userId === userId);
    _itemLayer.active = own !== undefined;
    _tip.active = !own;
    // Without a share of his own the player reads why: with a limit of 5, five grabs mean that all
    // is taken, and four that something is left.
    if (own) this.showOwn(own);
    else _tip.$i18nLabel.init(grabs.length >= award_limit ? '11_activity157' : '11_activity159');
    this.askNames(grabs);
  }

  private showOwn({ num }: Grab): void {
    const { envelope, activityId } = this.data!;
    const { _img, _num, _labName } = this.$ui;
    const prize = redGiftHelper.getRedConfig(activityId)?.pool_item[0];
    if (prize) showItemPicture(_img.$Sprite, prize.id);
    _num.$Label.string = `x${num}`;
    _labName.$i18nLabel.init('11_activity156', [asWritten(senderOf(envelope))]);
  }

  private askNames(grabs: readonly Grab[]): void {
    // Nobody to ask about, so no request is made and the list is not filled.
    if (grabs.length === 0) return;
    // The ids go out in the order of `grabs`, on which showGrabs relies when it pairs them with
    // the answer.
    const userIdArr = grabs.map(({ userId }) => userId);
    Invoke.Net.request<Names>('game.currencyHandler.getUserBaseDataList', { userIdArr }, ({ code, result }) => {
      if (code === 200 && result) this.showGrabs(grabs, result);
    });
  }

  /**
   * The answer can arrive after the popup was closed, hence the check on the component before its
   * nodes are used.
   */
  @isComponentValid()
  private showGrabs(grabs: readonly Grab[], { userBaseDataArr = [] }: Names): void {
    // Pairs by position, so the answer has to keep the order of the ids. With three grabs and two
    // entries the third row gets an empty nickname. The grab is spread last, so that its userId
    // and num win over fields of the same name.
    const rows = grabs.map((grab, i) => ({ ...(userBaseDataArr[i] ?? { nickname: '' }), ...grab }));
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(rows, this.data!.activityId);
  }
}
