/*
 * Previews the reward dialog with four boss tabs.
 */
import { pveMAHelper } from '@/modes/pve/annihilation/pveMAHelper';
import { giving, sample } from '../../../../tools/preview/sample';

/**
 * Types start at 1, so type 3 gives anni_boss3.
 */
const tabs = [1, 2, 3, 4].map((type) => ({ bossName: `anni_boss${type}`, type }));

export default sample(giving({ mode: pveMAHelper, tabs, selected: 0 }));
