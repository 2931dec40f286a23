/*
 * Previews the chat, opened with client type 1.
 */
import { chatPrefab } from '@/social/chat/chatPrefab';
import { sample } from '../../../../tools/preview/sample';

export default sample((node) => node.getComponent(chatPrefab)!.setDefaultClientType(1));
