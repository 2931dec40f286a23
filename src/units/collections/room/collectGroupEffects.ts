/*
 * Opens a popup with a group's picture, skill and name, and the list of its bonuses with one
 * collectGroupEffect per step.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { PopupView } from '@/ui/screens/Popup';
import { groupRow } from '../collectTables';
import './collectGroupEffect';

/** What a complete group gives with each star. */
@component('collectGroupEffects')
export class collectGroupEffects extends PopupView<number> {
  protected show(group: number): void {
    const { img = '', skill_name = '', name = '' } = groupRow(group) ?? {};
    Invoke.Loader.loadSpriteFrame(`mainScene/img/collect/cpSkill/${img}`, this.$ui._icon.$Sprite);
    this.$ui._labSkill.$i18nLabel.init(skill_name);
    this.$ui._labGroup.$i18nLabel.init('5_collect_35', [`<LAN>${name}</LAN>`]);
    this.$ui._list.$ScrollViewE.initScrollview(groupSteps(group), 'collectGroupEffect');
  }
}

/**
 * Gives one entry per collect_cp row of the group, in the order of the rows; collectPreview fills
 * its own list of steps with it too.
 */
export const groupSteps = (group: number) =>
  Invoke.Config.getRowInfos('collect_cp', 'group', group).map(({ star }) => ({ group, star }));
