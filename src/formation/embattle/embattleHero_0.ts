import { component } from '@/engine';
import { HeroLayer } from './HeroLayer';

/** The bottom layer of a unit's cell: its card. */
@component('embattleHero_0')
export class embattleHero_0 extends HeroLayer {}
