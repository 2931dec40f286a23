import { hex } from '@/engine';

/** Of what a unit's growth takes: there is enough, or too little. */
export const [ENOUGH, SHORT] = ['#FFFF00', '#FF0000'].map(hex) as [ReturnType<typeof hex>, ReturnType<typeof hex>];
