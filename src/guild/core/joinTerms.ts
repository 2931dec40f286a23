import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Node, TouchType } from '@/engine';
import type { Diza } from '@/ui/screens/Diza';
import './guildCreateItemPrefab';
import { guildSetting } from './guildSettings';

declare module './guildSettings' {
  interface GuildSettings {
    /** The lowest player levels that a guild can ask for. */
    level_limit_count: readonly number[];
  }
}

/** The text keys of the join types: by approval, open to all. */
const TYPES = ['4_guild32', '4_guild31'];

/** Who may join a guild: the two drop-downs that its founding and its settings share. */
export class JoinTerms {
  constructor(
    private readonly screen: Diza,
    public automaticJoin = 1,
    public limitLevel = guildSetting('level_limit_count')[0],
  ) {
    const { _levels, _btnType, _btnLevel, _otherType } = screen.$ui;
    _levels.$ScrollViewE.initScrollview(guildSetting('level_limit_count'), 'guildCreateItemPrefab');
    _levels.active = _otherType.active = false;
    Invoke.Event.on(Event.GUILD_JOIN_TYPE, this.switchType, screen);
    Invoke.Event.on(Event.GUILD_JOIN_LEVEL, this.chooseLevel, screen);
    _btnType.on(TouchType.End, () => toggle(_otherType), screen);
    _btnLevel.on(TouchType.End, () => toggle(_levels), screen);
    this.show();
  }

  private readonly switchType = (): void => {
    this.automaticJoin = 1 - this.automaticJoin;
    toggle(this.screen.$ui._otherType);
    this.show();
  };

  private readonly chooseLevel = (index: number): void => {
    this.limitLevel = guildSetting('level_limit_count')[index]!;
    toggle(this.screen.$ui._levels);
    this.show();
  };

  private show(): void {
    const { _labType, _labLevel, _otherType } = this.screen.$ui;
    _labType.$i18nLabel.init(TYPES[this.automaticJoin]);
    _labLevel.$Label.string = `${this.limitLevel}`;
    _otherType.$guildCreateItemPrefab.setData(TYPES[1 - this.automaticJoin]);
  }
}

function toggle(node: Node): void {
  node.active = !node.active;
}
