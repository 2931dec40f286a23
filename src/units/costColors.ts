import { type Color, hex } from '@/engine';

const pair = (enough: string, short: string): readonly [Color, Color] => [hex(enough), hex(short)];

/** Of what a unit's growth takes: there is enough, or too little. */
export const [ENOUGH, SHORT] = pair('#FFFF00', '#FF0000');
/** The same on places for units and items, which are too dark for a dark "enough". */
export const [SLOT_ENOUGH, SLOT_SHORT] = pair('#b9df1b', '#f43f69');
