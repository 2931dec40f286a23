import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { pvpColstarCfgMgr as cfg, setting } from './pvpColstarCfgMgr';
import { pvpColstarData } from './pvpColstarData';

interface Purchase {
  /** The how many-th of the day. */
  id: number;
  buy: readonly ItemAmount[];
}

declare module '@/core/tables' {
  interface Tables {
    colstaratkToken: Purchase;
    colstarmoveToken: Purchase;
  }
}

/** What attacks and moves take, as the server numbers them. */
export type TokenKind = 1 | 2;
export const TOKEN_KINDS: readonly TokenKind[] = [1, 2];

interface Token {
  getId(): number;
  getCap(): number;
  /** In milliseconds until the next one comes. */
  getLeaveTime(): number;
  perDay: string;
  bought: 'todayBuyAtkToken' | 'todayBuyMoveToken';
  prices: 'colstaratkToken' | 'colstarmoveToken';
}

export const TOKENS: Readonly<Record<TokenKind, Token>> = {
  1: {
    getId: cfg.getAtkTokenId,
    getCap: cfg.getAtkTokenLimit,
    getLeaveTime: pvpColstarData.getAtkTokenLeaveTime,
    perDay: 'atk_token_limit',
    bought: 'todayBuyAtkToken',
    prices: 'colstaratkToken',
  },
  2: {
    getId: cfg.getMoveTokenId,
    getCap: cfg.getMoveTokenLimit,
    getLeaveTime: pvpColstarData.getMoveTokenLeaveTime,
    perDay: 'move_token_limit',
    bought: 'todayBuyMoveToken',
    prices: 'colstarmoveToken',
  },
};

/** The next purchase of the day; without a price nothing is on offer. */
export function getOffer(kind: TokenKind): { price?: ItemAmount; left: number } {
  const { bought, perDay, prices } = TOKENS[kind];
  const count = pvpColstarData.getUserColstarData()[bought] ?? 0;
  const price = Invoke.Config.getRowInfo(prices, 'id', count + 1, true)?.buy[0];
  return price ? { price, left: Math.max(0, setting(perDay) - count) } : { left: 0 };
}
