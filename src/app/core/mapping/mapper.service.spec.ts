import { Injectable } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { EMPTY, NEVER, Observable, Subject, concat, firstValueFrom, map, of, toArray } from 'rxjs';
import { Mapper, MapperService } from './mapper.service';

interface Question {
  answer: () => string | Promise<string> | Observable<string>;
}

@Injectable({ providedIn: 'root' })
class AnswerMapper implements Mapper<Question, string> {
  map(question: Question) {
    return question.answer();
  }
}

@Injectable({ providedIn: 'root' })
class AddressMapper implements Mapper<string, string> {
  map(title: string): string {
    return encodeURIComponent(title);
  }
}

@Injectable({ providedIn: 'root' })
class GreetingMapper implements Mapper<string, string, { greeting: string }> {
  map(name: string, { greeting }: { greeting: string }): string {
    return `${greeting} ${name}`;
  }
}

describe('MapperService', () => {
  let mapper: MapperService;
  beforeEach(() => (mapper = TestBed.inject(MapperService)));

  it.each([
    { kind: 'value', answer: () => 'Ana' },
    { kind: 'promise', answer: async () => 'Ana' },
    { kind: 'stream', answer: () => concat(of('Ana', 'Ben'), NEVER) },
  ])('gives one result for a $kind and ends', async ({ answer }) => {
    expect(await firstValueFrom(mapper.map({ answer }, AnswerMapper).pipe(toArray()))).toEqual(['Ana']);
    expect(await firstValueFrom(mapper.mapArray([{ answer }], AnswerMapper).pipe(toArray()))).toEqual([
      ['Ana'],
    ]);
  });

  it('hands the context to the mapper, for a value and in a stream', async () => {
    const context = { greeting: 'Hola' };
    const results = [
      mapper.map('Ana', GreetingMapper, context),
      of('Ana').pipe(mapper.map(GreetingMapper, context)),
      mapper.mapArray(['Ana'], GreetingMapper, context),
      of(['Ana']).pipe(mapper.mapArray(GreetingMapper, context)),
    ];
    expect(await Promise.all(results.map((result) => firstValueFrom<unknown>(result)))).toEqual([
      'Hola Ana',
      'Hola Ana',
      ['Hola Ana'],
      ['Hola Ana'],
    ]);
  });

  it('keeps the order of a list, whoever answers first', () => {
    const answers = [new Subject<string>(), new Subject<string>(), new Subject<string>()];
    const lists: string[][] = [];
    mapper
      .mapArray(
        answers.map((answer) => ({ answer: () => answer })),
        AnswerMapper,
      )
      .subscribe((list) => lists.push(list));
    for (const index of [2, 0, 1]) answers[index].next(`${index}`);
    expect(lists).toEqual([['0', '1', '2']]);
  });

  it('drops a result that a newer source has overtaken', () => {
    const [first, second] = [new Subject<string>(), new Subject<string>()];
    const results: string[] = [];
    of(first, second)
      .pipe(
        map((answer) => ({ answer: () => answer })),
        mapper.map(AnswerMapper),
      )
      .subscribe((result) => results.push(result));
    first.next('first');
    second.next('second');
    expect(results).toEqual(['second']);
  });

  it('gives an empty list for an empty list', async () => {
    expect(await firstValueFrom(mapper.mapArray([], AnswerMapper))).toEqual([]);
  });

  it.each([
    { fault: 'throws', answer: () => JSON.parse('{') as string },
    { fault: 'rejects', answer: () => Promise.reject<string>(new Error('broken')) },
    { fault: 'ends without a value', answer: () => EMPTY },
  ])('fails the whole list when a mapper $fault', async ({ answer }) => {
    const questions = [{ answer: () => 'Ana' }, { answer }];
    await expect(firstValueFrom(mapper.mapArray(questions, AnswerMapper))).rejects.toThrow();
  });

  it('leaves out the records that cannot be mapped, and logs them', async () => {
    const log = vi.spyOn(console, 'error').mockReturnValue();
    const titles = of(['Wine', '\ud83c', 'Bar']);
    for (const way of [encodeURIComponent, AddressMapper]) {
      expect(await firstValueFrom(titles.pipe(mapper.mapEach(way)))).toEqual(['Wine', 'Bar']);
      expect(mapper.mapEach(['Wine', '\ud83c'], way)).toEqual(['Wine']);
    }
    expect(log).toHaveBeenCalledTimes(4);
  });
});
