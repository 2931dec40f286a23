import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Help } from '@/ui/overlays/Help';
import { Popup } from '@/ui/screens/Popup';
import { showTimeLeft } from './adventureEnd';
import { stateOfGuild } from './adventureState';
import { guildAdventureData } from './guildAdventureData';
import { guildAdventureHelper } from './guildAdventureHelper';
import './guildAdventureItemPrefab';

const MAP = 'mainScene/prefabs/guildPrefab/guildAdventure/guildAdventureMapPrefab';
/** So many stages are in sight without scrolling. */
const IN_SIGHT = 3;

/** The stages of the guild's adventure: its leaders start one, and all members go to the one that runs. */
@component('guildAdventurePrefab')
export class guildAdventurePrefab extends Popup {
  start(): void {
    Invoke.Event.on(Event.GUILDADVENTURE_STAGE_REFRESH, this.updateUI, this);
    Invoke.Event.on(Event.GUILDADVENTURE_ENTER, this.enter, this);
    this.updateUI();
    this.showCurrent();
    // The stage that runs ends by itself.
    showTimeLeft(this.$ui._labTime, () => this.updateUI());
  }

  protected updateUI(): void {
    const { moralePoint } = stateOfGuild();
    if (moralePoint !== undefined) this.$ui._textNum.$Label.string = `${moralePoint}`;
    this.$ui._stages.$ScrollViewE.setScrollviewDatas(guildAdventureData.getStageCfg());
  }

  private showCurrent(): void {
    const current = guildAdventureHelper.getCurrentAdventureId();
    const index = guildAdventureData.getStageCfg().findIndex(({ id }) => id === current);
    if (current && index >= IN_SIGHT) this.$ui._stages.$ScrollViewE.scrollToIndex(index, 0.1 * index);
  }

  private enter(): void {
    Invoke.Loader.loadPrefab(MAP, 'Canvas', () => this.isValid && this.node.destroy());
  }

  _onBtnHelpTouchEnd(): void {
    showAdventureHelp();
  }
}

export const showAdventureHelp = (): void =>
  Help.show({ strTitle: 'summon_help_title', isI18nTitle: true, strText: 'guild_adventure_help', isI18nText: true });
