import { Injectable, Injector, Type, inject } from '@angular/core';
import { Observable, OperatorFunction, first, forkJoin, from, isObservable, map, of, switchMap } from 'rxjs';
import { LoggingService } from '../telemetry/logging.service';

type Output<Target> = Target | Promise<Target> | Observable<Target>;

/** Turns what a service sends into what a screen shows. A root service, so it may use others. */
export interface Mapper<Source, Target, Context = unknown> {
  map(source: Source, context: Context): Output<Target>;
}

type MapperClass<Source, Target, Context> = Type<Mapper<Source, Target, Context>>;

type RecordMapper<Source, Target> = Type<{ map(record: Source): Target }> | ((record: Source) => Target);

/** A mapper that needs its context cannot be called without one. */
type ContextOf<Context> = undefined extends Context
  ? [context?: NoInfer<Context>]
  : [context: NoInfer<Context>];

/** Applies a mapper to a value at hand, or as a step of a stream. Either way a source gives one result. */
@Injectable({ providedIn: 'root' })
export class MapperService {
  private readonly injector = inject(Injector);
  private readonly loggingService = inject(LoggingService);

  map<Source, Target, Context>(
    mapper: MapperClass<Source, Target, Context>,
    ...context: ContextOf<Context>
  ): OperatorFunction<Source, Target>;
  map<Source, Target, Context>(
    source: NoInfer<Source>,
    mapper: MapperClass<Source, Target, Context>,
    ...context: ContextOf<Context>
  ): Observable<Target>;
  map(start: unknown, ...rest: unknown[]): unknown {
    if (!isMapperClass(start)) return of(start).pipe(this.map(...(rest as MapperCall)));
    const mapper = this.injector.get(start);
    return switchMap((source) => this.normalizeMapperOutput(mapper.map(source, rest[0])));
  }

  /** The same for every element of a list. One element that fails fails the list. */
  mapArray<Source, Target, Context>(
    mapper: MapperClass<Source, Target, Context>,
    ...context: ContextOf<Context>
  ): OperatorFunction<readonly Source[], Target[]>;
  mapArray<Source, Target, Context>(
    sources: readonly NoInfer<Source>[],
    mapper: MapperClass<Source, Target, Context>,
    ...context: ContextOf<Context>
  ): Observable<Target[]>;
  mapArray(start: unknown, ...rest: unknown[]): unknown {
    if (!isMapperClass(start)) return of(start as unknown[]).pipe(this.mapArray(...(rest as MapperCall)));
    return switchMap((sources: readonly unknown[]) => {
      if (!sources.length) return of([]);
      const mapper = this.injector.get(start);
      return forkJoin(sources.map((source) => this.normalizeMapperOutput(mapper.map(source, rest[0]))));
    });
  }

  /** For long lists of content: a record that cannot be mapped is logged and left out, and the others stay. */
  mapEach<Source, Target>(
    mapper: RecordMapper<Source, Target>,
  ): OperatorFunction<readonly Source[], Target[]>;
  mapEach<Source, Target>(
    records: readonly NoInfer<Source>[],
    mapper: RecordMapper<Source, Target>,
  ): Target[];
  mapEach<Source, Target>(
    start: RecordMapper<Source, Target> | readonly Source[],
    mapper?: RecordMapper<Source, Target>,
  ): unknown {
    if (typeof start === 'function') return map((records: readonly Source[]) => this.mapEach(records, start));
    const mapRecord = this.functionOf(mapper!);
    return start.flatMap((record) => {
      try {
        return [mapRecord(record)];
      } catch (error) {
        this.loggingService.logError(`A record is left out: ${error}`, (error as Error).stack ?? '');
        return [];
      }
    });
  }

  /** The first value of a promise or a stream, or the value itself. */
  normalizeMapperOutput<Target>(output: Output<Target>): Observable<Target> {
    return output instanceof Promise || isObservable(output) ? from(output).pipe(first()) : of(output);
  }

  private functionOf<Source, Target>(mapper: RecordMapper<Source, Target>): (record: Source) => Target {
    if (!isClass(mapper)) return mapper;
    const instance = this.injector.get(mapper);
    return (record) => instance.map(record);
  }
}

type MapperCall = [mapper: MapperClass<unknown, unknown, unknown>, context?: unknown];

const isClass = <Instance>(
  value: Type<Instance> | ((...args: never[]) => unknown),
): value is Type<Instance> => 'map' in (value.prototype ?? {});

const isMapperClass = (value: unknown): value is MapperCall[0] => typeof value === 'function';
