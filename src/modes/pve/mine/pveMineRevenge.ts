/*
 * Shows a player who plundered this one, with their line-ups, and leads to the floor where they
 * hold a point. `setRevengeUserId` supplies the player before or after `start`; drawing waits for
 * the start. Line-ups and player card come by separate requests in any order, while the floor is
 * read from the known world at once. The button starts no battle: it selects the place on the map
 * and closes both this popup and the list of records.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { askPlayerCard } from '@/modes/card/playerCard';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Popup } from '@/ui/screens/Popup';
import { showQueue } from '../hub/teamUnits';
import { askDefence, type Queues } from './mineHolder';
import { pveMineHelper as mine } from './pveMineHelper';

declare module '@/engine/core/node' {
  interface Node {
    readonly $pveMineRevenge: pveMineRevenge;
  }
}

const QUEUES = [1, 2, 3];
const [RED, DARK] = [hex('#FF3131'), hex('#2A2926')];

/** Somebody who has plundered the player, and the way to the floor of their point. */
@component('pveMineRevenge')
export class pveMineRevenge extends Popup {
  private revengeUserId = 0;
  /**
   * The floor on display, 0 for none. The button goes by this value, so it acts on what the player
   * sees.
   */
  private revengeUserIdFloor = 0;
  private battleDataEnemy: Queues | null = null;

  setRevengeUserId(userId: number): void {
    // Line-ups belong to one player; for the same player they are kept and not asked for again.
    if (userId !== this.revengeUserId) this.battleDataEnemy = null;
    this.revengeUserId = userId;
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  protected updateUI(): void {
    // Everything is cleared first, since the answers come later and would otherwise leave the
    // former player on view.
    this.$ui._labCombat.$Label.string = '0';
    for (const place of QUEUES) this.$ui[`_queue${place}`].active = false;
    this.$ui._userInfo.active = false;
    if (!this.revengeUserId) return;
    if (this.battleDataEnemy) this.showDefence(this.battleDataEnemy);
    else askDefence(this.revengeUserId, (queues) => this.showDefence(queues));
    askPlayerCard(this.revengeUserId, ({ guildInfo, ...card }) => {
      // The card may arrive after the popup was closed.
      if (!this.isValid) return;
      this.$ui._userInfo.active = true;
      const guild = { guildId: guildInfo?.guildId, guildName: guildInfo?.name, guildFlag: guildInfo?.flag };
      // The card is given combat 0; the figure that counts is the one in `_labCombat`, taken from
      // the line-ups.
      this.$ui._userInfo.$mineHolder.setData({ ...card, ...guild, combat: 0 });
    });
    this.showFloor();
  }

  @isComponentValid()
  private showDefence(queues: Queues): void {
    this.battleDataEnemy = queues;
    // This is the combat of the first line-up, not a sum.
    this.$ui._labCombat.$Label.string = `${queues[0]?.combat ?? 0}`;
    for (const place of QUEUES) {
      // With two line-ups, places 1 and 2 are shown and 3 stays hidden.
      this.$ui[`_queue${place}`].active = place <= queues.length;
      showQueue(this.$ui[`_units${place}`], this.revengeUserId, queues[place - 1]);
    }
  }

  private showFloor(): void {
    const floor = mine.getUserMinePointFloor(this.revengeUserId);
    this.revengeUserIdFloor = floor;
    const { _labFloor } = this.$ui;
    if (floor) _labFloor.$i18nLabel.string = `${floor}`;
    else _labFloor.$i18nLabel.init('5_pveMine_54');
    // With floor 5 as the highest, a point on floor 5 is dark and one on floor 6 red. No point at
    // all is red too.
    _labFloor.$Label.color = floor && floor <= mine.getCurFloor() ? DARK : RED;
  }

  /** Leads to the point; the player chooses the battle there. */
  _onBtnRevengeTouchEnd(): void {
    const floor = this.revengeUserIdFloor;
    if (!this.revengeUserId) return;
    // The tests go from the general to the particular, so the message names the first obstacle:
    // closed season, no point, floor not reached.
    if (!mine.isEnableTime()) TooltipText.i18nShow('5_pveMine_87');
    else if (!floor) TooltipText.i18nShow('5_pveMine_79');
    else if (floor > mine.getCurFloor()) TooltipText.i18nShow('5_pveMine_80');
    else {
      // If the player has lost the point since it was shown, no area is found and the first free
      // one of that floor is selected.
      mine.setSelectFloor(floor, mine.getUserMinePointArea(floor, this.revengeUserId));
      Invoke.Event.emit(EventKeyEnum.pveMineCloseRecord);
      this.node.destroy();
    }
  }
}
