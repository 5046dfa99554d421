import type { Answer } from '../data/assistant.ts';

type Row = Record<string, unknown>;

const isRow = (value: unknown): value is Row => typeof value === 'object' && value !== null;

/** A page sends its table as a list of records, or as a record that has this list in it. */
function rowsOf(payload: unknown): Row[] {
  const lists = Array.isArray(payload) ? [payload] : Object.values(payload ?? {});
  return (lists.find(Array.isArray) ?? []).filter(isRow);
}

/** Says what the figures of a table have to tell, and in answer to a question who comes first. */
export function analyse(payload: unknown, question: string): Answer {
  const rows = rowsOf(payload);
  const columns = Object.keys(rows[0] ?? {});
  const figures = columns.filter((column) => rows.every((row) => typeof row[column] === 'number'));
  const names = columns.find((column) => !figures.includes(column));
  const tool = 'smart_analysis';
  if (!figures.length) return { tool, text: 'There are no figures here that I could compare.' };

  const nameOf = (row: Row) => (names ? String(row[names]) : `Line ${rows.indexOf(row) + 1}`);
  const ranked = (column: string) => rows.toSorted((a, b) => Number(b[column]) - Number(a[column]));

  if (question) {
    const column = figures.find((name) => question.toLowerCase().includes(name.toLowerCase())) ?? figures[0]!;
    const places = ranked(column).map((row, index) => `${index + 1}. **${nameOf(row)}**: ${row[column]}`);
    return { tool, text: `By ${column}:\n\n${places.join('\n')}` };
  }

  const lines = figures.map((column) => {
    const order = ranked(column);
    const total = rows.reduce((sum, row) => sum + Number(row[column]), 0);
    return `| ${column} | ${total} | ${nameOf(order[0]!)} | ${nameOf(order.at(-1)!)} |`;
  });
  return {
    tool,
    text: ['| | Total | Most | Least |', '| --- | ---: | --- | --- |', ...lines].join('\n'),
    suggestions: figures.map((column) => ({
      label: `Compare ${column}`,
      value: `Who is first by ${column}?`,
    })),
  };
}
