/*
 * Previews the guild screen full-screen by calling setData(1) on the component at its root.
 */
import { guildBuildPrefab } from '@/guild/core/guildBuildPrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(guildBuildPrefab)!.setData(1), { mode: 'TopFullScreen' });
