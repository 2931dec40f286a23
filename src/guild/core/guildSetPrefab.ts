/*
 * Fills a popup with the guild's present settings and sends them back when the player saves. The
 * join terms live in JoinTerms, the banner in `flag`, and the notices in their edit boxes until
 * then. Choosing a banner happens on another screen, which answers through the event
 * GUILD_JOIN_FLAG.
 */
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import type { TextKey } from '@/core/i18nMgr';
import { Invoke } from '@/core/services';
import { asWritten } from '@/core/written';
import { component, type Node } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import { bannerNumbers } from '../matched/guildWar2Helper';
import './guildBanner';
import type { guildCreateFlagPrefab } from './guildCreateFlagPrefab';
import { guildHelper } from './guildHelper';
import { guildNotice } from './guildTexts';
import { JoinTerms } from './joinTerms';

/** Changes the guild's notices, its banner and who may join it. */
@component('guildSetPrefab')
export class guildSetPrefab extends Popup {
  private terms!: JoinTerms;
  private flag = '';

  start(): void {
    const {
      flag,
      automaticJoin = 0,
      limitLevel,
      guildNotice: notice,
      recruitNotice,
    } = Invoke.guildData.getData() ?? {};
    // A guild without the value starts at 0, by approval, although JoinTerms alone would start at
    // 1. A missing limitLevel becomes the first of the level settings.
    this.terms = new JoinTerms(this, automaticJoin, limitLevel);
    hint(this.$ui._editNotice, notice ? asWritten(notice) : '4_guild30');
    hint(this.$ui._editRecruit, recruitNotice ? asWritten(recruitNotice) : '4_guild98');
    Invoke.Event.on(Event.GUILD_JOIN_FLAG, this.showFlag, this);
    // Called once without the event, so that `flag` is filled even if the player never picks a
    // banner: saving sends it in any case.
    this.showFlag(...bannerNumbers(flag));
  }

  private showFlag(colour: number, shape: number): void {
    // Colour 3 and shape 2 become "3-2".
    this.flag = `${colour}-${shape}`;
    this.$ui._guildBanner.$guildBanner.setData({ guildId: Invoke.guildData.getData()?.guildId, flag: this.flag });
  }

  _onBtnFlagTouchEnd(): void {
    openScreen<guildCreateFlagPrefab>(
      'mainScene/prefabs/guildPrefab/guildCreateFlagPrefab',
      'Canvas',
      ...bannerNumbers(this.flag),
    );
  }

  _onBtnSaveTouchEnd(): void {
    const guild = Invoke.guildData.getData();
    if (!guild) return;
    const { automaticJoin, limitLevel } = this.terms;
    const { _editNotice, _editRecruit } = this.$ui;
    // What stands there already was masked when it was typed, by rules that needn't be this player's.
    const textOf = (box: Node, before = ''): string => guildNotice(box.$EditBox.string) || before;
    // All five settings go in one request, changed or not. An empty box sends the former text, so
    // emptying it doesn't erase a notice.
    const params = [
      { cmd: 3 as const, param: { text: textOf(_editRecruit, guild.recruitNotice) } },
      { cmd: 2 as const, param: { text: textOf(_editNotice, guild.guildNotice) } },
      { cmd: 4 as const, param: { limitLevel } },
      { cmd: 5 as const, param: { flag: this.flag } },
      { cmd: 7 as const, param: { outo: automaticJoin } },
    ];
    guildHelper.setGuild({ params }, () => {
      // The popup may have been closed before the answer came.
      if (!this.isValid) return;
      TooltipText.i18nShow('4_guild132');
      guild.automaticJoin = automaticJoin;
      this.node.destroy();
    });
  }
}

/** What stands in the box until something is typed: the present text. */
function hint(box: Node, text: TextKey): void {
  box.$EditBox.placeholderLabel!.node.$i18nLabel.init(text);
}
