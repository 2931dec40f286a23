/*
 * Builds three reels from the luck table, spins them to the results the server has sent, then
 * plays a light show and hands out the rewards. show fixes the order of the cells and notes where
 * each winner stands; spin computes from that how far its reel must travel. The tweens move just
 * the reel nodes, while update keeps lifting cells that have left below, so a short strip looks
 * endless. The third reel's tween leads on to celebrate, giveRewards and the end of the move.
 */
import { sample, shuffle } from 'es-toolkit';
import { getItems } from '@/bag/getItems';
import { Invoke } from '@/core/services';
import { component, instantiate, type Node, type NodeData } from '@/engine';
import { tween } from '@/engine/tween';
import { playOnce } from '@/ui/motion/playOnce';
import { DizaView } from '@/ui/screens/DizaView';
import { nodes } from '@/ui/screens/nodes';
import { travelHelper } from '../travelHelper';
import type { TravelEventResult } from '../travelNet';
import type { TravelLuckRow } from '../travelTables';
import { endMove } from './showEvent';
import './travelLucky3Item';

const [startY, space] = [-110, 110];
const REELS = 3;
/** At least so many cells pass by before a reel slows down. */
const TURN = 25;
/**
 * Units per second: a distance divided by one of them gives the tween's seconds, so 550 at FAST
 * takes 0.275.
 */
const [FAST, SLOW] = [2000, 500];
const PICTURES = 'spine/uiSpine/travel_lucky';

interface Reel {
  node: Node;
  /** The place of the row on which it stops. */
  win: number;
  count: number;
}

/** A slot machine with three reels; the server has decided where they stop. */
@component('travelLucky3')
export class travelLucky3 extends DizaView<TravelEventResult> {
  itemPrefab!: NodeData;
  private is_start_roll = false;
  private reels: Reel[] = [];

  protected show({ extraData }: TravelEventResult): void {
    const rows = Invoke.Config.getRowInfos('kingdom_travel_luck');
    const wins = [extraData.fisrt, extraData.second, extraData.third];
    this.reels = nodes(this.$ui, '_content', REELS, 1).map((node, i) => {
      // Groups count from 1, reels from 0.
      const cells = arrange(
        rows.filter(({ group }) => group === i + 1),
        wins[i],
      );
      for (const [place, row] of cells.entries()) {
        const cell = instantiate(this.itemPrefab);
        cell.setPosition(0, startY + space * place);
        cell.$travelLucky3Item.setData(row);
        node.addChild(cell);
      }
      return { node, win: cells.findIndex(({ id }) => id === wins[i]), count: cells.length };
    });
    if (travelHelper.isAuto) this.roll();
  }

  _onBtnStartTouchEnd(): void {
    this.roll();
  }

  private roll(): void {
    // The button and auto mode both lead here; a second start would add its movement to the first
    // and spoil the stop.
    if (this.is_start_roll) return;
    this.is_start_roll = true;
    this.$ui._btnStart.active = false;
    for (const [i, reel] of this.reels.entries()) this.spin(reel, i + 1);
  }

  private spin({ node, win, count }: Reel, place: number): void {
    // Whole turns, which don't change where the reel stops: with 8 cells, 4 turns make 32 cells or
    // 3520 units. With win 2, rest is 8 + 2 - 5 = 5 cells, and the slow part adds 4.5 - 0.5 = 4.
    // Those 41 cells are 5 turns and 1 cell, which brings the winner from place 2 to place 1, at
    // height 0.
    const turns = space * Math.ceil(TURN / count) * count;
    // Short reels take one more turn.
    const rest = space * (count + win - 5 + (count + win < 5 ? count : 0));
    const movement = tween(node)
      .delay(0.25 * place)
      .by(turns / FAST, { y: -turns })
      .by(rest / FAST, { y: -rest })
      .by((4.5 * space) / SLOW, { y: -4.5 * space })
      .by((0.5 * space) / SLOW, { y: 0.5 * space });
    if (place === REELS) movement.delay(0.2).call(() => this.celebrate());
    movement.start();
  }

  /** Cells that leave below come in again above. */
  update(): void {
    if (!this.is_start_roll) return;
    for (const { node, count } of this.reels) {
      // A loop, as one slow frame can carry a cell down by more than a whole strip.
      for (const cell of node.children) while (cell.y + node.y <= startY - space) cell.y += space * count;
    }
  }

  private celebrate(): void {
    const last = Invoke.Config.getRowInfo('kingdom_travel_luck', 'id', this.data!.extraData.third ?? 0);
    const done = (): void => this.giveRewards();
    if (last?.multiple) {
      playOnce(this.$ui._spineAni2, PICTURES, 'run1', done);
      return;
    }
    // The lights start 0.3 seconds apart, and the last one alone carries done, so the rewards come
    // once.
    for (const [i, light] of nodes(this.$ui, '_spineAni1_', REELS, 1).entries()) {
      this.scheduleOnce(() => playOnce(light, PICTURES, 'run', i === REELS - 1 ? done : undefined), 0.3 * i);
    }
  }

  private giveRewards(): void {
    // The animation may finish after the view is gone.
    if (!this.node.isValid) return;
    getItems.show({
      getItemList: this.data!.rewards,
      isNoMerge: true,
      cbClick: endMove,
      showTime: travelHelper.getRewardShowTime(),
    });
    this.node.destroy();
  }
}

/** The row that wins never stands at an end, where it would be seen at once. */
export function arrange(rows: readonly TravelLuckRow[], win: number | undefined): TravelLuckRow[] {
  const others = shuffle(rows.filter(({ id }) => id !== win));
  // Inserting before index 1 or later keeps the winner off both ends: four others give the places
  // 1 to 3 among five cells. With fewer than two others no such place exists, and the winner goes
  // last.
  const places = others.map((_, i) => i).slice(1);
  const winner = rows.find(({ id }) => id === win);
  return winner ? others.toSpliced(sample(places) ?? others.length, 0, winner) : others;
}
