import { component } from '@/engine';
import { LiveHero } from '../live/LiveHero';

/** A slot of the formations in the live room. */
@component('pvpEliteInteractHero')
export class pvpEliteInteractHero extends LiveHero {}
