/*
 * Draws one entry of the guild's task list and leads to where the task can be done. The entry
 * arrives with rounds and progress already worked out.
 */
import { component } from '@/engine';
import { JumpManager } from '@/player/JumpManager';
import { leadsSomewhere } from '@/player/jumpRules';
import { DizaView } from '@/ui/screens/DizaView';
import { DAILY, type GuildTaskEntry } from './guildTasks';

/** A task that a guild member can do, several times if there is a limit above 1. */
@component('guildTaskItemPrefab')
export class guildTaskItemPrefab extends DizaView<GuildTaskEntry> {
  protected show({ name, progress, rounds, limit, reward, isDone, jump, scType }: GuildTaskEntry): void {
    const { _labName, _labCount, _labExp, _labActive, _btnGo, _labDone, _daily, _weekly } = this.$ui;
    _labName.$i18nLabel.init(name, [progress]);
    _labCount.$Label.string = `${rounds}/${limit}`;
    // Both labels show the same amount, and "+0" if the task has no reward.
    for (const label of [_labExp, _labActive]) label.$Label.string = `+${reward?.num ?? 0}`;
    // A finished task offers no way there, even if it has a jump.
    _btnGo.active = leadsSomewhere(jump) && !isDone;
    _labDone.active = isDone;
    _daily.active = scType === DAILY;
    _weekly.active = scType !== DAILY;
  }

  _onBtnGoTouchEnd(): void {
    JumpManager.jump(this.data!.jump);
  }
}
