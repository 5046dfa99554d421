/**
 * Takes a text that grows and hands out each JSON object in it once it is complete. The text may end anywhere, and
 * braces inside strings don't count.
 */
export class JsonStream {
  private position = 0;
  private start = 0;
  private depth = 0;
  private isInString = false;

  read(text: string): unknown[] {
    const found: unknown[] = [];
    for (; this.position < text.length; this.position++) {
      const character = text[this.position];
      if (this.isInString) {
        if (character === '\\') this.position++;
        else if (character === '"') this.isInString = false;
      } else if (character === '"') this.isInString = true;
      else if (character === '{' && this.depth++ === 0) this.start = this.position;
      else if (character === '}' && --this.depth === 0)
        found.push(JSON.parse(text.slice(this.start, this.position + 1)));
    }
    return found;
  }
}
