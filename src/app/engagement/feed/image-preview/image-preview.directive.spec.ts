import { Location } from '@angular/common';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { controlNamed, provideTexts } from '@app/core/testing';
import { ImagePreviewDirective } from './image-preview.directive';

@Component({
  imports: [ImagePreviewDirective],
  template: `<div orvelImagePreview [innerHTML]="text"></div>`,
})
class PostComponent {
  protected readonly text = 'Two new <b>menus</b>: <img src="/lunch.png"> <img src="/dinner.png">';
}

it.each([
  { way: 'its button', close: () => controlNamed('Close').click() },
  { way: 'Escape', close: () => document.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' })) },
  { way: 'going back', close: () => TestBed.inject(Location).back() },
])('shows the picture that was clicked in a text until $way closes it', async ({ close }) => {
  TestBed.configureTestingModule({ providers: [provideRouter([]), provideTexts()] });
  const location = TestBed.inject(Location);
  location.go('/feed');
  location.go('/feed/7');
  const fixture = TestBed.createComponent(PostComponent);
  await fixture.whenStable();
  const post: HTMLElement = fixture.nativeElement;
  post.querySelector('b')!.click();
  post.querySelector<HTMLElement>('[src="/dinner.png"]')!.click();

  const pictures = () => [...document.querySelectorAll('orvel-preview-modal img')];
  await vi.waitFor(() => expect(pictures()).toHaveLength(1));
  expect(pictures()[0].getAttribute('src')).toContain('/dinner.png');
  close();
  await vi.waitFor(() => expect(document.querySelector('[role=dialog]')).toBeNull());
  expect(location.path()).toBe('/feed/7');
});
