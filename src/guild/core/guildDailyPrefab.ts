import type { TextParams } from '@/core/i18nLabel';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component } from '@/engine';
import { asName } from '@/player/playerName';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { Popup } from '@/ui/screens/Popup';
import { type GuildLogEntry, guildHelper } from './guildHelper';
import { positionName } from './guildSettings';

declare module '@/core/tables' {
  interface Tables {
    guildLog: { id: number; text: string };
  }
}

/** What the texts of the log tell, by the type of the entry: names and positions. */
const PARAMS: Record<number, readonly string[]> = {
  1: ['nickname'],
  2: ['nickname'],
  3: ['nickname'],
  4: ['operationNickName', 'kickNickname'],
  5: ['nickname', 'changeNickname', 'nowPosition', 'position'],
  6: ['oldNickName', 'newNickname'],
};

const paramsOf = ({ type, data }: GuildLogEntry): TextParams =>
  (PARAMS[type] ?? []).map((name) => {
    const value = data[name];
    return typeof value === 'number' ? `<LAN>${positionName(value)}</LAN>` : asName(value);
  });

/** What has happened in the guild lately. */
@component('guildDailyPrefab')
export class guildDailyPrefab extends Popup {
  start(): void {
    askUntilKnown(this, (answered) =>
      guildHelper.getGuildLog({}, ({ result }) => answered() && this.show(result?.guildLog ?? [])),
    );
  }

  private show(log: readonly GuildLogEntry[]): void {
    this.$ui._log.$ScrollViewE.setDefaultItemDatas(log, {
      cbUpdateUI: ({ $ui }, entry) => {
        const [ago, count] = TimeTool.passTime(Math.floor(entry.createTime / 1000));
        $ui._labTime.$i18nLabel.init(ago, [count]);
        $ui._labText.$i18nLabel.init(Invoke.Config.getRowAttr('guildLog', 'id', entry.type, 'text'), paramsOf(entry));
      },
    });
  }
}
