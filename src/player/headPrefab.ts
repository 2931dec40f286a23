import { Invoke } from '@/core/services';
import '@/player/userData';
import '@/core/i18nSprite';
import { type Component, component, TouchType } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';

declare module '@/engine/core/node' {
  interface Node {
    readonly $headPrefab: headPrefab;
  }
}

declare module '@/core/tables' {
  interface Tables {
    headiconConfig: HeadIconRow;
    headframeConfig: HeadFrameRow;
  }
}

/** The profile adds how each is come by. */
export interface HeadIconRow {
  id: number;
  name: string;
}
export interface HeadFrameRow {
  id: number;
  name: string;
}

export interface PlayerHead {
  /** The head icon, 1401 if missing. */
  flag?: string | number;
  headFrame?: string | number;
  level?: number;
  showLevel?: boolean;
  userId?: number;
  /** A tap opens the player's card. */
  isClickShowInfo?: boolean;
  /** An honour title. */
  title?: number;
  showTitle?: boolean;
  /** The head is the player's own: a title that has run out isn't shown. */
  selfTitleCheckTime?: boolean;
}

const PLAYER_CARD = 'mainScene/prefabs/pvpPointsRaceUserInfo/pvpPointsRaceUserInfo';

/** A player's head in its frame, with the level and the honour title if asked for. The kit has it as `Head`. */
@component('headPrefab')
export class headPrefab extends DizaView<PlayerHead> {
  protected show({ flag, headFrame, level, showLevel, userId, isClickShowInfo, ...honor }: PlayerHead): void {
    const { Config, Loader } = Invoke;
    const { _headIcon, _head_kuang, _sexIcon, _img_head_bg, _level, _img_honor } = this.$ui;
    const icon = Config.getRowAttr('headiconConfig', 'id', flag || '1401', 'name');
    // Also for a head that the tables lack: the widget must not keep the one before.
    Loader.loadSpriteFrame(`$bundleRes/public/heroHead/${icon}`, _headIcon.$Sprite);
    const frame =
      Config.getRowAttr('headframeConfig', 'id', headFrame || '1', 'name', true) ??
      Config.getRowAttr('headframeConfig', 'id', '1', 'name');
    if (frame) Loader.loadSpriteFrame(`$bundleRes/public/peopleHead/${frame}`, _head_kuang.$Sprite);
    _sexIcon.active = false;
    if (showLevel) {
      _img_head_bg.active = true;
      _level.$Label.string = `Lv.${level}`;
    }
    this.node.off(TouchType.End, this.openCard, this);
    if (isClickShowInfo && userId) this.node.on(TouchType.End, this.openCard, this);
    _img_honor.active = hasTitle(honor);
    if (_img_honor.active) _img_honor.$i18nSprite.string = `heroHonor/${honor.title}`;
  }

  private openCard(): void {
    const userId = this.data?.userId;
    Invoke.Loader.loadPrefab(PLAYER_CARD, 'Canvas', (node) => {
      node.getComponent<Component & Pick<DizaView, 'setData'>>('pvpPointsRaceUserInfo')?.setData({ userId });
    });
  }
}

function hasTitle({ title, showTitle, selfTitleCheckTime }: PlayerHead): boolean {
  if (!title || !showTitle) return false;
  if (!selfTitleCheckTime) return true;
  const until = Invoke.userData.getUserInfo().titleMap?.[title];
  return until === 0 || (until !== undefined && until > Invoke.userData.getServerTime());
}
