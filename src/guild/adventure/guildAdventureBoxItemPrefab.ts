/*
 * Writes a message through the writeMessage of the small entries, so both share wording and
 * shrinking; this one leaves out the time.
 */
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import type { AdventureMessage } from './adventureRecords';
import { writeMessage } from './guildAdventureBoxMiniItemPrefab';

/** What a member got from a treasure box. */
@component('guildAdventureBoxItemPrefab')
export class guildAdventureBoxItemPrefab extends DizaView<AdventureMessage> {
  protected show(message: AdventureMessage): void {
    writeMessage(this.$ui._textRich, this.$ui._node, message);
  }
}
