import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { battleDataHelper } from '@/player/battleDataHelper';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import type { DizaView } from '@/ui/screens/DizaView';
import { openWanted } from '@/ui/screens/openScreen';
import type { HeroRecord } from '../data/HeroRecord';
import { type HeroListEntry, type HeroListFilter, heroDataHelper } from '../data/heroDataHelper';
import { showLevel } from './showLevel';
import { showUnitArt } from './showUnitArt';
import { UnitCard } from './UnitCard';
import { UNIT_REDS } from './unitReds';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.VARKONUPDATEUPDATESELECTINDEX]: [entry: HeroListEntry];
  }
}

declare module '@/engine/core/node' {
  interface Node {
    readonly $heroItem: heroItem;
  }
}

const DETAILS = 'mainScene/prefabs/heroPrefab/heroInfoPrefab';
/** From this star on the frame moves. */
const SHINING_STAR = 12;
/** What the atlas says of a unit that was never owned, or whose reward waits. */
const [UNKNOWN, NEW] = [0, 1];

/**
 * A unit in the lists of the player's units and of the atlas, which hand it their filter; a tap shows all about it. The kit has
 * it as `HeroItem`.
 */
@component('heroItem')
export class heroItem extends UnitCard<HeroListEntry, HeroListFilter> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.HANDBOOKPREFAB, this.onAtlasChange, this);
    super.start();
  }

  protected show(entry: HeroListEntry): void {
    const { _txt_heroName, _Img_lv, _spine_node, _btn } = this.$ui;
    _txt_heroName.$i18nLabel.init(Invoke.Card.GetNameById(entry.id));
    const unit = entry.type === 0 ? entry.data : null;
    showUnitArt(this.$ui, entry.id, unit?.skin);
    _Img_lv.active = Boolean(unit);
    _spine_node.active = Boolean(unit && unit.star >= SHINING_STAR);
    if (_spine_node.active) _spine_node.$Skeleton.setAnimation(0, 'run', true);
    if (unit) this.showOwned(unit);
    else this.showAtlas(entry.id);
    if (unit) _btn.$Reminder.refreshReminder(UNIT_REDS, unit.idAlias);
    else _btn.$Reminder.refreshReminder(Red.HANDBOOKPREFABBYNEWHEROID, entry.id);
  }

  private showOwned(unit: HeroRecord): void {
    const { _img_card_mask, _img_heroNew, _img_queue, _labLv } = this.$ui;
    _img_card_mask.active = _img_heroNew.active = false;
    _img_queue.active = battleDataHelper.getMainBattleTeamByIdAlias(unit.idAlias) !== 0;
    showLevel(_labLv, unit);
    this.showStar(unit.star);
  }

  private showAtlas(id: number): void {
    const { _img_card_mask, _img_heroNew, _img_queue } = this.$ui;
    const state = Invoke.handbookData.getHandBookState(id);
    _img_card_mask.active = state === UNKNOWN;
    _img_heroNew.active = state === NEW;
    _img_queue.active = false;
    this.showStar(Invoke.Card.GetStarById(id));
  }

  private onAtlasChange(id: unknown): void {
    if (id === this.data?.id) this.updateUI();
  }

  _onBtnTouchEnd(): void {
    const entry = this.data;
    if (!entry) return;
    if (entry.type === 1) entry.data ??= heroDataHelper.getHandbookHeroData(entry.id);
    openWanted(DETAILS, 'TopFullScreen', (node) => {
      node.getComponent<DizaView<HeroListEntry, HeroListFilter>>('heroInfoPrefab')!.setData(entry, 0, [], this.other);
      Invoke.Event.emit(EventKeyEnum.VARKONUPDATEUPDATESELECTINDEX, entry);
    });
  }
}
