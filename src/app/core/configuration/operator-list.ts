import { Operator, OperatorType } from './configuration.models';

/** Whether the learning service and the platform mean the same operator. */
export const isTwin = (learningOperator: Operator, platformOperator: Operator) =>
  String(learningOperator.osId) === String(platformOperator.id);

/** One list from both services, in which an operator that both know stands once: as the platform's. */
export function mergeOperators(platformOperators: Operator[], learningOperators: Operator[]): Operator[] {
  const rest = [...learningOperators];
  const merged = platformOperators.map((operator) => {
    const index = rest.findIndex((learningOperator) => isTwin(learningOperator, operator));
    if (index < 0) return operator;
    const [twin] = rest.splice(index, 1) as [Operator];
    return {
      ...operator,
      imageUrl: operator.imageUrl || twin.imageUrl,
      isPending: operator.isPending || twin.isPending,
      primaryOrvelPavoColor: twin.primaryOrvelPavoColor,
      primaryOrvelPavoColorRgb: twin.primaryOrvelPavoColorRgb,
    };
  });
  return [...merged, ...rest];
}

/**
 * Puts the active operator first. The services may each have one of their own, or none: then one is chosen, and they
 * have yet to be told.
 */
export function chooseActiveOperator(operators: Operator[]): { operators: Operator[]; chosen?: Operator } {
  const defaults = operators.filter((operator) => operator.default);
  const others = operators.filter((operator) => !operator.default);
  if (defaults.length === 1) return { operators: [...defaults, ...others] };

  const chosen = defaults.find(({ type }) => type === OperatorType.ZUNO) ?? defaults[0] ?? others[0];
  const settled = defaults.map((operator) => ({ ...operator, default: operator === chosen }));
  return { operators: [...settled, ...others], chosen };
}
