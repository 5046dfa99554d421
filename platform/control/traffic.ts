import type { IncomingHttpHeaders } from 'node:http';

export interface Call {
  method: string;
  /** Without the query. */
  path: string;
  query: string;
  headers: IncomingHttpHeaders;
  body: unknown;
}

/** What happens to calls instead of, or before, their normal answer. */
export interface Disturbance {
  /** "/path", "PUT /path", or "/path/*" for everything below. */
  calls: string;
  /** How many calls it meets; left out, all until it is cleared. */
  times?: number;
  delayMs?: number;
  /** Waits until `release`. */
  held?: boolean;
  /** Answers with this status and body. */
  status?: number;
  body?: unknown;
  /** Breaks the connection off before the service has read anything. */
  drop?: boolean;
  /** Does what was asked, then breaks the connection off in place of the answer. */
  lost?: boolean;
}

/** Whether a call is meant by "/path", "PUT /path" or "/path/*". */
function isMeant(calls: string, { method, path }: Call): boolean {
  const [wantedPath = '', wantedMethod = method] = calls.split(' ').reverse();
  const fits = wantedPath.endsWith('*') ? path.startsWith(wantedPath.slice(0, -1)) : path === wantedPath;
  return fits && method === wantedMethod;
}

/** The calls of one world: what came in, and what is to go wrong. */
export class Traffic {
  private readonly calls: Call[] = [];
  private disturbances: Disturbance[] = [];
  private readonly waiting: (() => void)[] = [];
  readonly unknownCalls: string[] = [];

  /** Notes a call and says what is to disturb it. */
  meet(call: Call): Disturbance | undefined {
    this.calls.push(call);
    // A development server that runs for days need not remember them all.
    if (this.calls.length > 1000) this.calls.shift();
    const meant = this.disturbances.filter(({ calls }) => isMeant(calls, call));
    // Those for a number of calls go first, in their order; of the lasting ones the newest counts.
    const disturbance =
      meant.find(({ times }) => times) ?? meant.findLast(({ times }) => times === undefined);
    if (disturbance?.times) disturbance.times--;
    return disturbance;
  }

  disturb(disturbance: Disturbance): void {
    this.disturbances.push(disturbance);
  }

  clearDisturbances(): void {
    this.release();
    this.disturbances = [];
  }

  hold(): Promise<void> {
    return new Promise((resolve) => this.waiting.push(resolve));
  }

  /** Lets held calls go on, those too that are still on their way. */
  release(): void {
    for (const disturbance of this.disturbances) disturbance.held = false;
    for (const goOn of this.waiting.splice(0)) goOn();
  }

  callsTo(calls: string): Call[] {
    return this.calls.filter((call) => isMeant(calls, call));
  }
}
