import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { asWritten } from '@/core/written';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import { countdown } from '@/ui/widgets/countdown';
import { guildWar2Helper } from './guildWar2Helper';
import { membersOf } from './matchPages';

/** Introduces the enemy, and tells while there is no fighting when it goes on. */
@component('guildWar2EnemyPrefab')
export class guildWar2EnemyPrefab extends Popup {
  /** Its opener knows that the war waits, so the next period may still be unknown. */
  private isWaiting = false;

  setData(isWaiting: unknown): void {
    this.isWaiting = Boolean(isWaiting);
  }

  start(): void {
    for (const event of [Event.GUILD_NEW_WAR_CLOSE_TIP, Event.GUILD_NEW_WAR_NEW])
      Invoke.Event.on(event, () => this.node.destroy(), this);
    Invoke.Event.on(Event.GUILD_NEW_WAR_UPDATE_TIP, this.wait, this);
    this.updateUI();
  }

  private wait(): void {
    this.isWaiting = true;
    this.updateUI();
  }

  protected updateUI(): void {
    const pairs = guildWar2Helper.getPairs();
    const { _flagEnemy, _guildName, _members, _combat, _time } = this.$ui;
    if (pairs) {
      const { name, flag } = pairs.attack.enemyGuildData ?? { name: '', flag: '' };
      const members = membersOf(pairs.attack);
      _flagEnemy.$guildBanner.setData({ flag });
      _guildName.$i18nLabel.init(asWritten(name));
      _members.$i18nLabel.init('11_guild17', [members.length]);
      _combat.$Label.string = `${members.reduce((sum, { combat = 0 }) => sum + combat, 0)}`;
    }
    const next = guildWar2Helper.getNextSeasonTime();
    _time.active = this.isWaiting;
    if (next <= 0) _time.$i18nLabel.init('gvg2_over');
    else {
      const words = (left: number) => ({ str: '7_guildwar12', params: [TimeTool.getStrHHmmss(left)] });
      const ended = () => this.node.destroy();
      countdown(_time, Invoke.userData.getServerTime() + next, { words, ended });
    }
  }
}
