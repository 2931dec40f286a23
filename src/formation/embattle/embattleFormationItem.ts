import type { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { asWritten } from '@/core/written';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { CurEmbattleMgr } from '../CurEmbattleMgr';
import { formationHelper } from '../formationHelper';
import './embattleFormationHero';
import type { Preset } from './presetLineUps';

interface PresetList {
  cbGetSelectScene(): BATTLE_SCENE | null;
  cbClick(scene: BATTLE_SCENE): void;
}

/** A preset with its units; a tap copies it. */
@component('embattleFormationItem')
export class embattleFormationItem extends DizaView<Preset, PresetList> {
  onLoad(): void {
    Invoke.Event.on(EventKeyEnum.embattle_update, this.updateUI, this);
  }

  protected show({ scene, battleTeamInfo }: Preset): void {
    const { _labName, _imgSelect, _scrollViewFormationHeros } = this.$ui;
    const { constName, defaultI18nName } = formationHelper.getConstSceneName(scene);
    _labName.$i18nLabel.string = constName ? asWritten(constName) : defaultI18nName;
    _imgSelect.active = this.other?.cbGetSelectScene() === scene;
    const heroes = battleTeamInfo.heroIdAliasList.map(CurEmbattleMgr.getEmbattleHeroInfoByIdAlias);
    _scrollViewFormationHeros.$ScrollViewE.initScrollview(
      heroes.filter((hero) => hero !== null),
      'embattleFormationHero',
    );
  }

  _onBtnClickTouchEnd(): void {
    this.other?.cbClick(this.data!.scene);
  }
}
