/*
 * What the fields of battles look like, in their models and in the pictures behind line-ups.
 */

export interface Land {
  ground: string;
  rock: string;
  sky: readonly [top: string, middle: string, horizon: string];
  light: string;
  /** What stands around the field. */
  built: boolean;
}

const LANDS: readonly Land[] = [
  { ground: '#6e5a4e', rock: '#8a6a58', sky: ['#0b1020', '#37324a', '#c08468'], light: '#ffb27a', built: false },
  { ground: '#43566a', rock: '#5c7188', sky: ['#060c17', '#12283f', '#3a7896'], light: '#5fd8ea', built: true },
  { ground: '#5b6f80', rock: '#8fa6b8', sky: ['#081222', '#22486a', '#93c4dc'], light: '#9fe4ff', built: false },
  { ground: '#54483f', rock: '#74604f', sky: ['#120b0a', '#3c2622', '#b0683f'], light: '#ff9f62', built: true },
  { ground: '#4c6152', rock: '#6f8a6c', sky: ['#06120f', '#1c3d38', '#7cb398'], light: '#a4f5cc', built: false },
  { ground: '#3d4458', rock: '#555e7c', sky: ['#090b1a', '#242a52', '#7a70b4'], light: '#b7a6ff', built: true },
  { ground: '#74483c', rock: '#97604a', sky: ['#130a12', '#482631', '#d8935e'], light: '#ffcf8a', built: false },
];

/** Fields of neighbouring numbers have different lands. */
export function landOf(field: string): Land {
  const number = Number(/\d+$/.exec(field)?.[0] ?? 0);
  return LANDS[(number + 6) % LANDS.length];
}
