type FieldType = 'string' | 'number' | 'boolean';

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
