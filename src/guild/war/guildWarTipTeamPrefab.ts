import { markQueue } from '@/battle/ui/config/queueMark';
import { component } from '@/engine';
import { asName } from '@/player/playerName';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { PopupView } from '@/ui/screens/Popup';
import { guildWarHelper, teamsOf, WAR_SCENE } from './guildWarHelper';
import type { GuildWarPeopleEntry } from './guildWarPointPeopleitemPrefab';
import { closeWithWar } from './warScreens';
import { showUnits } from './warUnits';

/** The units of one team on the map. */
@component('guildWarTipTeamPrefab')
export class guildWarTipTeamPrefab extends PopupView<GuildWarPeopleEntry> {
  override start(): void {
    closeWithWar(this);
    super.start();
  }

  protected show({ user, index = 0, combat, team }: GuildWarPeopleEntry): void {
    const { _userName, _combat, _power, _imgQueue, _labQueue, _units } = this.$ui;
    _userName.$i18nLabel.init(user ? asName(user.nickname) : '');
    _combat.active = combat !== undefined;
    _power.$Label.string = `${combat}`;
    markQueue(_imgQueue, _labQueue, index + 1, '3_embattleHeroSelect15');
    showUnits(_units, team);
    if (team || !user) return;
    askUntilKnown(this, (answered) =>
      guildWarHelper.getBattleDataList({ userIdArr: [`${user.userId}`], scene: WAR_SCENE }, ({ result }) => {
        if (answered()) showUnits(_units, teamsOf(result?.battleDataArr?.[0])[index]);
      }),
    );
  }
}
