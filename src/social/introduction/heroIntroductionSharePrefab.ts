/*
 * A form in which the player picks one of his saved teams, adds a remark and shares both. The
 * popup hands the picked team to `refreshUI`, which draws it and keeps it in `queue`; the commit
 * button checks it there and turns it into what the server takes. The way back to the list is the
 * event `HEROINTRODUCTION_BACK`, with 'refresh' whenever the board may have a new entry.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showQueueParts } from '@/formation/saved/SavedQueueRow';
import { newQueue, type SavedQueue } from '@/player/EmbattleQueueData';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { showUnits } from './heroIntroductionBattleItemPrefab';
import type { heroIntroductionTeams } from './heroIntroductionTeams';
import { heroStrategyHelper } from './heroStrategyHelper';
import { obstacleTo, unitsOf } from './sharing';
import { censor, readWriting } from './writing';

declare module '@/engine/core/node' {
  interface Node {
    readonly $heroIntroductionSharePrefab: heroIntroductionSharePrefab;
  }
}

const LIST = 1;

/** Shares one of the player's own line-ups as a good one for the unit. */
@component('heroIntroductionSharePrefab')
export class heroIntroductionSharePrefab extends DizaView<{ id: number }> {
  private queue: SavedQueue | null = null;
  /** What was shared may be there without an answer. */
  private isUnsure = false;

  start(): void {
    censor(this.$ui._noticeEditbox);
    Invoke.Event.on(EventKeyEnum.HEROINTRODUCTION, this.chooseTeam, this);
    super.start();
  }

  protected show(): void {
    // A team picked for an earlier unit doesn't carry over.
    this.refreshUI(null);
  }

  @isComponentValid()
  private refreshUI(queue: SavedQueue | null): void {
    this.queue = queue;
    // Without a team, the formation of a new queue is drawn with empty places. A queue that names
    // no formation counts as formation 1.
    const { formationId = 1 } = queue ?? newQueue();
    showUnits(this.$ui, formationId, queue ? unitsOf(queue) : [], true);
    showQueueParts(this.$ui, queue);
  }

  private chooseTeam(): void {
    const choose = (queue: SavedQueue): void => this.refreshUI(queue);
    openScreen<heroIntroductionTeams>('mainScene/prefabs/heroIntroduction/heroIntroductionTeams', 'Canvas', choose);
  }

  _onBtnChooseTouchEnd(): void {
    this.chooseTeam();
  }

  _onBtnCommitTouchEnd(): void {
    const remark = readWriting(this.$ui._noticeEditbox);
    if (remark === null) return;
    const { queue } = this;
    const obstacle = obstacleTo(queue, this.data!.id);
    if (obstacle || !queue) {
      // The `!` relies on `obstacleTo` naming an obstacle when there is no team at all.
      TooltipText.i18nShow(obstacle!);
      return;
    }
    // Gives two ids at most, with 0 for an empty place: `[5, null]` becomes `[5, 0]`, and a
    // missing list becomes `[]`.
    const listed = (ids: readonly (number | null)[] = []): number[] => ids.slice(0, 2).map((id) => id ?? 0);
    // Unlike the two lists made by `listed`, `heroIdList` loses its empty places, since `flatMap`
    // drops each `[]`: `[7, null, 9]` becomes `[7, 9]`.
    const lineup = {
      formationId: queue.formationId ?? 1,
      heroIdList: unitsOf(queue).flatMap((id) => id ?? []),
      techId: queue.techId ?? 0,
      tacticsType: queue.tacticsType ?? 0,
      reinforceIdList: listed(queue.reinforceIdList),
      exSkillList: listed(queue.exSkillList),
      remark,
    };
    heroStrategyHelper.setBattleTeam(
      lineup,
      () => this.onShared(),
      () => {
        // The form stays as it is, with the remark still in the box; the flag only matters once
        // the player returns to the list.
        this.isUnsure = true;
      },
    );
  }

  @isComponentValid()
  private onShared(): void {
    TooltipText.i18nShow('5_itemReal_10');
    this.$ui._noticeEditbox.$EditBox.string = '';
    Invoke.Event.emit(EventKeyEnum.HEROINTRODUCTION_BACK, LIST, 'refresh');
  }

  _onBtnReturnTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.HEROINTRODUCTION_BACK, LIST, this.isUnsure ? 'refresh' : undefined);
    // Reset after use, so that one unanswered attempt causes one reload.
    this.isUnsure = false;
  }
}
