/*
 * Runs the main screen of annihilation: it lays out one card per boss, keeps one chosen, and leads
 * to battle, sweep, first clears and shop. The cards are built from the tables and the helper's
 * record, and are built again on each refresh, since a battle can change the floor and a new day
 * the bosses that are there. The small cards report taps through a callback, and the screen alone
 * decides on the choice. The buttons work on the chosen card and check first whether it can be
 * fought.
 */
import { explained } from '@/bag/ItemAmount';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { playClearanceVideo } from '@/battle/clearanceVideo';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { followCounts } from '@/core/followCounts';
import { Invoke } from '@/core/services';
import { component, hex, type Node } from '@/engine';
import { tween } from '@/engine/tween';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { whenDayTurns } from '@/player/whenDayTurns';
import { shopPrefab } from '@/shops/shopPrefab';
import '@/bag/itemIconPrefab';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import '@/bag/itemNum';
import '@/bag/needNum';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { GrayTool } from '@/ui/effects/GrayTool';
import { Help } from '@/ui/overlays/Help';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { nodes } from '@/ui/screens/nodes';
import { openScreen } from '@/ui/screens/openScreen';
import { SlidingScreen, TOP_GROUPS } from '@/ui/screens/SlidingScreen';
import { openFirstClears } from '../hub/pveMArankReward';
import { pveMAHelper } from './pveMAHelper';
import type { pveMAnewsPrefab } from './pveMAnewsPrefab';
import type { pveMASweepPrefab } from './pveMASweepPrefab';

type Level = NonNullable<ReturnType<typeof pveMAHelper.getCurrentLevel>>;

/**
 * A boss as its card shows it: the floor that is next for the player, and whether the boss is
 * there today.
 */
interface BossCard {
  level: Level;
  openDays: readonly number[];
  isOpen: boolean;
}

const FOLDER = 'mainScene/prefabs/pveMAwarPrefab/';
const PICTURES = 'mainScene/img/pveMAPrefab/';
const SHOP = 7;
/**
 * The number of small card nodes, which is also the most bosses that can be placed.
 */
const TYPES = 4;
const GAP = 20;
/** Seconds between one card and the next. */
const STEP = 0.1;
const [OPEN, CLOSED] = [hex('#ffffff'), hex('#959595')];

/** The bosses of annihilation, one of them chosen: its card is large. */
@component('pveMAwarPrefab')
export class pveMAwarPrefab extends SlidingScreen {
  protected readonly hidden = { ...TOP_GROUPS };
  private cards: BossCard[] = [];
  /**
   * An index into cards, not a boss type; the two differ as the types count from 1.
   */
  private chosen = 0;

  start(): void {
    // Comes before anything else, so that a screen that gives way to an unfinished battle
    // registers no listeners and asks for nothing.
    if (BattlingDataMgr.checkBackBattling(BATTLE_SCENE.PVE_ANNI)) {
      this.node.destroy();
      return;
    }
    super.start();
    Invoke.Event.on(Event.REFRESH_PVEMA, this.onChanged, this);
    Invoke.Event.on(Event.SHOW_MAFIESTREWARD, this.showFirstRewardRed, this);
    const ticket = pveMAHelper.getTicket();
    if (ticket) {
      this.$ui._itemNumGold.$itemNum.setData({ id: ticket.id });
      this.$ui._price.$needNum.setData(ticket);
    }
    whenDayTurns(this, this.showToday);
    this.showToday();
    // Needs the cards and the choice that showToday has just made. The cards appear from left to
    // right: the third waits 0.2 seconds and is fully there after 0.3.
    for (const [i, card] of this.inOrder().entries()) {
      card.opacity = 1;
      tween(card)
        .delay(STEP * i)
        .to(STEP, { opacity: 255 })
        .start();
    }
    this.askForFirsts();
  }

  /** A battle may have made the player the first on a floor. */
  private onChanged(): void {
    this.refreshUI();
    // getFirstData emits no REFRESH_PVEMA itself, so asking from its listener doesn't go round in
    // circles.
    this.askForFirsts();
  }

  private askForFirsts(): void {
    askUntilKnown(this, (answered) => pveMAHelper.getFirstData(() => answered() && this.showFirstRewardRed()));
  }

  private showToday(): void {
    // The choice below depends on which bosses are there today, so the cards must be taken before
    // it, although refreshUI takes them again.
    this.takeCards();
    if (!this.cards[this.chosen]?.isOpen) {
      // Moves to the first boss that is there. With none, findIndex gives -1 and the first card is
      // shown closed; refuse then keeps it from being fought.
      this.chosen = Math.max(
        0,
        this.cards.findIndex(({ isOpen }) => isOpen),
      );
    }
    this.refreshUI();
  }

  private takeCards(): void {
    this.cards = Invoke.Config.getRowInfos('fb_madestroy_type').flatMap(({ type, open_day: openDays }) => {
      const level = pveMAHelper.getCurrentLevel(type);
      // A boss without levels gets no card, so each card is sure to have a level.
      return level ? [{ level, openDays, isOpen: pveMAHelper.isOpen(openDays) }] : [];
    });
  }

  private get level(): Level | undefined {
    return this.cards[this.chosen]?.level;
  }

  private refreshUI(): void {
    this.takeCards();
    this.placeCards();
    // showTries is called from nowhere else, so the count, the price and the red dot of the sweep
    // all hang on this line.
    followCounts(this.$ui._challengeNum, () => this.showTries());
  }

  /** The nodes from left to right. */
  private inOrder(): Node[] {
    const small = nodes(this.$ui, '_small', TYPES);
    // The large node takes the place of the chosen small one: with index 1 chosen the second small
    // node is left out and the large one stands between the first and the third.
    return small.slice(0, this.cards.length).map((node, i) => (i === this.chosen ? this.$ui._large : node));
  }

  private placeCards(): void {
    const cards = this.inOrder();
    // Hides the small node that the large one replaces, and those beyond the last boss.
    for (const node of nodes(this.$ui, '_small', TYPES)) node.active = cards.includes(node);
    // The left edge of the next card. In a box 1000 wide, a first card of 200 gets x = -500 + 100
    // = -400, and the next one begins at -500 + 200 + 20 = -280. Widths are read from each node,
    // as the large card may differ from the small ones.
    let left = -this.$ui._cards.width / 2;
    for (const [i, node] of cards.entries()) {
      node.x = left + node.width / 2;
      left += node.width + GAP;
      const name = i === this.chosen ? 'pveMAwarItem1Prefab' : 'pveMAwarItemPrefab';
      // The last argument reaches the small card as its `other`, which is how a tap there comes
      // back to choose.
      node.getComponent<DizaView<BossCard>>(name)!.setData(this.cards[i], i, this.cards, this.choose);
    }
  }

  /** Only bosses that are there today can be chosen. */
  private readonly choose = (index: number): void => {
    if (!this.cards[index]?.isOpen || index === this.chosen) return;
    // The card that was small before has its own look again.
    this.chosen = index;
    this.refreshUI();
  };

  private showTries(): void {
    const [free, left] = [pveMAHelper.getFreeNum(), pveMAHelper.getTriesLeft()];
    const floor = this.level?.floor ?? 0;
    const { _challengeNum, _price, _btnSweep, _redNode2 } = this.$ui;
    _challengeNum.$i18nLabel.init('3_pvpPointsRace10', [`${left}/${free}`]);
    _price.active = left === 0;
    // The sweep button compares the same floor again when tapped, and then names the one that is
    // needed.
    GrayTool.grayNode(_btnSweep, floor < pveMAHelper.getSweepFloor());
    _redNode2.active = pveMAHelper.getSweepDataRed(floor) === 1;
  }

  private showFirstRewardRed(): void {
    this.$ui._redNode1.active = pveMAHelper.getFirstDataRed() === 1;
  }

  // ---- Buttons

  /** Says why nothing can be fought now. */
  private refuse(): boolean {
    // The day is checked before the tries, so a player isn't sent for tickets to a boss who is
    // away.
    if (!this.cards[this.chosen]?.isOpen) {
      TooltipText.i18nShow('4_MA29');
      return true;
    }
    if (pveMAHelper.canTry()) return false;
    TooltipText.i18nShow('4_MA16');
    const ticket = pveMAHelper.getTicket();
    if (ticket) itemInfoPrefab.show({ id: ticket.id, idAlias: '' });
    return true;
  }

  /** Whoever has left the last battle of the day goes on with it. */
  _onBtnChallengeTouchEnd(): void {
    if (BattlingDataMgr.checkBackBattling(BATTLE_SCENE.PVE_ANNI) || this.refuse()) return;
    // refuse has returned false, so the chosen card exists and is open; without that check the
    // level could be undefined.
    const { type, floor, unit_id } = this.level!;
    CurEmbattleMgr.goEmbattle({
      battleScene: BATTLE_SCENE.PVE_ANNI,
      battleMode: BATTLE_MODE.ATTACK,
      pveSceneParam: { pveSubType: type, pveFloor: floor },
      npcGroup: unit_id,
      race_limit: [],
      job_limit: [],
    });
  }

  _onBtnSweepTouchEnd(): void {
    if (this.refuse()) return;
    const { type, floor } = this.level!;
    const least = pveMAHelper.getSweepFloor();
    if (floor < least) TooltipText.i18nShow('4_MA30', [least]);
    else openScreen<pveMASweepPrefab>(`${FOLDER}pveMASweepPrefab`, 'Canvas', type);
  }

  _onBtnRewardTouchEnd(): void {
    // Bosses who are away today have a tab too, and the popup opens at the chosen one.
    const tabs = this.cards.map(({ level }) => ({ bossName: level.boss_name, type: level.type }));
    openFirstClears(pveMAHelper, tabs, this.level?.type);
  }

  _onBtnShopTouchEnd(): void {
    shopPrefab.show(SHOP);
  }

  _onBtnHelpTouchEnd(): void {
    Help.show({ strTitle: '4_MA26', isI18nTitle: true, strText: 'fb_madestroy_tips', isI18nText: true });
  }
}

/**
 * Texts 7 to 13 stand for the days 1 to 7. The days count from Monday, with 7 for Sunday, as in
 * the helper's isOpen.
 */
const WEEKDAYS = [7, 8, 9, 10, 11, 12, 13].map((n) => `4_MA${n}`);

function showDays(label: Node, days: readonly number[]): void {
  // Day 1 is at index 0, so the days 2 and 3 give 4_MA8 and 4_MA9, joined by a single backslash.
  label.$i18nLabel.init('4_MA3', [days.map((day) => `<LAN>${WEEKDAYS[day - 1]}</LAN>`).join('\\')]);
}

type Choose = (index: number) => void;

/** The card of a boss that isn't chosen. */
@component('pveMAwarItemPrefab')
export class pveMAwarItemPrefab extends DizaView<BossCard, Choose> {
  protected show({ level, openDays, isOpen }: BossCard): void {
    const { _bg, _desc, _bossName, _openDay, _mask } = this.$ui;
    Invoke.Loader.loadSpriteFrame(PICTURES + level.type, _bg.$Sprite);
    _desc.$i18nLabel.init(level.drop_desc);
    _bossName.$i18nLabel.init(level.boss_name);
    _bossName.$Label.color = isOpen ? OPEN : CLOSED;
    _openDay.active = _mask.active = !isOpen;
    showDays(_openDay, openDays);
  }

  _onBgTouchEnd(): void {
    this.other?.(this.index);
  }
}

/** The card of the chosen boss. */
@component('pveMAwarItem1Prefab')
export class pveMAwarItem1Prefab extends DizaView<BossCard> {
  protected show({ level, openDays, isOpen }: BossCard): void {
    const { _mask, _desc, _bossName, _sp, _openDay, _addition, _level, _race, _rewards } = this.$ui;
    _mask.active = !isOpen;
    for (const [label, key] of [
      [_desc, level.drop_desc],
      [_bossName, level.boss_name],
      [_addition, level.boss_weakdesc_main],
    ] as const) {
      label.$i18nLabel.init(key);
    }
    Invoke.Loader.loadSpriteFrame(`${PICTURES}${level.type}_${level.type}`, _sp.$Sprite);
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/preload/raceIcon/${level.camp_weak}`, _race.$Sprite);
    showDays(_openDay, openDays);
    _level.$i18nLabel.init('4_MA4', [level.floor]);
    // The rewards are those of the floor shown, so they change as soon as the player moves up.
    _rewards.$ScrollViewE.initScrollview(explained(level.reward), 'itemIconPrefab');
  }

  _onSeeTouchEnd(): void {
    // The level carries the type and floor that the popup needs, and it looks up the rest itself.
    if (this.data) openScreen<pveMAnewsPrefab>(`${FOLDER}pveMAnewsPrefab`, 'Canvas', this.data.level);
  }

  _onBtnVideoTouchEnd(): void {
    if (this.data) playClearanceVideo(BATTLE_SCENE.PVE_ANNI, this.data.level.id);
  }
}
