import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showAttribute } from '@/player/attrLine';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import '@/units/chips/ChipManager';
import type { rentHeroPilotPrefab } from '@/activities/general/rentHero/rentHeroPilotPrefab';
import { showPilotHead } from '@/fleet/pilot/pilotHead';
import { pilotHelper } from '@/fleet/pilot/pilotHelper';
import type { cardChipTipPrefab } from '@/units/chips/cardChipTipPrefab';
import { showChipSkill } from '@/units/chips/showChipSkill';
import { showSkillIcon, skillTip } from '@/units/gear/promote/equipSkills';
import type { equipSkillTipPrefab } from '@/units/gear/promote/equipSkillTipPrefab';
import type { HeroHotMatch } from './heroStrategyHelper';

type Rated<K extends keyof HeroHotMatch> = HeroHotMatch[K][number];

/** As exact as it is: 12.50 reads "12.5%". */
export const rateText = (rate: number | string): string => `${Number(rate)}%`;

/** A share of something. */
@component('heroIntroductionDataPrefab')
export class heroIntroductionDataPrefab extends DizaView<{ title: string; num: number }> {
  protected show({ title, num }: { title: string; num: number }): void {
    this.$ui._lab1.$i18nLabel.init(title);
    this.$ui._lab2.$Label.string = rateText(num);
  }
}

/** A mark of up to five stars, in words as well. */
@component('heroIntroductionStarItemPrefab')
export class heroIntroductionStarItemPrefab extends DizaView<{ title: string; desc: string; num: number }> {
  protected show({ title, desc, num }: { title: string; desc: string; num: number }): void {
    this.$ui._lab1.$i18nLabel.init(title);
    this.$ui._lab2.$i18nLabel.init(desc);
    for (const place of [1, 2, 3, 4, 5]) this.$ui[`_space${place}`].active = place <= num;
  }
}

/** A pilot whom many players choose for the unit, and whether the player has him; the list shares the unit's id. */
@component('heroIntroductionPilotPrefab')
export class heroIntroductionPilotPrefab extends DizaView<Rated<'pilotIdArr'>, number> {
  private get isOwned(): boolean {
    return Invoke.pilotData.getDatas(true).some(({ id }) => id === this.data!.pilotId);
  }

  protected show({ pilotId, rate }: Rated<'pilotIdArr'>): void {
    const { _labName, _imgHead, _imgColor, _labRate, _common_bg_text } = this.$ui;
    _labName.$i18nLabel.init(pilotHelper.getPilotDataById(pilotId)?.name ?? '');
    showPilotHead(pilotId, _imgHead, _imgColor);
    _labRate.$Label.string = rateText(rate);
    _common_bg_text.active = !this.isOwned;
  }

  _onTouchEnd(): void {
    if (!this.data) return;
    const pilot = { ...this.data, heroId: this.other!, flag: this.isOwned };
    openScreen<rentHeroPilotPrefab>(
      'mainScene/prefabs/ActivityPrefab/rentHero/rentHeroPilotPrefab',
      'Canvas',
      pilot,
      'detail',
    );
  }
}

/** An attribute that many players look for. */
@component('heroIntroductionAttPrefab')
export class heroIntroductionAttPrefab extends DizaView<Rated<'attrArr'>> {
  protected show({ attr, rate }: Rated<'attrArr'>): void {
    showAttribute(Invoke.PropertyMgr.toLowerCase(attr), this.$ui._icon, this.$ui._labName);
    this.$ui._labRate.$Label.string = rateText(rate);
  }
}

/** A skill of equipment that many players choose. */
@component('heroIntroductionEquipPrefab')
export class heroIntroductionEquipPrefab extends DizaView<Rated<'equipSkillArr'>> {
  protected show({ skillId, rate }: Rated<'equipSkillArr'>): void {
    const { icon, name } = skillTip(skillId);
    showSkillIcon(this.$ui._icon, icon);
    this.$ui._labName.$i18nLabel.init(name);
    this.$ui._labRate.$Label.string = rateText(rate);
  }

  _onTouchEnd(): void {
    if (this.data) openScreen<equipSkillTipPrefab>('public/prefabs/equipSkillTipPrefab', 'Canvas', this.data.skillId);
  }
}

/** A skill of chips that many players choose. */
@component('heroIntroductionChipPrefab')
export class heroIntroductionChipPrefab extends DizaView<Rated<'chipSkillArr'>> {
  protected show({ skillId, rate }: Rated<'chipSkillArr'>): void {
    const { _icon, _img_rare, _labName, _labRate } = this.$ui;
    if (!Invoke.Chip.GetItemSkillQuality(skillId)) return;
    showChipSkill(_icon, _img_rare, skillId);
    _labName.$i18nLabel.init(Invoke.Chip.GetItemSkillName(skillId));
    _labRate.$Label.string = rateText(rate);
  }

  _onTouchEnd(): void {
    const row = this.data && Invoke.Config.getRowInfo('tactics_chip_skill', 'skill', this.data.skillId);
    if (row) openScreen<cardChipTipPrefab>('public/prefabs/cardChipTipPrefab', 'Canvas', row);
  }
}
