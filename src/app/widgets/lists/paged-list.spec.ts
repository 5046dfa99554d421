import { HttpErrorResponse } from '@angular/common/http';
import { Component, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { ListPage } from '@app/core';
import { PagedList } from './paged-list';

interface Post {
  id: number;
  likes?: number;
}

describe('PagedList', () => {
  const search = signal('');
  let requests: { name: string; answers: Subject<ListPage<Post>> }[];

  @Component({ template: '' })
  class ScreenComponent {
    readonly posts = new PagedList((page) => {
      const answers = new Subject<ListPage<Post>>();
      requests.push({ name: `${search()}${page}`, answers });
      return answers;
    });
  }

  beforeEach(() => {
    requests = [];
    search.set('');
  });

  function open() {
    const fixture = TestBed.createComponent(ScreenComponent);
    TestBed.tick();
    const { posts } = fixture.componentInstance;
    const answer = (ids: number[], nextPage: number | null = null) => {
      const items = ids.map((id) => ({ id }));
      requests.at(-1)!.answers.next({ items, nextPage, totalCount: 9 });
    };
    const fail = () => requests.at(-1)!.answers.error(new HttpErrorResponse({}));
    const shown = () => posts.items().map(({ id }) => id);
    return { fixture, posts, answer, fail, shown, asked: () => requests.map(({ name }) => name) };
  }

  it('adds page after page, and shows nothing twice that has moved to the next one', () => {
    const { posts, answer, shown, asked } = open();
    posts.loadMore(); // the first is still on its way
    answer([3, 2], 2);
    posts.loadMore();
    answer([2, 1]);
    posts.loadMore();
    expect(asked()).toEqual(['1', '2']);
    expect(shown()).toEqual([3, 2, 1]);
    expect([posts.totalCount(), posts.hasMore(), posts.isLoading()]).toEqual([9, false, false]);
  });

  it('never takes a failure for an empty list, and asks again only for the user', () => {
    const { posts, answer, fail, asked } = open();
    fail();
    posts.loadMore();
    expect([posts.hasFailed(), posts.isEmpty(), posts.isLoading()]).toEqual([true, false, false]);
    posts.retry();
    answer([]);
    expect([posts.hasFailed(), posts.isEmpty()]).toEqual([false, true]);
    expect(asked()).toEqual(['1', '1']);
  });

  it('begins anew with another request, whose answer alone counts', () => {
    const { posts, answer, shown } = open();
    answer([1]);
    posts.reload();
    search.set('wine');
    TestBed.tick();
    expect(shown()).toEqual([]);
    requests[1].answers.next({ items: [{ id: 2 }], totalCount: 1 });
    answer([3]);
    expect(shown()).toEqual([3]);
    expect(requests.at(-1)!.name).toBe('wine1');
  });

  it('keeps what it shows when a reload fails, and ends with its screen', () => {
    const { fixture, posts, answer, fail, shown } = open();
    answer([1], 2);
    posts.reload();
    fail();
    expect([shown(), posts.hasFailed()]).toEqual([[1], false]);
    posts.loadMore();
    fixture.destroy();
    expect(requests.at(-1)!.answers.observed).toBe(false);
  });

  it('shows what has changed, and what moves up when a record goes', () => {
    const { posts, answer, shown, asked } = open();
    answer([4, 3], 2);
    posts.change({ id: 3 }, { likes: 1 });
    expect(posts.items()).toEqual([{ id: 4 }, { id: 3, likes: 1 }]);
    posts.remove({ id: 4 });
    answer([3, 2], 2);
    posts.loadMore();
    answer([1]);
    expect(shown()).toEqual([3, 2, 1]);
    posts.remove({ id: 3 });
    posts.remove({ id: 7 });
    expect(shown()).toEqual([2, 1]);
    expect(asked()).toEqual(['1', '1', '2']);
  });
});
