/*
 * Draws one row of a list of teams: a player's team or the computer's, with its combat and its
 * place in the queue, and at times a guild's title above it. The entry alone decides what is seen:
 * each part is switched on or off by whether its field is there, so an entry with neither user nor
 * monster hides both heads. A tap hands the same entry on to the tip about the team.
 */
import { markQueue } from '@/battle/ui/config/queueMark';
import type { TextKey, TextParams } from '@/core/i18nMgr';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { asName } from '@/player/playerName';
import '@/fleet/carrier/core/CarrierManager';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import '@/player/headPrefab';
import type { UserBaseData } from '@/social/UserPages';
import type { WarTeam } from './guildWarHelper';
import type { guildWarTipTeamPrefab } from './guildWarTipTeamPrefab';
import { WAR_FOLDER } from './warScreens';

/** A team on a point, or one that stands nowhere; the computer's has no user. */
export interface GuildWarPeopleEntry {
  /** Stands over the first of a guild's teams. */
  title?: { key: TextKey; params?: TextParams };
  user?: UserBaseData;
  index?: number;
  combat?: number;
  /** Its units, if they are known. */
  team?: WarTeam;
  monster?: { name: string; head: string };
}

/** The height of rows, and how much more those with a title need. */
export const PEOPLE_ROW = { height: 78, title: 26 };

@component('guildWarPointPeopleitemPrefab')
export class guildWarPointPeopleitemPrefab extends DizaView<GuildWarPeopleEntry> {
  /**
   * A missing index becomes -1, so the queue mark gets 0; the first team, with index 0, gets 1.
   */
  protected show({ title, user, index = -1, combat, monster }: GuildWarPeopleEntry): void {
    const { _row, _title, _userName, _headPrefab, _monster_head_bg, _img_carrierJx, _power, _imgQueue, _labQueue } =
      this.$ui;
    _title.active = Boolean(title);
    // A title makes the row 78 + 26 = 104 high. Moving the content by -13 keeps it in the lower 78
    // and leaves the rest to the title.
    _row.y = title ? -PEOPLE_ROW.title / 2 : 0;
    if (title) _title.$i18nLabel.init(title.key, title.params);
    _headPrefab.active = _img_carrierJx.active = Boolean(user);
    _monster_head_bg.active = Boolean(monster);
    if (monster) {
      _userName.$i18nLabel.init(monster.name);
      Invoke.Loader.loadSpriteFrame(`$bundleRes/public/heroHead/${monster.head}`, _monster_head_bg.$Sprite);
    }
    if (user) {
      _userName.$i18nLabel.init(asName(user.nickname));
      _headPrefab.$headPrefab.setData({ flag: user.flag, headFrame: user.headFrame });
      const badge = Invoke.Carrier.GetDatasByStepIcon(`${user.userStep ?? 1}`);
      Invoke.Loader.loadSpriteFrame(badge, _img_carrierJx.$Sprite);
    }
    // Only a missing combat hides the number; a combat of 0 is still shown. The text set below is
    // "undefined" in the hidden case, which nobody sees.
    _power.active = combat !== undefined;
    _power.$Label.string = `${combat}`;
    markQueue(_imgQueue, _labQueue, index + 1, '3_embattleHeroSelect15');
  }

  _onTouchEnd(): void {
    // The computer's teams and entries without a user don't react to a tap.
    if (this.data?.user) openScreen<guildWarTipTeamPrefab>(`${WAR_FOLDER}guildWarTipTeamPrefab`, 'Canvas', this.data);
  }
}
