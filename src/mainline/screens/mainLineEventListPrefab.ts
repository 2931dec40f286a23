import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { openWanted } from '@/ui/screens/openScreen';
import { mainLineHelper } from '../core/mainLineHelper';
import { type StageRow, StageType } from '../core/mainLineTables';
import { placeOf, placeOfPlayer } from '../core/stageEvents';
import './mainLineEventListItemPrefab';

const STRONGER = 'mainScene/prefabs/recommendedLineup/recommendedLineup';
/** From one row to the next; the panel ends below the last one. */
export const ROW_SPACE = 142;
const [MARGIN, TALL] = [14, 592];
/** So many passed stages stay in sight above the present one. */
const IN_SIGHT = 2;

/** The stages of one dot on the map, from which their events are begun. */
@component('mainLineEventListPrefab')
export class mainLineEventListPrefab extends DizaView<readonly StageRow[]> {
  onEnable(): void {
    mainLineHelper.setAction(true);
  }

  onDisable(): void {
    mainLineHelper.setAction(false);
  }

  start(): void {
    // Whatever has happened to the last event, the player may begin one here.
    mainLineHelper.release();
    Invoke.Event.on(EventKeyEnum.switch_principalLine, this.onMainLine, this);
    // After a refusal nothing can start until the server has told the state again.
    Invoke.Event.on(EventKeyEnum.notify_updateThreadProgress, this.updateUI, this);
    Invoke.Event.on(EventKeyEnum.NEW_WORLD_PLAY_ACTION, this._onBtnBackTouchEnd, this);
    super.start();
  }

  protected show(stages: readonly StageRow[]): void {
    const { _people, _people1, _scrollView, _title, _panel } = this.$ui;
    const isFirst = Invoke.userData.getUserInfo().gender === '1';
    _people.active = isFirst;
    _people1.active = !isFirst;
    const [first] = stages;
    _title.$i18nLabel.init(first?.type === StageType.branch ? 'mainline_sideRoad' : (first?.group_name ?? ''));
    _panel.height = Math.min(TALL, ROW_SPACE * stages.length + MARGIN);
    const present = placeOfPlayer();
    const passed = stages.filter(({ id }) => placeOf(id) < present).length;
    const list = _scrollView.$ScrollViewE;
    list.setScrollviewDatas(stages);
    list.refresh();
    if (passed > IN_SIGHT && passed < stages.length) list.scrollToIndex(passed - IN_SIGHT);
  }

  private onMainLine(what: unknown): void {
    if (what !== 'finishMainEvent') return;
    this.updateUI();
    const last = this.data?.at(-1);
    if (last && placeOfPlayer() > placeOf(last.id)) this.node.destroy();
  }

  _onStrongTouchEnd(): void {
    openWanted(STRONGER, 'Canvas');
  }

  _onBtnHomeTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.switch_main, 'home');
  }

  _onBtnBackTouchEnd(): void {
    this.node.destroy();
  }
}
