type FieldType = 'string' | 'number' | 'boolean' | 'object' | 'array' | 'null';

/** Route options that refuse a body without these fields. */
export const withFields = (fields: Record<string, FieldType | FieldType[]>) => ({
  schema: {
    body: {
      type: 'object',
      required: Object.keys(fields),
      properties: Object.fromEntries(Object.entries(fields).map(([name, type]) => [name, { type }])),
    },
  },
});

/** Route options that refuse a query in which one of these isn't a number above zero. */
export const withNumbers = (...names: string[]) => ({
  schema: {
    querystring: {
      type: 'object',
      properties: Object.fromEntries(
        names.map((name) => [name, { type: 'string', pattern: '^[1-9][0-9]*$' }]),
      ),
    },
  },
});
