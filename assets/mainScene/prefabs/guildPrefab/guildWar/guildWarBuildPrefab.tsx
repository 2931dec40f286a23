/*
 * Defines the map point used in both sizes. Each child node starts inactive, so a new point is
 * blank until its component turns on what applies. Ground, building and horizontal offsets scale
 * with `size`, while the signs and the burst keep their own sizes.
 */
import { type Parts, type Piece, part, picture, Sprite } from '@/engine';
import { guildWarBuildPrefab } from '@/guild/war/guildWarBuildPrefab';
import { WAR_PICTURES } from '@/guild/war/warScreens';

interface PointProps {
  is: Parts;
  /** The size of its ground. */
  size?: 1 | 2;
}

/**
 * Also carries `active: false`, so spreading it is what hides `_myPeople` and `_myWar` at first.
 */
const SIGN = { width: 42, height: 42, active: false } as const;

/** A point on the map: the ground in its holder's colour, what stands there, and what happens. */
export const WarPoint = ({ is, size = 1 }: PointProps): Piece => {
  // Base height for the signs: 52 for size 1 and 82 for size 2. The others hang from it;
  // `_myPeople` sits 22 lower, at 30 or 60.
  const top = 22 + 30 * size;
  return (
    <node name="point" width={128 * size} height={64 * size} is={is}>
      <node name="_map" width={128 * size} height={64 * size} active={false}>
        <Sprite />
      </node>
      <node name="_sp" width={128 * size} height={112 * size} y={22 * size} active={false}>
        <Sprite />
      </node>
      <node name="_myPeople" {...SIGN} x={-30 * size} y={top - 22}>
        <Sprite spriteFrame={picture(`${WAR_PICTURES}myPeople`)} />
      </node>
      <node name="_ani" width={84} height={84} y={top - 12} active={false}>
        <Sprite spriteFrame={picture(`${WAR_PICTURES}burst`)} />
      </node>
      <node name="_myWar" {...SIGN} y={top}>
        <Sprite />
      </node>
      <node name="_currentJiantou" width={30} height={36} y={top + 6} active={false}>
        <Sprite spriteFrame={picture(`${WAR_PICTURES}currentJiantou`)} />
      </node>
    </node>
  );
};

/**
 * Size 1, with the component's properties left at their own defaults.
 */
export default <WarPoint is={part(guildWarBuildPrefab)} />;
