/*
 * Draws the war map: the running stage with its countdown, and the points on a layer that can be
 * dragged and zoomed. begin connects the layer and starts making points in batches, then listens
 * for changes of stage and map. Later work goes through the points by cell key: changed cells are
 * refreshed, battles are ended, and a touch is turned into a cell and then into the point whose
 * details open.
 */
import { sortBy } from 'es-toolkit';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component, type NodeData, Prefab, SLIDE, type SpriteFrame, type Vec2 } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import '@/ui/map/MapDrag';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import type { Panels } from '@/ui/screens/slide';
import { countdown } from '@/ui/widgets/countdown';
import type { guildWarBuildDetailsPrefab } from './guildWarBuildDetailsPrefab';
import { guildWarBuildPrefab, type PointPictures } from './guildWarBuildPrefab';
import { guildWarHelper, StrategicType } from './guildWarHelper';
import { hasBattles, STAGE_NAMES, type WarStatus } from './season';
import { WarScreen } from './WarScreen';
import { type GuildWarMapCell, isOwn, isSidePoint, keyOf, stateOf, WarGrid } from './warPoints';
import { WAR_FOLDER } from './warScreens';

/** Points are made so many at a time, lest the game stands still meanwhile. */
const BATCH = 40;

/** The map on which the guilds of a season fight. */
@component('guildWarMapPrefab')
export class guildWarMapPrefab extends WarScreen {
  /** The looks of ordinary points and of big ones. */
  pointPrefab: NodeData | null = null;
  bigPrefab: NodeData | null = null;
  /** The pictures of points, and their names in the same order. */
  frames: SpriteFrame[] = [];
  names: string[] = [];

  private pictures: PointPictures = {};
  private grid = new WarGrid([]);
  private waiting: GuildWarMapCell[] = [];
  /**
   * By the key of the cell; a big point stands only under its first cell, so its other three cells
   * find nothing here.
   */
  private readonly points = new Map<string, guildWarBuildPrefab>();
  private status?: WarStatus;

  protected begin(): void {
    this.pictures = Object.fromEntries(this.names.map((name, i) => [name, this.frames[i]]));
    this.useMap();
    this.makePoints();
    this.$ui._btnClear.$Reminder.refreshReminder(Red.GuildWaring);
    this.refreshUI();
    Invoke.Event.on(Event.GUILD_WAR_UPDATE, this.refreshUI, this);
    Invoke.Event.on(Event.GUILD_WAR_MAP, this.refreshMap, this);
  }

  // ---- The stage

  private refreshUI(): void {
    const { status } = Invoke.guildData.getGuildWarData() ?? {};
    // Title and clock are redone only when the status differs, and stay untouched until one is
    // known.
    if (status === this.status) return;
    const isFirst = this.status === undefined;
    this.status = status;
    this.$ui._title.$i18nLabel.init(status ? STAGE_NAMES[status] : '');
    this.showTime();
    // The first status has no earlier stage to clear from the points, so title and clock are
    // enough.
    if (isFirst) return;
    if (!hasBattles(status)) for (const point of this.points.values()) point.endBattle();
    this.refreshJiantou();
  }

  private showTime(): void {
    const stage = guildWarHelper.getGuildWarStage();
    const { _labNext, _labTime } = this.$ui;
    _labNext.$i18nLabel.init(stage?.label1 ?? '');
    const words = (left: number) => ({ str: TimeTool.getStrHHmmss(left), params: [] });
    // The server tells of the next stage a moment later.
    countdown(_labTime, stage?.time1 ?? 0, { words, ended: () => this.scheduleOnce(() => this.showTime(), 1) });
  }

  // ---- Points

  /** Starts with those around the point where the player's guild has started, which is shown first. */
  private makePoints(): void {
    if (!Invoke.guildData.getGuildWarData()?.mapDataMap) return;
    const cells: GuildWarMapCell[] = Invoke.Config.getRowInfos('gvgMap');
    this.grid = new WarGrid(cells);
    const birth = cells.find((cell) => cell.strategic_type === StrategicType.birth && isOwn(cell));
    // Without a starting point of the player's guild, distances count from the origin and the map
    // does not glide.
    const home = birth ? this.grid.placeOf(birth) : { x: 0, y: 0 };
    const distance = (cell: GuildWarMapCell): number => {
      const { x, y } = this.grid.placeOf(cell);
      return Math.hypot(x - home.x, y - home.y);
    };
    this.waiting = sortBy(
      cells.filter((cell) => !isCovered(cell)),
      [distance],
    );
    // Repeats until makeBatch unschedules itself: 100 points take three runs, of 40, 40 and 20.
    this.schedule(this.makeBatch, 0);
    // The layer moves against the point: a home at (300, 120) asks for (-300, -120).
    if (birth) this.$ui._bg.$MapDrag.glideTo({ x: -home.x, y: -home.y }, 0.4);
  }

  private makeBatch(): void {
    for (const cell of this.waiting.splice(0, BATCH)) this.makePoint(cell);
    if (this.waiting.length === 0) this.unschedule(this.makeBatch);
  }

  private makePoint(cell: GuildWarMapCell): void {
    const isBig = cell.strategic_type === StrategicType.big;
    const node = Prefab.within((isBig ? this.bigPrefab : this.pointPrefab)!).instantiate();
    const { x, y } = this.grid.placeOf(cell);
    // The first of its cells lies at the left.
    node.setPosition(isBig ? x + 64 : x, y);
    node.active = false;
    // Those that lie further down are drawn over the others.
    const { _buildLayer } = this.$ui;
    // Children stay sorted by falling y, which this search relies on. With 200, 100 and 0 present,
    // a new 100 goes in at index 2, after its equal; the lowest finds nothing and is appended.
    // Points arrive by distance from home, so plain appending would break the drawing order.
    const front = _buildLayer.children.findIndex((other) => other.y < y);
    _buildLayer.addChild(node, front < 0 ? undefined : front);
    const point = node.getComponent(guildWarBuildPrefab)!;
    point.setData(cell, this.pictures);
    this.points.set(keyOf(cell.id_x, cell.id_y), point);
    this.$ui._bg.$MapDrag.inSight.add(node);
  }

  private refreshMap(changed: object): void {
    // A changed cell may have no point under its key: it can still be waiting for its batch, or be
    // covered by a big point.
    for (const key of Object.keys(changed)) this.points.get(key)?.refreshMap();
    this.refreshJiantou();
  }

  /** A point that changes hands changes what can be reached from there. */
  private refreshJiantou(): void {
    for (const point of this.points.values()) point.refreshJiantou();
  }

  // ---- Touches

  private useMap(): void {
    const { _bg, _slider } = this.$ui;
    const { $MapDrag: map } = _bg;
    const showScale = (scale: number): void => {
      // Brings the scale into 0 to 1: between 0.5 and 1.5, a scale of 1 gives 0.5. The slider's
      // listener below does the reverse.
      _slider.$Slider.progress = (scale - map.minScale) / (map.maxScale - map.minScale);
    };
    map.tapped = (place) => this.touchMap(place);
    map.zoomed = showScale;
    showScale(_bg.scaleX);
    _slider.on(SLIDE, ({ progress }) => map.zoomTo(map.minScale + progress * (map.maxScale - map.minScale)), this);
  }

  private touchMap(place: Vec2): void {
    const [x, y] = this.grid.cellAt(this.$ui._buildLayer.toLocal(place));
    const point = this.points.get(keyOf(x, y)) ?? this.bigPointOver(x, y);
    if (point) showDetails(point.getData());
  }

  /**
   * Tries the three cells from which a big point could reach over this one. With a big point at
   * (3, 3), a touch on (4, 4) tries (3, 4) and then finds (3, 3). The type is checked because an
   * ordinary neighbour covers only its own cell.
   */
  private bigPointOver(x: number, y: number): guildWarBuildPrefab | undefined {
    return [
      [x - 1, y],
      [x - 1, y - 1],
      [x, y - 1],
    ]
      .map(([a, b]) => this.points.get(keyOf(a, b)))
      .find((point) => point?.getData().strategic_type === StrategicType.big);
  }

  _onBtnClearTouchEnd(): void {
    openScreen(`${WAR_FOLDER}guildWarClearPrefab`, 'Canvas');
  }

  protected get panels(): Panels {
    const { _stage, _buttons, _zoom } = this.$ui;
    return [
      [_stage, 'top'],
      [_buttons, 'bottom'],
      [_zoom, 'left'],
    ];
  }
}

/** A big point has one look, which stands for all of its cells. */
function isCovered({ id_x: x, id_y: y, strategic_type }: GuildWarMapCell): boolean {
  return strategic_type === StrategicType.big && !isFirstOfBig(x, y);
}

const isBig = (x: number, y: number): boolean =>
  guildWarHelper.getGvgMapInfoData(x, y)?.strategic_type === StrategicType.big;

/**
 * Picks the cell with the lowest x and y of the four: (3, 3) sees (4, 3), (4, 4) and (3, 4), while
 * (4, 3) looks at (5, 3) and fails. It needs (x, y) itself to be big, which isCovered checks
 * first, and big points that do not touch each other.
 */
const isFirstOfBig = (x: number, y: number): boolean => isBig(x + 1, y) && isBig(x + 1, y + 1) && isBig(x, y + 1);

function showDetails(cell: GuildWarMapCell): void {
  const { strategic_type } = cell;
  // A starting point that no guild holds is answered like a blocked one, with a tip instead of
  // details.
  const isFree = strategic_type === StrategicType.birth && !stateOf(cell).guildId;
  if (strategic_type === StrategicType.blocked || isFree) {
    TooltipText.i18nShow('gvg_strategic_1');
    return;
  }
  // A starting point gets no 'atk' mode, even where isSidePoint would allow it.
  const mode = strategic_type !== StrategicType.birth && isSidePoint(cell) ? 'atk' : undefined;
  openScreen<guildWarBuildDetailsPrefab>(`${WAR_FOLDER}guildWarBuildDetailsPrefab`, 'Canvas', cell, mode);
}
