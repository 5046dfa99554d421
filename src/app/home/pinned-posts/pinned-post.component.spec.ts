import { inputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { provideTexts } from '@app/core/testing';
import { CompanyService, SurveyDrawerRequest } from '@app/surveys';
import { PinnedPostComponent } from './pinned-post.component';

describe('PinnedPostComponent', () => {
  const publishAt = '2026-10-12T09:00';
  const endDate = '2026-12-31T09:00'; // in the first week of 2027

  it.each([
    { type: 'Post', width: 992, button: 'Read more', date: 'Monday, 12 Oct, 2026', opens: '/feed/5' },
    { type: 'PushSurvey', width: 993, button: 'Take survey', date: 'Thursday, 31 Dec, 2026', opens: 5 },
    { type: 'PushSurvey', width: 992, button: 'Lunch', date: 'Thursday, 31 Dec, 2026', opens: 5 },
  ])('opens a $type from "$button" at $width px', async ({ type, width, button, date, opens }) => {
    vi.stubGlobal('innerWidth', 1440);
    await TestBed.configureTestingModule({
      imports: [PinnedPostComponent],
      providers: [provideRouter([{ path: 'feed/:id', children: [] }]), provideTexts()],
    }).compileComponents(); // its preview is a piece of its own
    const surveys: SurveyDrawerRequest[] = [];
    TestBed.inject(CompanyService).surveyDrawerToggled.subscribe((survey) => surveys.push(survey));
    const post = { type, id: 5, title: 'Lunch', imageUrl: '/lunch.jpg', publishAt, endDate };
    const fixture = TestBed.createComponent(PinnedPostComponent, {
      bindings: [inputBinding('data', () => post)],
    });
    vi.stubGlobal('innerWidth', width);
    window.dispatchEvent(new Event('resize'));
    await fixture.whenStable();

    expect(fixture.nativeElement.textContent).toContain(date);
    const onlyButton: HTMLButtonElement = fixture.nativeElement.querySelector('button');
    expect(onlyButton.textContent).toContain(button);
    onlyButton.click();
    await fixture.whenStable();
    expect(surveys[0]?.id ?? TestBed.inject(Router).url).toBe(opens);
  });
});
