import { type Vec2, type Vec3, vec3, view } from '@/engine';

/** Where things stand in a battle: units of the 3D world, degrees, and for 2D points those of the layout. */

const CENTER = 999;
/** A summoned unit stands at a slot and this much nearer to the camera. */
const BESIDE = 100;
const BESIDE_Z = 0.01;

/** Side 1: front column, middle column, back column, each from the nearest row to the farthest. */
const SLOTS: readonly (readonly [x: number, z: number])[] = [
  [-10.294, 4.952],
  [-2.294, 5.252],
  [-2.034, 4.012],
  [-1.694, 2.792],
  [-3.954, 5.252],
  [-4.014, 4.012],
  [-3.974, 2.792],
  [-5.494, 5.252],
  [-5.874, 4.012],
  [-6.154, 2.792],
];

/** Side 1: the models of ships by their kind. */
const SHIPS: Record<number, { position: Vec3; angle: number }> = {
  1: { position: vec3(-10.466, 1.807, -4.529), angle: 75.534 },
  2: { position: vec3(-10.466, 2.355, -4.55), angle: 90 },
  3: { position: vec3(-10.466, 1.841, -4.527), angle: 90 },
  4: { position: vec3(-10.382, 2.96, -0.908), angle: 80.184 },
  5: { position: vec3(-10.466, 2.352, -4.552), angle: 75.535 },
  6: { position: vec3(-10.466, 2.352, -4.552), angle: 75.535 },
};

/** Narrow screens see as much of the field from side to side as wide ones. */
function camera3DAddFov(): number {
  const usual = Math.tan((59 * Math.PI) / 360);
  const narrower = Math.max(1, 16 / 9 / (view.width / view.height));
  return (Math.atan(usual * narrower) * 360) / Math.PI - 59;
}

const mirrored = ({ x, y, z }: Vec3, teamId: number): Vec3 => vec3(teamId === 2 ? -x : x, y, z);

function slotPosition(teamId: number, pos: number): Vec3 {
  if (pos === CENTER) return FormationCfg.getCenter3DPos();
  const [x, z] = SLOTS[pos % BESIDE];
  return mirrored(vec3(x, 0, pos > BESIDE ? z + BESIDE_Z : z), teamId);
}

/** The layout of the battlefield. Side 2 is the mirror image of side 1; every position given is the caller's own. */
export class FormationCfg {
  static readonly CAMERA_SRC_POS: Readonly<Vec3> = vec3(0, 3.605, 10.3);
  static readonly CAMERA_SRC_ANGLE: Readonly<Vec3> = vec3(-20.3, 0, 0);
  static readonly CAMERA_MIN_X = -4.7;
  static readonly CAMERA_MAX_X = 4.7;
  static readonly CAMERA_MIN_Z = 9.776;
  static readonly CAMERA_MAX_Z = 11.16;
  static readonly CAMERA_MAX_ADD_DEPTH = 0.673;
  static readonly CAMERA_MIN_ADD_DEPTH = -5.687;
  static readonly CAMERA_ORTHO_HEIGHT = 3.75;
  static readonly SCREEN_LIMIT_T: Readonly<Vec3> = vec3(0, 0, 5);
  static readonly SCREEN_LIMIT_B: Readonly<Vec3> = vec3(0, 0, 8);

  static readonly newFormation = true;
  static readonly HERO_MOVE_SPEED = 25.176;
  static readonly MOVE_EASING = 'quartInOut';

  /** From the units of skeletons to those of the world. */
  static readonly SCALE_TO_3D = 0.008;
  static readonly SHIP_SCALE_TO_3D = 0.013;
  static readonly SHIP1_POS: Readonly<Vec3> = vec3(-13.024, 1.436, 3.352);
  static readonly SHIP2_POS: Readonly<Vec3> = vec3(13.024, 1.436, 3.352);

  static readonly heroMinScale = 0.7;
  static readonly heroMaxScale = 0.7;
  static readonly battleCenterPos: Readonly<Vec2> = { x: 0, y: -65 };
  static readonly battleCenterPosOffset: Readonly<Vec2> = { x: 70, y: 0 };
  static readonly team1CenterPos: Readonly<Vec2> = { x: -362, y: 62 };
  static readonly team2CenterPos: Readonly<Vec2> = { x: 362, y: 62 };

  /** In what order what lies over units is drawn: from the farthest row to the nearest, below all others what has none. */
  static readonly POS_SORT: Readonly<Record<number, number>> = Object.fromEntries(
    [3, 6, 9, 2, 5, 8, 1, 4, 7].flatMap((pos, i) => [
      [pos, i + 1],
      [BESIDE + pos, i + 1.1],
    ]),
  );

  static get CAMERA_SRC_FOV(): number {
    return 59 + camera3DAddFov();
  }

  /** Of slots 1 to 9, 100 more for who is summoned beside them, 0 for the ship, 999 for the middle of the field. */
  static TEAM_POS_MAP(teamId: number, pos: number): Vec3 {
    return slotPosition(teamId, pos);
  }

  static SHIP_POS_ANGLE(techId: number, teamId: number): { position: Vec3; angle: Vec3 } | null {
    const ship = SHIPS[techId];
    if (!ship) return null;
    return {
      position: mirrored(ship.position, teamId),
      angle: vec3(0, teamId === 2 ? 360 - ship.angle : ship.angle, 0),
    };
  }

  static getCenter3DPos(): Vec3 {
    return vec3(0, 0, SLOTS[2][1]);
  }

  static getTeamCenter3DPos(teamId: number): Vec3 {
    return slotPosition(teamId, 5);
  }

  static getBattleCenterPos(): Vec2 {
    return { ...FormationCfg.battleCenterPos };
  }

  static getTeamCenterPos(teamId: number): Vec2 {
    return { ...(teamId === 2 ? FormationCfg.team2CenterPos : FormationCfg.team1CenterPos) };
  }
}
