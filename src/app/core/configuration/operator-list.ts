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
 * have yet to be told. But when the user has last switched at the platform, its operator counts: the learning service
 * has refused to follow.
 */
export function chooseActiveOperator(
  operators: Operator[],
  lastType: string,
): { operators: Operator[]; chosen?: Operator } {
  const defaults = operators.filter((operator) => operator.default);
  const others = operators.filter((operator) => !operator.default);
  const [first] = defaults; // the platform's, if it has one
  const isSettled =
    defaults.length === 1 || (first?.type === OperatorType.OS && lastType === OperatorType.OS);

  const preferred = defaults.find(({ type }) => type === OperatorType.ZUNO) ?? first ?? others[0];
  const chosen = isSettled ? undefined : preferred;
  const settled = defaults.map((operator) => ({ ...operator, default: operator === (chosen ?? first) }));
  return { operators: [...settled, ...others], chosen };
}
