import { vi } from 'vitest';
import { BattleStateMgr } from '@/battle/BattleStateMgr';
import { LoaderManager } from '@/core/loader/LoaderManager';
import { engine, Node } from '@/engine';
import { storage } from '@/engine/platform/storage';
import { clearPlayer } from '@/net/loginData';
import { resetWaits } from '@/ui/waits';

// The files of these tests share one game: each begins as if it had just been started.
vi.useRealTimers();
vi.restoreAllMocks();
LoaderManager.getInstance().reset();
resetWaits();
BattleStateMgr.setPlayingBattleScene(0);
BattleStateMgr.setShowEndInterface(false);
engine.runScene(new Node());
for (const left of [...engine.scene.children]) left.destroy();
storage.clear();
clearPlayer();
