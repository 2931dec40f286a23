/*
 * Turns a sprite into the triangles of a single patch, stretched, sliced, tiled or partly filled.
 * The painter takes the patch and hands it to the function for the sprite's type, which works out
 * positions in the node's space and matching uvs. Positions have y pointing up and uvs have v
 * pointing down, so each way of painting flips one against the other. Partial fills only choose
 * uvs and leave the positions to one shared helper.
 */
import type { Texture } from 'pixi.js';
import type { Rect } from '../core/values';
import { type Border, Sprite } from '../ui/Sprite';
import { Ink, type Patch, quadIndices } from './batch';
import { paintWith } from './painters';
import { textureOf } from './textures';

/**
 * With more tiles than this the picture is stretched over the node once, which bounds the size of
 * the patch.
 */
const MOST_TILES = 2000;
/** The middle, the start, four corners and the end. */
const FAN_SIZE = 7;
/**
 * Five triangles around point 0, the middle.
 */
const FAN = new Uint16Array([0, 1, 2, 0, 2, 3, 0, 3, 4, 0, 4, 5, 0, 5, 6]);
const NINE = gridIndices(3, 3);

paintWith(Sprite, (sprite, view) => {
  const texture = textureOf(sprite.spriteFrame);
  const rect = sprite.node.transform!.rect;
  // An empty rectangle shows nothing, and its sides are divisors further down.
  if (!texture || rect.width === 0 || rect.height === 0) {
    view.take(0);
    return;
  }
  view.tintWith(sprite.tint);
  const [patch] = view.take(1);
  const ink = sprite.grayscale ? Ink.Gray : 0;
  if (sprite.type === 'sliced') paintSliced(patch, texture, rect, sprite.border, ink);
  else if (sprite.type === 'tiled') paintTiled(patch, texture, rect, ink);
  else if (sprite.type === 'filled') paintFilled(patch, texture, rect, sprite, ink);
  else patch.rectangle(texture, rect.x, rect.y, rect.x + rect.width, rect.y + rect.height, ink);
});

/**
 * Expects the points row by row, columns + 1 in each. In a 3 by 3 grid the second cell has corner
 * 1 and below 5, which gives the triangles 1, 2, 6 and 1, 6, 5.
 */
function gridIndices(columns: number, rows: number): Uint16Array {
  const indices: number[] = [];
  for (let row = 0; row < rows; row++) {
    for (let column = 0; column < columns; column++) {
      const corner = row * (columns + 1) + column;
      const below = corner + columns + 1;
      indices.push(corner, corner + 1, below + 1, corner, below + 1, below);
    }
  }
  return new Uint16Array(indices);
}

function paintSliced(patch: Patch, texture: Texture, rect: Rect, border: Border, ink: number): void {
  const [left, top, right, bottom] = typeof border === 'number' ? [border, border, border, border] : border;
  // A node smaller than its borders presses them together.
  const across = Math.min(1, rect.width / (left + right || 1));
  // Borders of 30 and 30 in a height of 40 give 2/3, so each takes 20 and the middle row vanishes.
  // Without borders the divisor is 1 instead of 0.
  const down = Math.min(1, rect.height / (top + bottom || 1));
  const x = [rect.x, rect.x + left * across, rect.x + rect.width - right * across, rect.x + rect.width];
  const y = [rect.y + rect.height, rect.y + rect.height - top * down, rect.y + bottom * down, rect.y];
  const u = [0, left / texture.width, 1 - right / texture.width, 1];
  const v = [0, top / texture.height, 1 - bottom / texture.height, 1];
  const positions = new Float32Array(32);
  const uvs = new Float32Array(32);
  // The low two bits are the column and the rest the row: point 6 lies in column 2 of row 1.
  for (let i = 0; i < 16; i++) {
    positions[i * 2] = x[i & 3];
    positions[i * 2 + 1] = y[i >> 2];
    uvs[i * 2] = u[i & 3];
    uvs[i * 2 + 1] = v[i >> 2];
  }
  patch.triangles(texture, positions, uvs, { indices: NINE, ink });
}

/** Repeats the picture from the upper left corner; the last ones are cut off. */
function paintTiled(patch: Patch, texture: Texture, rect: Rect, ink: number): void {
  // The small amount taken off keeps a rounding error from adding a column: 3.0000000003 pictures
  // are still 3.
  const columns = Math.ceil(rect.width / texture.width - 1e-6);
  const rows = Math.ceil(rect.height / texture.height - 1e-6);
  if (columns * rows > MOST_TILES) {
    patch.rectangle(texture, rect.x, rect.y, rect.x + rect.width, rect.y + rect.height, ink);
    return;
  }
  const positions: number[] = [];
  const uvs: number[] = [];
  for (let row = 0; row < rows; row++) {
    const top = rect.y + rect.height - row * texture.height;
    // With pictures 100 high in a node of 250, the third row has 50 left and shows the upper half,
    // v from 0 to 0.5.
    const height = Math.min(texture.height, top - rect.y);
    for (let column = 0; column < columns; column++) {
      const left = rect.x + column * texture.width;
      const width = Math.min(texture.width, rect.x + rect.width - left);
      positions.push(left, top, left + width, top, left + width, top - height, left, top - height);
      const u = width / texture.width;
      const v = height / texture.height;
      uvs.push(0, 0, u, 0, u, v, 0, v);
    }
  }
  const indices = quadIndices(columns * rows);
  patch.triangles(texture, new Float32Array(positions), new Float32Array(uvs), { indices, ink });
}

function paintFilled(patch: Patch, texture: Texture, rect: Rect, sprite: Sprite, ink: number): void {
  if (sprite.fillType === 'radial') {
    paintRadial(patch, texture, rect, sprite, ink);
    return;
  }
  // A negative range fills backwards: start 0.75 with range -0.5 shows 0.25 to 0.75.
  const end = sprite.fillStart + sprite.fillRange;
  const from = Math.min(1, Math.max(0, Math.min(sprite.fillStart, end)));
  const to = Math.min(1, Math.max(0, Math.max(sprite.fillStart, end)));
  // A vertical fill counts from the bottom but v from the top, so 0 to 0.25 becomes v 0.75 to 1.
  const [u0, u1, v0, v1] = sprite.fillType === 'horizontal' ? [from, to, 0, 1] : [0, 1, 1 - to, 1 - from];
  place(patch, texture, rect, [u0, v0, u1, v0, u1, v1, u0, v1], ink);
}

function paintRadial(patch: Patch, texture: Texture, rect: Rect, sprite: Sprite, ink: number): void {
  const range = Math.min(1, Math.max(-1, sprite.fillRange));
  // Angles run counterclockwise from the right. A negative range moves the beginning back, so the
  // turn itself is always positive: start 0.25 with range -0.25 begins at 0 and turns a quarter.
  const begin = (range < 0 ? sprite.fillStart + range : sprite.fillStart) * 2 * Math.PI;
  const turn = Math.abs(range) * 2 * Math.PI;
  const cx = sprite.fillCenter.x * rect.width;
  const cy = sprite.fillCenter.y * rect.height;
  // Where a ray from the centre leaves the node: the nearer of the two sides it heads for. A ray
  // parallel to a pair of sides never meets them, hence the infinity.
  const edge = (angle: number) => {
    const dx = Math.cos(angle);
    const dy = Math.sin(angle);
    const reachX = dx > 0 ? (rect.width - cx) / dx : dx < 0 ? -cx / dx : Number.POSITIVE_INFINITY;
    const reachY = dy > 0 ? (rect.height - cy) / dy : dy < 0 ? -cy / dy : Number.POSITIVE_INFINITY;
    const reach = Math.min(reachX, reachY);
    return [cx + dx * reach, cy + dy * reach];
  };
  const corners = [
    [rect.width, rect.height],
    [0, rect.height],
    [0, 0],
    [rect.width, 0],
  ]
    .map(([x, y]) => {
      // The angle from the beginning to this corner, brought into 0 to a full turn, so that
      // filtering and sorting work wherever the fill begins.
      const after = Math.atan2(y - cy, x - cx) - begin;
      return { x, y, after: after - Math.floor(after / (2 * Math.PI)) * 2 * Math.PI };
    })
    .filter(({ after }) => after > 0 && after < turn)
    .sort((a, b) => a.after - b.after);
  const points = [[cx, cy], edge(begin), ...corners.map(({ x, y }) => [x, y])];
  const last = edge(begin + turn);
  // The fan has a fixed number of points, and repeating the last one adds triangles without area.
  // A quarter turn from 0 around the middle of a 100 by 100 node has (50, 50), (100, 50), (100,
  // 100), and then (50, 100) four times.
  while (points.length < FAN_SIZE) points.push(last);
  const uvs = points.flatMap(([x, y]) => [x / rect.width, 1 - y / rect.height]);
  place(patch, texture, rect, uvs, ink, FAN);
}

/** Shows the parts of the picture where they lie when the whole picture covers the node. */
function place(patch: Patch, texture: Texture, rect: Rect, uvs: number[], ink: number, indices?: Uint16Array): void {
  const positions = new Float32Array(uvs.length);
  for (let i = 0; i < uvs.length; i += 2) {
    positions[i] = rect.x + uvs[i] * rect.width;
    // Turns v back into a height above the lower edge: v = 0 lies at the top of the node.
    positions[i + 1] = rect.y + (1 - uvs[i + 1]) * rect.height;
  }
  patch.triangles(texture, positions, new Float32Array(uvs), { indices, ink });
}
