/*
 * Previews the clearance records with one battle scene and the number 3.
 */
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { pveRecording } from '@/modes/pve/hub/pveRecording';
import { sample } from '../../../../tools/preview/sample';

/**
 * Must name the component that the prefab carries, or the lookup finds nothing.
 */
export default sample((node) => node.getComponent(pveRecording)!.updateReCord(BATTLE_SCENE.TREASUREHALL_UNREAL, 3));
