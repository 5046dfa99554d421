/** Fails on a code that the assistant doesn't know. */
export function readCode<Code extends string>(
  codes: Record<string, Code>,
  code: unknown,
  name: string,
): Code {
  const known = Object.values(codes).find((value) => value === code);
  if (!known) throw new Error(`Invalid ${name}: ${code}`);
  return known;
}
