const TERM = /([-+*/]?)\s*(x|\d+(?:\.\d+)?)/g;

/** The value of a configured formula such as "x*20+100", reckoned strictly from left to right. */
export function evaluate(formula: string, x: number): number {
  let value = 0;
  for (const [, operator, operand] of formula.matchAll(TERM)) {
    const number = operand === 'x' ? x : Number(operand);
    if (operator === '*') value *= number;
    else if (operator === '/') value /= number;
    else value += operator === '-' ? -number : number;
  }
  return value;
}
