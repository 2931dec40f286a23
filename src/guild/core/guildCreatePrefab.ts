import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import '@/core/SensitiveWordFilter';
import type { ItemAmount } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import './guildBanner';
import type { guildCreateFlagPrefab } from './guildCreateFlagPrefab';
import { FlagPart, flagChoices } from './guildFlags';
import { guildHelper } from './guildHelper';
import { guildSetting } from './guildSettings';
import { guildName } from './guildTexts';
import { closeWhenJoined } from './joined';
import { JoinTerms } from './joinTerms';

declare module './guildSettings' {
  interface GuildSettings {
    create_guild_diamond_cost: readonly ItemAmount[];
    create_guild_vip_limit: readonly [number];
  }
}

/** Where a player founds a guild; the guild itself comes with a push, which also closes the screen. */
@component('guildCreatePrefab')
export class guildCreatePrefab extends Diza {
  private terms!: JoinTerms;
  private colour = flagChoices(FlagPart.colour)[0] ?? 1;
  private shape = flagChoices(FlagPart.shape)[0] ?? 1;

  start(): void {
    const { _editName, _labVip, _needNum } = this.$ui;
    _editName.$EditBox.maxLength = guildSetting('guild_name_length_max')[0];
    _labVip.$i18nLabel.init('4_guild27', [this.vip]);
    _needNum.$needNum.setData(this.price);
    this.terms = new JoinTerms(this);
    closeWhenJoined(this);
    Invoke.Event.on(Event.GUILD_JOIN_FLAG, this.showFlag, this);
    this.showFlag(this.colour, this.shape);
  }

  private get vip(): number {
    return guildSetting('create_guild_vip_limit')[0];
  }

  private get price(): ItemAmount {
    return guildSetting('create_guild_diamond_cost')[0];
  }

  private showFlag(colour: number, shape: number): void {
    [this.colour, this.shape] = [colour, shape];
    this.$ui._guildBanner.$guildBanner.setData({ flag: `${colour}-${shape}` });
  }

  _onBtnFlagTouchEnd(): void {
    openScreen<guildCreateFlagPrefab>(
      'mainScene/prefabs/guildPrefab/guildCreateFlagPrefab',
      'Canvas',
      this.colour,
      this.shape,
    );
  }

  _onGuildBannerTouchEnd(): void {
    this._onBtnFlagTouchEnd();
  }

  _onBtnCreateTouchEnd(): void {
    const checked = guildName(this.$ui._editName.$EditBox.string);
    if ('refusal' in checked) TooltipText.i18nShow(checked.refusal, checked.params);
    else if (Invoke.userData.getVip().vip < this.vip) TooltipText.i18nShow('4_guild27', [this.vip]);
    else if (!itemInfoPrefab.checkCountShow([this.price])) this.create(checked.name);
  }

  private create(name: string): void {
    const { automaticJoin, limitLevel } = this.terms;
    const guildNotice = Invoke.SensitiveWordFilter.replaceSensitiveWord(this.$ui._editNotice.$EditBox.string);
    guildHelper.createGuild({ name, flag: `${this.colour}-${this.shape}`, guildNotice, automaticJoin, limitLevel });
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}
