/*
 * Shows the pilot of a unit beside the unit's picture, for two kinds of opener. The mode given
 * with the data tells its shape: 'detail' means a pilot and a unit by their ids, everything else a
 * tried unit whose pilot may be missing. Either branch first sets `pilot`, by which `show` then
 * picks the pilot layer or the empty one, and which the voice button reads later.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/units/data/CardManager';
import { DizaView } from '@/ui/screens/DizaView';
import { getSkillDescI18n } from '@/units/data/heroSkills';
import '@/ui/widgets/starsPrefab';
import { type PilotInfo, pilotHelper } from '@/fleet/pilot/pilotHelper';
import { speak } from '@/fleet/pilot/speak';

/** A pilot who suits a unit, and whether the player has one to spare. */
interface Suitable {
  pilotId: number;
  heroId: number;
  flag: boolean;
}

/** A unit that the player tries, perhaps with a pilot. */
interface Tried {
  id: number;
  skin?: number;
  /**
   * Left out or empty, it makes the dialog show its empty layer.
   */
  pilotIdAlias?: string;
}

const ART = '$bundleRes/public/';

/** The pilot of a unit. */
@component('rentHeroPilotPrefab')
export class rentHeroPilotPrefab extends DizaView<Suitable | Tried> {
  private mode = '';
  private pilot: PilotInfo | null = null;

  /** "detail" is told a pilot who suits the unit, everything else the unit itself. */
  setData(data: Suitable | Tried, mode: unknown = ''): void {
    // Stored before the data is passed on, because `show` needs the mode to choose the branch; set
    // afterwards, a suitable pilot could be drawn as a tried unit.
    this.mode = String(mode);
    super.setData(data);
  }

  protected show(data: Suitable | Tried): void {
    // The casts check nothing: the mode alone tells the shapes apart, so an opener has to pass the
    // one that fits its data.
    if (this.mode === 'detail') this.showSuitable(data as Suitable);
    else this.showTried(data as Tried);
    // Must follow the branches above, which replace the pilot of an earlier call, if need be by
    // null.
    this.$ui._pilotLayer.active = this.pilot !== null;
    this.$ui._emptyLayer.active = !this.pilot;
    if (this.pilot) this.showPilot(this.pilot);
  }

  private showSuitable({ pilotId, heroId, flag }: Suitable): void {
    const { _haveLabel, _btnVoice } = this.$ui;
    this.pilot = pilotHelper.getPilotDataById(pilotId);
    this.showUnit(heroId);
    _btnVoice.active = false;
    _haveLabel.active = true;
    _haveLabel.$i18nLabel.init(flag ? '7_varkon_45' : '4_wish116');
  }

  private showTried({ id, skin, pilotIdAlias }: Tried): void {
    this.pilot = pilotIdAlias ? pilotHelper.getPilotDataByAliasId(pilotIdAlias) : null;
    // A skin takes the place of the unit's id for the picture. As `||` is used, a skin of 0 also
    // falls back to the id.
    this.showUnit(skin || id);
    this.$ui._haveLabel.active = false;
    this.$ui._btnVoice.active = true;
    // A tried unit's pilot speaks as soon as it is shown, and the button plays `sound_ex` instead.
    // Without a pilot, undefined is passed.
    speak(this.pilot?.sound);
  }

  private showUnit(id: number): void {
    Invoke.Loader.loadSpriteFrame(`${ART}heroBust/${Invoke.Card.GetHeroResourceById(id)}`, this.$ui._imgHero.$Sprite);
  }

  private showPilot({ id, name, quality, max_star, skill }: PilotInfo): void {
    const { _labName, _imgQuality, _imgPilot, _starsPrefab, _labDesc } = this.$ui;
    _labName.$i18nLabel.init(name);
    Invoke.Loader.loadSpriteFrame(`mainScene/img/pilotPrefab/quality_small${quality}`, _imgQuality.$Sprite);
    Invoke.Loader.loadSpriteFrame(`${ART}pilotBust/${id}`, _imgPilot.$Sprite);
    _starsPrefab.$starsPrefab.setStar(max_star);
    const { string, params } = getSkillDescI18n(skill);
    _labDesc.$i18nLabel.init(string, params);
  }

  _onBtnVoiceTouchEnd(): void {
    speak(this.pilot?.sound_ex);
  }

  _onBtnTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}
