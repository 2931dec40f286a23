import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { component } from '@/engine';
import { battleDataHelper } from '@/player/battleDataHelper';
import { asName } from '@/player/playerName';
import { askToOpen } from '@/ui/askToOpen';
import { DizaView } from '@/ui/screens/DizaView';
import { nodes } from '@/ui/screens/nodes';
import { openScreen } from '@/ui/screens/openScreen';
import '@/player/headPrefab';
import type { GuildWar2PairData } from './GuildMatchWar';
import type { guildWar2BattlePrefab } from './guildWar2BattlePrefab';
import { showHitPoints } from './hitPoints';
import { type Enemy, PAGE } from './matchPages';

const BATTLE = 'mainScene/prefabs/guildPrefab/guildwar2/guildWar2BattlePrefab';

/** Some members of the enemy's guild. */
@component('guildWar2ItemPrefab')
export class guildWar2ItemPrefab extends DizaView<Enemy[]> {
  protected show(enemies: Enemy[]): void {
    for (const [i, cell] of nodes(this.$ui, '_guildWar2HeroItemPrefab', PAGE).entries()) {
      cell.active = i < enemies.length;
      cell.getComponent(guildWar2HeroItemPrefab)!.setData(enemies[i]);
    }
  }

  /** They stay where they are, whatever has become of them. */
  refresh({ enemyMemberData = {} }: GuildWar2PairData): void {
    this.setData(this.data?.map((enemy) => ({ ...enemy, ...enemyMemberData[enemy.strEnemyKey] })));
  }
}

/** A member to fight; a tap shows the team. */
@component('guildWar2HeroItemPrefab')
export class guildWar2HeroItemPrefab extends DizaView<Enemy> {
  protected show(enemy: Enemy): void {
    const { _headPrefab, _userName, _power, _defeated } = this.$ui;
    const { flag, headFrame, nickname, combat = 0, hp } = enemy;
    _headPrefab.$headPrefab.setData({ flag, headFrame });
    _userName.$i18nLabel.init(asName(nickname));
    _power.$Label.string = `${combat}`;
    _defeated.active = hp <= 0;
    showHitPoints(this.$ui, enemy);
  }

  _onTouchEnd(): void {
    const enemy = this.data!;
    const query = {
      userId: enemy.userId,
      mode: BATTLE_MODE.ATTACK,
      scene: BATTLE_SCENE.GUILD_WAR_NEW,
      defaultMode: BATTLE_MODE.ATTACK,
      defaultScene: BATTLE_SCENE.MAIN,
    };
    askToOpen((isWanted) =>
      battleDataHelper.getOtherBattleData(query, ({ result }) => {
        if (isWanted()) openScreen<guildWar2BattlePrefab>(BATTLE, 'Canvas', enemy, result);
      }),
    );
  }
}
