import { TimeTool } from '@/core/TimeTool';
import { component, type Node } from '@/engine';
import { asName } from '@/player/playerName';
import { DizaView } from '@/ui/screens/DizaView';
import { type AdventureMessage, MessageType } from './adventureRecords';

/** Writes what somebody got from a box; long texts get smaller until they fit into the holder. */
export function writeMessage(text: Node, holder: Node, message: AdventureMessage): void {
  const { messageType, nickname, name, num } = message;
  const who = asName(nickname);
  if (messageType === MessageType.box) text.$i18nLabel.init('9_guild_7', [who, `<LAN>${name}</LAN>`, num ?? 0]);
  else text.$i18nLabel.init('9_guild_56', [who, () => message.name]);
  text.scaleX = text.scaleY = Math.min(1, holder.width / text.width);
}

/** What a member has done lately. */
@component('guildAdventureBoxMiniItemPrefab')
export class guildAdventureBoxMiniItemPrefab extends DizaView<AdventureMessage> {
  protected show(message: AdventureMessage): void {
    const { _textRich, _textTime, _node } = this.$ui;
    writeMessage(_textRich, _node, message);
    const [ago, count] = TimeTool.passTime(Math.floor(message.timeStamp / 1000));
    _textTime.$i18nLabel.init(ago, [count]);
  }
}
