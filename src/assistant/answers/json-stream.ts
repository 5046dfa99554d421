/**
 * Takes a text piece by piece and hands out each JSON object in it once it is complete. A piece may end anywhere, and
 * neither braces inside strings nor whatever stands between two objects counts. An object that can't be read is left
 * out: the next one says the same and more.
 */
export class JsonStream {
  /** From the beginning of the object that isn't complete yet. */
  private text = '';
  private position = 0;
  private depth = 0;
  private isInString = false;

  read(piece: string): unknown[] {
    const found: string[] = [];
    const text = this.text + piece;
    let start = 0;
    for (; this.position < text.length; this.position++) {
      const character = text[this.position];
      if (this.isInString) {
        if (character === '\\') this.position++;
        else if (character === '"') this.isInString = false;
      } else if (character === '{') {
        if (this.depth++ === 0) start = this.position;
      } else if (this.depth === 0) continue;
      else if (character === '"') this.isInString = true;
      else if (character === '}' && --this.depth === 0) found.push(text.slice(start, this.position + 1));
    }
    if (this.depth === 0) start = text.length;
    this.text = text.slice(start);
    this.position -= start;
    return found.flatMap(parse);
  }
}

function parse(text: string): unknown[] {
  try {
    return [JSON.parse(text)];
  } catch (error) {
    console.error(error);
    return [];
  }
}
