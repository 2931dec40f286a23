import { Invoke } from '@/core/services';
import { Component, component, type Node, type SpriteFrame } from '@/engine';
import { type Tween, tween } from '@/engine/tween';
import '@/player/headPrefab';
import { guildWarHelper, StrategicType } from './guildWarHelper';
import { hasBattles } from './season';
import { canAttack, type GuildWarMapCell, garrisonsOf, isOwn, keyOf, stateOf, warOver } from './warPoints';

declare module '@/engine/core/node' {
  interface Node {
    readonly $guildWarBuildPrefab: guildWarBuildPrefab;
  }
}

/** The pictures of points by their names; all points share them. */
export type PointPictures = Readonly<Record<string, SpriteFrame | undefined>>;

const HEAD = 'mainScene/prefabs/headPrefab';
const DEBRIS = 'build1';
/** The heart of the smallest map looks like its outskirts. */
const HEART = ['9-9', '10-9', '10-10'];

/**
 * A point on the map. There are about a thousand, most of them out of sight: what is told of one is drawn when it can be
 * seen.
 */
@component('guildWarBuildPrefab')
export class guildWarBuildPrefab extends Component {
  static readonly settings = ['plate'];

  /** How the pictures of the ground in a guild's colour are called. */
  plate = 'cell';
  private cell: GuildWarMapCell | null = null;
  private pictures: PointPictures = {};
  /** It was fought over in this stage. */
  private isFought = false;
  private bob: Tween | null = null;
  private arrowY = 0;

  setData(cell: GuildWarMapCell, pictures: PointPictures): void {
    this.cell = cell;
    this.pictures = pictures;
    this.updateUI();
  }

  getData(): GuildWarMapCell {
    return this.cell!;
  }

  start(): void {
    this.arrowY = this.part('_currentJiantou').y;
    this.updateUI();
  }

  /** The server has told something new of the point. */
  refreshMap(): void {
    this.isFought = hasBattles(Invoke.guildData.getGuildWarData()?.status);
    this.updateUI();
  }

  /** The stage has changed. */
  endBattle(): void {
    this.isFought = false;
    this.updateUI();
  }

  updateUI(): void {
    const { cell } = this;
    if (!cell || !this.isStarted || !this.isValid) return;
    const { guildId, defGarrisonMap } = stateOf(cell);
    const isBirth = cell.strategic_type === StrategicType.birth;
    const colour = guildId ? Invoke.guildData.getGuildWarColorData()[guildId] : undefined;
    this.show('_sp', isBirth ? (colour ? `born${colour}` : DEBRIS) : modelOf(cell));
    this.show('_map', colour && !isBirth ? `${this.plate}${colour}` : null);
    if (isBirth && isOwn(cell)) this.showOwner();
    const isFought = this.isFought && Boolean(guildId) && !isBirth;
    this.show('_myWar', isBirth ? null : warOver(cell));
    this.part('_ani').active = isFought;
    this.part('_myPeople').active = !isBirth && Boolean(guildId) && !isFought && garrisonsOf(defGarrisonMap).length > 0;
    this.refreshJiantou();
  }

  /** An arrow over what the player's guild may attack. */
  refreshJiantou(): void {
    if (!this.cell || !this.isStarted) return;
    const arrow = this.part('_currentJiantou');
    const isGoal = canAttack(this.cell) && !warOver(this.cell);
    if (isGoal === arrow.active) return;
    arrow.active = isGoal;
    this.bob?.stop();
    if (!isGoal) return;
    const y = this.arrowY;
    arrow.y = y;
    this.bob = tween(arrow)
      .to(1, { y: y + 15 })
      .to(0.95, { y })
      .forever()
      .start();
  }

  private part(name: string): Node {
    return this.node.getChildByName(name)!;
  }

  private show(name: string, picture: string | null | undefined): void {
    const node = this.part(name);
    node.active = Boolean(picture);
    if (picture) node.$Sprite.spriteFrame = this.pictures[picture] ?? null;
  }

  /** The player's head shows the way home. */
  private showOwner(): void {
    Invoke.Loader.loadPrefabOnce(HEAD, this.node, (head) => {
      const { flag, headFrame, userId } = Invoke.userData.getUserInfo();
      head.setPosition(0, 78);
      head.setScale(0.5, 0.5, 1);
      head.$headPrefab.setData({ flag, headFrame, userId });
    });
  }
}

function modelOf({ id_x, id_y, strategic_type }: GuildWarMapCell): string | undefined {
  const isHeart = strategic_type !== StrategicType.big && HEART.includes(keyOf(id_x, id_y));
  return guildWarHelper.getGvgStrategicData(isHeart ? StrategicType.outpost : strategic_type)?.modle;
}
