import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/units/data/CardManager';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import '@/player/userData';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.VARKONHEROSKINUPDATE]: [what: 'setHeroSkinInfo' | 'updateHero3dModel', index: number];
  }
}

/** A look of a unit; `skin` is 0 for its own. */
export interface UnitSkin {
  id: number;
  hero_id: number;
  name: string;
  skin: number;
}

interface SkinChoice {
  heroSelIndex: number;
  idAlias: string;
}

/** A look that the unit can put on; a tap selects it. */
@component('varkonHeroSkinItem')
export class varkonHeroSkinItem extends DizaView<UnitSkin, SkinChoice> {
  protected show({ id, name, skin }: UnitSkin): void {
    const { _img_bust, _txt_name, _img_mask, _nodeRed, _img_skinSel } = this.$ui;
    const owned = Invoke.userData.getUserInfo().playerSkinData?.heroSkinList ?? [];
    Invoke.Loader.loadSpriteFrame(
      `$bundleRes/public/heroBust/${Invoke.Card.GetHeroResourceById(id)}`,
      _img_bust.$Sprite,
    );
    _img_skinSel.active = this.index === this.other?.heroSelIndex;
    _txt_name.$i18nLabel.init(skin ? name : '6_varkons_10015');
    const canWear = owned.includes(skin);
    _img_mask.active = skin !== 0 && !canWear;
    if (skin && canWear) _nodeRed.$Reminder.refreshReminder(Red.HeroWearSkinByHeroIdAlias, this.other?.idAlias);
    else _nodeRed.$Reminder.removeReminder();
  }

  _onTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.VARKONHEROSKINUPDATE, 'setHeroSkinInfo', this.index);
  }
}
