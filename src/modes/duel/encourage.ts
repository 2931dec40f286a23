import { clamp } from 'es-toolkit';
import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { showItemPicture } from '@/bag/itemPicture';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { playerName } from '@/player/playerName';
import { GrayTool } from '@/ui/effects/GrayTool';
import '@/ui/list/ScrollViewE';
import { Help } from '@/ui/overlays/Help';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import '@/player/headPrefab';
import { type DuelBonus, duelConfig } from './DuelTimes';
import { OVER, pvpDuelHelper } from './pvpDuelHelper';
import type { CheeredPlayer } from './records';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.PVPDUELENCOURAGE]: [kind: number];
  }
}

interface CheerRow {
  id: number;
  /** By how many layers it strengthens. */
  buff_num: number;
  /** Its price comes first. */
  loss: readonly ItemAmount[];
  reward: readonly ItemAmount[];
}

declare module '@/core/tables' {
  interface Tables {
    arena_level_cheer: CheerRow;
  }
}

interface CheerKind extends CheerRow {
  select: boolean;
}

const FIRST_KIND = 1;
const ABOVE = 105;
/** Who is cheered then has no match left in which it could count. */
const isDuelOver = (): boolean => pvpDuelHelper.getGussInfo()?.status === OVER;
const maxLayers = (): number => duelConfig('encourage_buff_num_max')[0] ?? 0;

/** Those who can be cheered, with what they have received. */
@component('pvpDuelInteractPlayer')
export class pvpDuelInteractPlayer extends Popup {
  start(): void {
    this.$ui._tip.active = false;
    Invoke.Event.on(EventKeyEnum.pvpDuelInteract_update, this.onEventUpdate, this);
    this.updateUI();
  }

  private onEventUpdate(push: string): void {
    if (push === 'on_arena_level_encourage_change' || push === 'on_arena_level_status_change') this.updateUI();
  }

  protected updateUI(): void {
    pvpDuelHelper.encourageList(({ encourageUserMap = {} }) => {
      if (!this.isValid) return;
      const players = Object.values(encourageUserMap);
      this.$ui._tip.active = players.length === 0;
      this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(players);
    });
  }

  _onBtnHelpTouchEnd(): void {
    Help.show({ strTitle: 'summon_help_title', isI18nTitle: true, strText: 'encourage_label_3', isI18nText: true });
  }
}

@component('pvpDuelInteractPlayerItem')
export class pvpDuelInteractPlayerItem extends DizaView<CheeredPlayer> {
  protected show(player: CheeredPlayer): void {
    const { flag, level, headFrame, userId, nickname, rank, encourageLayer = 0, encourageUserCount = 0 } = player;
    const { _headPrefab, _labLevel, _labName, _labRank, _labLayer, _labCount, _btnEncourage } = this.$ui;
    _headPrefab.$headPrefab.setData({ flag, level, headFrame, userId, isClickShowInfo: !player.bRobot });
    _labLevel.$Label.string = `Lv.${level}`;
    _labName.$Label.string = playerName(nickname);
    _labRank.$Label.string = `${rank}`;
    _labLayer.$Label.string = `${encourageLayer} / ${maxLayers()}`;
    _labCount.$Label.string = `${encourageUserCount}`;
    GrayTool.enableButton(_btnEncourage, !isDuelOver());
  }

  _onBtnEncourageTouchEnd(): void {
    const { encourageCount = 0 } = pvpDuelHelper.getGussInfo() ?? {};
    if (encourageCount <= 0) TooltipText.i18nShow('7_pvpDuel_24');
    else if ((this.data?.encourageLayer ?? 0) >= maxLayers()) TooltipText.i18nShow('7_pvpDuel_18');
    else
      openScreen<pvpDuelInteractEncourage>(
        'mainScene/prefabs/pvpDuelInteract/pvpDuelInteractEncourage',
        'Canvas',
        this.data!,
      );
  }
}

/** Chooses how to cheer a player. */
@component('pvpDuelInteractEncourage')
export class pvpDuelInteractEncourage extends Popup {
  private data: CheeredPlayer | null = null;
  private kinds: readonly CheerKind[] = [];

  setData(data: CheeredPlayer): void {
    this.data = data;
  }

  start(): void {
    Invoke.Event.on(EventKeyEnum.PVPDUELENCOURAGE, this.select, this);
    Invoke.Event.on(EventKeyEnum.pvpDuelInteract_update, this.closeInTime, this);
    this.select(FIRST_KIND);
  }

  private closeInTime(): void {
    if (isDuelOver()) this.node.destroy();
  }

  private select(chosen: number): void {
    const left = maxLayers() - (this.data?.encourageLayer ?? 0);
    this.kinds = Invoke.Config.getRowInfos('arena_level_cheer').map((row) => ({
      ...row,
      buff_num: Math.min(row.buff_num, left),
      select: row.id === chosen,
    }));
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(this.kinds);
  }

  _onBtnEncourageTouchEnd(): void {
    const kind = this.kinds.find(({ select }) => select);
    if (!this.data || !kind) return;
    const [price] = kind.loss;
    if (price && Invoke.Bag.getPropertyCount(price.id) < price.num) {
      TooltipText.i18nShow('4_wish23');
      return;
    }
    pvpDuelHelper.requestEncourage({ encourageUserId: this.data.userId, type: kind.id }, ({ rewardArr }) => {
      getItems.show({ getItemList: rewardArr });
      if (this.isValid) this.node.destroy();
    });
  }
}

@component('pvpDuelInteractEncourageItem')
export class pvpDuelInteractEncourageItem extends DizaView<CheerKind> {
  protected show({ id, buff_num, loss, select }: CheerKind): void {
    const { _labLayer, _icon, _labCost, _picture, _select, _check } = this.$ui;
    _labLayer.$i18nLabel.init('7_pvpDuel_20', [`+${buff_num}`]);
    const [price] = loss;
    if (price) showItemPicture(_icon.$Sprite, price.id, true);
    _labCost.$Label.string = ` ${price?.num ?? 0}`;
    Invoke.Loader.loadSpriteFrame(`mainScene/img/pvpDuel/helpItem${id}`, _picture.$Sprite);
    _select.active = _check.active = select;
  }

  _onTouchEnd(): void {
    if (this.data) Invoke.Event.emit(EventKeyEnum.PVPDUELENCOURAGE, this.data.id);
  }
}

/** A bubble over a button: what the cheers for a duellist add. */
@component('pvpDuelInteractEncourageTip')
export class pvpDuelInteractEncourageTip extends Diza {
  private side = 1;
  private button: Node | null = null;

  /** 1 for the first duellist, anything else for the second. */
  setData(side: number, button: Node): void {
    [this.side, this.button] = [side, button];
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  private updateUI(): void {
    const { userAEncourageLayer = 0, userBEncourageLayer = 0 } = pvpDuelHelper.getGussInfo() ?? {};
    const layers = this.side === 1 ? userAEncourageLayer : userBEncourageLayer;
    const each = bonuses('encourage_buff_effect', (key, value) =>
      Invoke.PropertyMgr.getDatasByAttrRate_pro(key, value * layers),
    ).flat();
    const isFull = layers >= maxLayers();
    const full = isFull
      ? bonuses('encourage_buff_max_effect', (key, value) => Invoke.PropertyMgr.getDatasByAttrRate(key, value))
      : [];
    const more = full.flatMap(([name, value]) => [value, name]);
    this.$ui._labTip.$i18nLabel.init(isFull ? '7_pvpDuel_22' : '7_pvpDuel_21', [layers, ...each, ...more]);
    this.place();
  }

  /** Above the button, and within the screen. */
  private place(): void {
    const { node, button } = this;
    const { _layer } = this.$ui;
    if (!button?.isValid) return;
    const { x, y } = node.toLocal(button.toWorld({ x: 0, y: 0 }));
    const room = (node.width - _layer.width) / 2;
    _layer.setPosition(clamp(x, -room, room), y + ABOVE);
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}

/** The names and amounts of what a setting adds. */
function bonuses(name: string, word: (key: string, value: number) => string): [name: string, value: string][] {
  const [added = {}] = duelConfig<DuelBonus>(name);
  return Object.entries(added).map(([attribute, value]) => {
    const key = Invoke.PropertyMgr.toLowerCase(attribute);
    return [`<LAN>${Invoke.PropertyMgr.getPropertyText(key)}</LAN>`, word(key, value)];
  });
}
