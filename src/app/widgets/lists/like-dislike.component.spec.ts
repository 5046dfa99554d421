import { inputBinding, outputBinding, signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { controlNamed, provideTexts } from '@app/core/testing';
import { LikeDislikeComponent } from './like-dislike.component';

describe('LikeDislikeComponent', () => {
  it('takes one vote until the host has answered or its request has failed', async () => {
    TestBed.configureTestingModule({ providers: [provideTexts()] });
    const likesCount = signal(0);
    const votes: string[] = [];
    const fixture = TestBed.createComponent(LikeDislikeComponent, {
      bindings: [
        inputBinding('likesCount', likesCount),
        outputBinding('onToggleLike', () => votes.push('like')),
        outputBinding('onToggleDislike', () => votes.push('dislike')),
      ],
    });
    const press = async (name: string) => {
      await fixture.whenStable();
      controlNamed(name, fixture.nativeElement).click();
    };
    await press('0 Likes');
    await press('0 Dislikes');
    expect(votes).toEqual(['like']);

    likesCount.set(1);
    await press('1 Like');
    expect(votes).toEqual(['like', 'like']);

    fixture.componentInstance.unlock();
    await press('0 Dislikes');
    expect(votes).toEqual(['like', 'like', 'dislike']);
  });
});
