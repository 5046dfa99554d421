import { HttpErrorResponse } from '@angular/common/http';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { controlNamed, provideTexts } from '@app/core/testing';
import { Observable, asyncScheduler, observeOn, of, throwError } from 'rxjs';
import { Loaded } from './loaded';
import { LoadingComponent } from './loading.component';
import { PagedList } from './paged-list';

const later = <T>(answer$: Observable<T>) => answer$.pipe(observeOn(asyncScheduler));
const getPage = (page: number) =>
  later(of({ items: [{ id: page }], nextPage: page < 3 ? page + 1 : null, totalCount: 3 }));

@Component({
  imports: [LoadingComponent],
  template: `
    <p>{{ recipe.value() }}</p>
    <orvel-loading [of]="recipe" />
    <orvel-loading [of]="posts" />
    <ul>
      @for (comment of comments.items(); track comment.id) {
        <li>
          <button>Reply to {{ comment.id }}</button>
        </li>
      }
    </ul>
    <orvel-loading [of]="comments" moreText="feed.show-more-comments" />
  `,
})
class ScreenComponent {
  answers = [later(throwError(() => new HttpErrorResponse({}))), later(of('Soup'))];
  readonly recipe = new Loaded(() => this.answers.shift()!);
  readonly posts = new PagedList(getPage);
  readonly comments = new PagedList(getPage);
}

it('has the user try again, and brings a list further at its end or at a tap', async () => {
  TestBed.configureTestingModule({ providers: [provideTexts()] });
  const fixture = TestBed.createComponent(ScreenComponent);
  const { comments, posts } = fixture.componentInstance;
  const page: HTMLElement = fixture.nativeElement;
  fixture.autoDetectChanges();

  await vi.waitFor(() => controlNamed('Try again', page).click());
  await vi.waitFor(() => expect(page.querySelector('p')!.textContent).toBe('Soup'));
  await vi.waitFor(() => expect(posts.items()).toHaveLength(3));
  expect(comments.items()).toHaveLength(1);
  controlNamed('Show more comments', page).click();
  expect(document.activeElement?.textContent).toBe('Reply to 1'); // the keyboard's next stop is the first new one
  await vi.waitFor(() => expect(comments.items()).toHaveLength(2));
});
