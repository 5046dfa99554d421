/** What the time-and-attendance service sends: our fields, each with a capital first letter. */
export type ReplyOf<Model> = { [Field in keyof Model as Capitalize<Field & string>]: Model[Field] };

type ModelOf<Reply> = { [Field in keyof Reply as Uncapitalize<Field & string>]: Reply[Field] };

/** The record in our spelling. Lists and records inside it stay as they are. */
export function toModel<Reply extends object>(reply: Reply): ModelOf<Reply> {
  const fields = Object.entries(reply).map(([name, value]) => [name[0].toLowerCase() + name.slice(1), value]);
  return Object.fromEntries(fields) as ModelOf<Reply>;
}
