import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component } from '@/engine';
import { Popup } from '@/ui/Popup';
import type { Position } from './GuildRecord';
import { type GuildLogEntry, guildHelper } from './guildHelper';
import { positionName } from './guildSettings';

declare module '@/core/tables' {
  interface Tables {
    guildLog: { id: number; text: string };
  }
}

const inWords = (position: unknown): string => `<LAN>${positionName(position as Position)}</LAN>`;

/** What the texts of the log tell, by the type of the entry. */
const PARAMS: Record<number, (data: GuildLogEntry['data']) => (string | number)[]> = {
  1: ({ nickname }) => [nickname!],
  2: ({ nickname }) => [nickname!],
  3: ({ nickname }) => [nickname!],
  4: ({ operationNickName, kickNickname }) => [operationNickName!, kickNickname!],
  5: ({ nickname, changeNickname, nowPosition, position }) => [
    nickname!,
    changeNickname!,
    inWords(nowPosition),
    inWords(position),
  ],
  6: ({ oldNickName, newNickname }) => [oldNickName!, newNickname!],
};

/** What has happened in the guild lately. */
@component('guildDailyPrefab')
export class guildDailyPrefab extends Popup {
  start(): void {
    guildHelper.getGuildLog({}, ({ result }) => {
      if (!this.isValid || !result) return;
      this.$ui._log.$ScrollViewE.setDefaultItemDatas(result.guildLog ?? [], {
        cbUpdateUI: ({ $ui }, { type, createTime, data }) => {
          const [ago, count] = TimeTool.passTime(Math.floor(createTime / 1000));
          $ui._labTime.$i18nLabel.init(ago, [count]);
          $ui._labText.$i18nLabel.init(Invoke.Config.getRowAttr('guildLog', 'id', type, 'text'), PARAMS[type]?.(data));
        },
      });
    });
  }
}
