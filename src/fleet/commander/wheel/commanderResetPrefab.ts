/*
 * Fills a `ResetDialog` with the picture of a commander, the shown level and the summed costs,
 * then sends the reset when the player confirms. The result goes out as `commander_reset` once the
 * answer has come with code 200.
 */
import { sumCosts } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { type CommanderListEntry, commanderHelper } from '../commanderHelper';
import type { StudyResult } from '../commanderStudyHelper';
import { ResetDialog } from '../ResetDialog';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.commander_reset]: [result: StudyResult];
  }
}

/** Asks before a commander starts anew. */
@component('commanderResetPrefab')
export class commanderResetPrefab extends ResetDialog<CommanderListEntry> {
  protected show(entry: CommanderListEntry): void {
    const { _sp, _level0, _moneySp, _moneyNum } = this.$ui;
    Invoke.Loader.loadSpriteFrame(`mainScene/img/carrierPic/commander/commander${entry.type}`, _sp.$Sprite);
    _level0.$Label.string = `${this.level}`;
    const steps = commanderHelper.getCommanderConfigureDatas()[entry.type];
    // `lev` counts the rows already paid: at 3 the costs of rows 0, 1 and 2 are added up, at 0
    // none. The label above shows `lev_show` instead.
    const spent = sumCosts(steps.slice(0, entry.lev).map(({ cost }) => cost)).sort((a, b) => a.id - b.id);
    this.showReset(_moneySp, _moneyNum, { spent, steps: entry.lev });
  }

  private get level(): number {
    return this.data!.element.lev_show;
  }

  _onQureTouchEnd(): void {
    commanderHelper.resetCommand({ type: this.data!.type }, ({ code, result }) => {
      if (code !== 200) {
        TooltipText.i18nShow('4_wish23');
        return;
      }
      // After any other code `finish` is not reached and no event goes out.
      this.finish(this.level);
      Invoke.Event.emit(EventKeyEnum.commander_reset, result!);
    });
  }

  _onCancelTouchEnd(): void {
    this.node.destroy();
  }
}
