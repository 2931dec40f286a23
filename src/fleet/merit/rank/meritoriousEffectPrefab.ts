import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import type { MeritSkillRow } from '../meritTables';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.MERITORIOUS_CLICK]: [skill: MeritSkill];
  }
}

declare module '@/engine/core/node' {
  interface Node {
    readonly $meritoriousEffectPrefab: meritoriousEffectPrefab;
  }
}

export interface MeritSkill extends MeritSkillRow {
  /** In force at the player's merit level. */
  isActive: boolean;
  isHideLev?: boolean;
}

/** The icon of a merit skill; a tap asks for its explanation. The kit has it as `MeritSkillIcon`. */
@component('meritoriousEffectPrefab')
export class meritoriousEffectPrefab extends DizaView<MeritSkill> {
  protected show({ icon, unlock_lev, lev, isActive, isHideLev = false }: MeritSkill): void {
    const { _img_icon, _txt_unlock, _txt_skillLv, _img_bg_lv, _img_bg_mask } = this.$ui;
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/img/tacticsSkillIcon/${icon}`, _img_icon.$Sprite);
    _txt_unlock.$i18nLabel.init('1_tactics_10006', [unlock_lev]);
    _txt_skillLv.$Label.string = `Lv.${lev}`;
    _txt_skillLv.active = _img_bg_lv.active = isActive && !isHideLev;
    _txt_unlock.active = _img_bg_mask.active = !isActive;
  }

  _onTouchEnd(): void {
    // Within the explanation there is nothing more to explain.
    if (!this.data?.isHideLev) Invoke.Event.emit(EventKeyEnum.MERITORIOUS_CLICK, this.data!);
  }
}
