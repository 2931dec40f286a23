import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import './guildBanner';
import { FlagPart, flagChoices } from './guildFlags';

declare module '@/core/EventManager' {
  interface EventArgs {
    [Event.GUILD_JOIN_FLAG]: [colour: number, shape: number];
  }
}

/** Lets the player put a banner together; the screen below follows every change. */
@component('guildCreateFlagPrefab')
export class guildCreateFlagPrefab extends Popup {
  private colour = 1;
  private shape = 1;

  setData(colour: number, shape: number): void {
    this.colour = colour;
    this.shape = shape;
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  protected updateUI(): void {
    const { colour, shape } = this;
    const { _guildBanner, _colours, _shapes } = this.$ui;
    _guildBanner.$guildBanner.setData({ flag: `${colour}-${shape}` });
    _colours.$ScrollViewE.setDefaultItemDatas(flagChoices(FlagPart.colour), {
      cbUpdateUI: ({ $ui }, choice) => {
        $ui._choice.$guildBanner.setData({ flag: `${choice}-${this.shape}` });
        $ui._chosen.active = choice === this.colour;
      },
      cbClick: (_item, choice) => this.choose(choice, this.shape),
    });
    _shapes.$ScrollViewE.setDefaultItemDatas(flagChoices(FlagPart.shape), {
      cbUpdateUI: ({ $ui }, choice) => {
        $ui._choice.$guildBanner.setData({ flag: `${this.colour}-${choice}` });
        $ui._chosen.active = choice === this.shape;
      },
      cbClick: (_item, choice) => this.choose(this.colour, choice),
    });
  }

  private choose(colour: number, shape: number): void {
    this.setData(colour, shape);
    Invoke.Event.emit(Event.GUILD_JOIN_FLAG, colour, shape);
  }
}
