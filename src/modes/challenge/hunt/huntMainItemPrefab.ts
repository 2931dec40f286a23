/*
 * Draws one map on the hunt's main screen as open, cleared or locked, with its leader's figure and
 * name. Tapping an open map doesn't enter it directly but emits an event, which the main screen
 * answers. The same event with another word asks the cells to redraw because of a reminder.
 */
import '@/units/data/monsterRow';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { showBossFigure } from '@/modes/pve/hub/bossFigure';
import { DizaView } from '@/ui/screens/DizaView';
import { huntData } from './huntData';
import { huntRedHelper } from './huntRedHelper';
import { huntRules } from './huntRules';
import './huntTipPrefab';

/**
 * One event carries two messages: entering needs a map index, while the reminder message has none.
 */
declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.HUNT_ENTER_MAP]: [what: 'enter', mapIndex: number] | [what: 'red'];
  }
}

declare module '@/engine/core/node' {
  interface Node {
    readonly $huntMainItemPrefab: huntMainItemPrefab;
  }
}

const TITLES = 'mainScene/img/huntPrefab/huntMainPrefab/img_bg_boss_';
const WAITS = '9_hunt_107';

const FIGURE = { open: hex('#ffffff'), clear: hex('#555555'), locked: hex('#8b8b8b') };
const NAME = { open: hex('#2a2926'), clear: hex('#2a2926'), locked: hex('#a0a0a0') };

/** A map of the hunt, from its index: who leads there, and whether the player can go. */
@component('huntMainItemPrefab')
export class huntMainItemPrefab extends DizaView<number> {
  /**
   * The monster whose figure is loaded, so that a redraw doesn't load it again.
   */
  private shownId = 0;

  start(): void {
    const seen = (action: string): void => {
      // Cells also hear the 'enter' they send themselves, and let it pass.
      if (action === 'red') this.updateUI();
    };
    Invoke.Event.on(EventKeyEnum.HUNT_ENTER_MAP, seen, this);
    super.start();
  }

  protected show(mapIndex: number): void {
    const map = huntData.getMainItemInfo(mapIndex);
    if (!map) return;
    const { isOpen, isClear, notice, params, monsterId } = map;
    // Open wins over clear, so a map that reports both is drawn as open.
    const state = isOpen ? 'open' : isClear ? 'clear' : 'locked';
    this.showFigure(mapIndex, monsterId, state);
    const { _noticeChallenge, _killedBg, _lock, _title, _txtName, _tip } = this.$ui;
    _noticeChallenge.active = isOpen;
    _killedBg.active = isClear;
    _lock.active = state === 'locked';
    Invoke.Loader.loadSpriteFrame(TITLES + (state === 'locked' ? 'gray' : 'normal'), _title.$Sprite);
    const name = Invoke.Config.getRowAttr('monster', 'bid', monsterId, 'name', true) ?? '';
    // A notice takes the place of the leader's name, and the parameters go with either.
    _txtName.$i18nLabel.init(notice || name, params);
    _txtName.$Label.color = NAME[state];
    // The bubble needs both an open map and a pending challenge reminder; a locked or cleared map
    // passes false.
    _tip.$huntTipPrefab.setData(isOpen && Boolean(huntRedHelper.huntChallengeRed()), WAITS);
  }

  private showFigure(mapIndex: number, monsterId: number, state: keyof typeof FIGURE): void {
    const { _spine } = this.$ui;
    // Scale, colour and pause are set below on each call, as they can change while the monster
    // stays the same.
    if (monsterId !== this.shownId) {
      this.shownId = monsterId;
      showBossFigure(_spine, monsterId);
    }
    const scale = huntData.getMainItemBossScale(mapIndex);
    _spine.setScale(scale, scale, 1);
    _spine.$Skeleton.color = FIGURE[state];
    // Only the leader of an open map moves.
    _spine.$Skeleton.paused = state !== 'open';
  }

  _onBtnChallengeTouchEnd(): void {
    if (huntRules.isInLimitTimeWithTip()) return;
    const map = this.data ?? 0;
    // Asks the data again at the tap, because the map's state may have changed since it was drawn.
    if (huntData.getMainItemInfo(map)?.isOpen) Invoke.Event.emit(EventKeyEnum.HUNT_ENTER_MAP, 'enter', map);
  }
}
