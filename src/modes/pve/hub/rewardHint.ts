import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import type { ENUM_PVE_TYPE } from './pveHelper';

declare module '@/core/tables' {
  interface Tables {
    fb_config: { type: ENUM_PVE_TYPE; show_reward: readonly number[]; show_tips: string };
  }
}

const ICONS = '$bundleRes/public/itemIcon/';

/** What there is to win in a mode: the icon of an item, and a line below it. */
export function showRewardHint(type: ENUM_PVE_TYPE | undefined, icon: Node, label: Node): void {
  const { show_reward, show_tips } = (type && Invoke.Config.getRowInfo('fb_config', 'type', type, true)) || {};
  const picture = show_reward?.length && Invoke.Config.getRowAttr('item', 'id', show_reward[0], 'img');
  icon.active = Boolean(picture);
  label.active = Boolean(show_tips);
  if (picture) Invoke.Loader.loadSpriteFrame(ICONS + picture, icon.$Sprite);
  if (show_tips) label.$i18nLabel.init(show_tips);
}

/** What has to be done before a mode opens. */
export function showUnlockTip(label: Node, tip: { string: string; params: string[] } | null): void {
  label.$i18nLabel.init(tip?.string ?? '', tip?.params ?? []);
}
