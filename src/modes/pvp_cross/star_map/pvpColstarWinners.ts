/*
 * Turns the recorded winnings into lines and moves them through a fixed set of row nodes. A short
 * list is placed at once and then rests; a long one goes round without end, driven by a timer.
 * News joins the same list and starts the timer if it rests. The index next links all of this: it
 * always names the line to be shown after the present ones.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { Written } from '@/core/written';
import { component, type Node } from '@/engine';
import { tween } from '@/engine/tween';
import { asName } from '@/player/playerName';
import { Diza } from '@/ui/screens/Diza';
import type { ColstarData } from './colstarRecords';
import { pvpColstarData } from './pvpColstarData';

interface Win extends ItemAmount {
  nickname: Written;
}

/** Fewer stand still, more of them roll. */
const ROLLING = 7;
/**
 * The rows' distance, and the height of the lowest one: the places are -120, -85, -50 and so on
 * upwards.
 */
const [ROW, BOTTOM] = [35, -120];
/**
 * The rise is shorter than the pause, so a line has arrived before the next one pushes it.
 */
const [PAUSE, RISE] = [1, 0.5];

/**
 * One winner with three prizes becomes three lines, each with the name. No map gives an empty
 * list.
 */
const winsOf = (told: ColstarData['lotteryRewardMap'] = {}): Win[] =>
  Object.values(told).flatMap(({ nickname, rewardArr = [] }) => rewardArr.map((prize) => ({ ...prize, nickname })));

/** Who has won what at the turntable of the star-map war. New lines come in at the bottom and push the others up. */
@component('pvpColstarWinners')
export class pvpColstarWinners extends Diza {
  private wins: Win[] = [];
  /** The place of the line that comes next. */
  private next = 0;
  /** The latest line first. */
  private rows: Node[] = [];
  private isRolling = false;

  start(): void {
    Invoke.Event.on(Event.pvpColstarlotteryUpdate, this.add, this);
    // A copy, because push reorders this list, which must not disturb the node's own children.
    this.rows = [...this.$ui._rows.children];
    for (const row of this.rows) row.active = false;
    this.wins = winsOf(pvpColstarData.getColstarData().lotteryRewardMap);
    // The loop ends because push moves next on by one each time. No timer is needed until news
    // comes.
    if (this.wins.length < ROLLING) while (this.next < this.wins.length) this.push(0);
    else this.run();
  }

  private add(told: ColstarData['lotteryRewardMap']): void {
    // With next at 3 the fresh lines go in at 4, so one old line still comes before them. In a
    // short list they are appended, where next is already waiting.
    const fresh = winsOf(told);
    // Those that roll don't wait for all others.
    if (this.wins.length >= ROLLING) this.wins.splice(this.next + 1, 0, ...fresh);
    else this.wins.push(...fresh);
    this.run();
  }

  private run(): void {
    // News can come while the lines roll; a second start would add an extra tick.
    if (this.isRolling) return;
    this.isRolling = true;
    this.schedule(this.tick, PAUSE);
    // The timer first fires after a pause, so the first line is pushed by hand.
    this.tick();
  }

  private tick(): void {
    // Only a long list starts over. A short one runs to its end and stops below until add starts
    // it again.
    if (this.next >= this.wins.length && this.wins.length >= ROLLING) this.next = 0;
    if (this.next < this.wins.length) this.push(RISE);
    else {
      this.isRolling = false;
      this.unschedule(this.tick);
    }
  }

  private push(seconds: number): void {
    // The row that has been in use longest is taken from the end and becomes the newest, so no
    // nodes are created.
    const row = this.rows.pop()!;
    this.rows.unshift(row);
    this.fill(row, this.wins[this.next++]);
    row.active = true;
    // Starts one row below the lowest place, at -155, and rises from there with the others.
    row.y = BOTTOM - ROW;
    for (const [i, { y }] of this.rows.entries()) {
      const to = BOTTOM + ROW * i;
      // No seconds means the row is set in place directly, as for the short list at the start.
      if (seconds === 0) this.rows[i].y = to;
      else if (y !== to) tween(this.rows[i]).to(seconds, { y: to }).start();
    }
  }

  private fill(row: Node, { nickname, id, num }: Win): void {
    const [name, item, count] = ['name', 'item', 'itemNum'].map((part) => row.getChildByName(part)!) as [
      Node,
      Node,
      Node,
    ];
    name.$i18nLabel.string = asName(nickname);
    item.$i18nLabel.init(Invoke.Bag.GetNameById(id));
    count.$Label.string = `X${num}`;
    // Both the item's name and its count get the colour of the item's quality; the player's name
    // keeps its own.
    for (const label of [item, count]) Invoke.Bag.setQualityColor(label, id);
  }
}
