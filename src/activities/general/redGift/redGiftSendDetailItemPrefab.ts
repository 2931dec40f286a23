/*
 * Draws one grabber of an envelope: head, rank, prize and name. Each row joins the grab with the
 * player's base data, which the detail screen fetches and merges before it fills the list.
 */
import { showItemPicture } from '@/bag/itemPicture';
import type { Written } from '@/core/written';
import { component } from '@/engine';
import { playerName } from '@/player/playerName';
import { DizaView } from '@/ui/screens/DizaView';
import '@/player/headPrefab';
import type { PlayerHead } from '@/player/headPrefab';
import { type Grab, redGiftHelper } from './redGiftHelper';

/**
 * If the base data of a player did not come, the row has an empty nickname and neither flag nor
 * frame.
 */
export interface Grabber extends Pick<PlayerHead, 'flag' | 'headFrame'> {
  nickname: Written;
}

/** A player who has grabbed an envelope. The list adds the activity's id. */
@component('redGiftSendDetailItemPrefab')
export class redGiftSendDetailItemPrefab extends DizaView<Grab & Grabber, number> {
  protected show({ userId, num, nickname, flag, headFrame }: Grab & Grabber): void {
    const { _headPrefab, _labRank, _img, _num, _labName } = this.$ui;
    _headPrefab.$headPrefab.setData({ userId, flag, headFrame, isClickShowInfo: true });
    // The rows arrive with the largest amount first, so the place in the list is the rank; equal
    // amounts still get different ranks.
    _labRank.$Label.string = `${this.index + 1}`;
    // A grab holds only an amount. Which item it is follows from the activity's row.
    const prize = redGiftHelper.getRedConfig(this.other!)?.pool_item[0];
    if (prize) showItemPicture(_img.$Sprite, prize.id);
    _num.$Label.string = `x${num}`;
    _labName.$Label.string = playerName(nickname);
  }
}
