import { inputBinding, outputBinding } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { CropperEngineComponent } from './cropper-engine.component';

describe('CropperEngineComponent', () => {
  it.each([
    { direction: 'in', deltaY: -1, last: 1 },
    { direction: 'out', deltaY: 1, last: 0.1 },
  ])('zooms $direction by the wheel until $last, and never scrolls the page', async ({ deltaY, last }) => {
    // The test page draws nothing.
    const context = { setTransform: () => undefined, clearRect: () => undefined };
    vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(context as never);
    const scales: number[] = [];
    const fixture = TestBed.createComponent(CropperEngineComponent, {
      bindings: [
        inputBinding('scale', () => 0.5),
        inputBinding('wheelScrollDisabled', () => false),
        outputBinding<number>('scaleChange', (scale) => scales.push(scale)),
      ],
    });
    await fixture.whenStable();
    const canvas = fixture.nativeElement.querySelector('canvas');
    const turns = Array.from({ length: 12 }, () => new WheelEvent('wheel', { deltaY, cancelable: true }));
    for (const turn of turns) canvas.dispatchEvent(turn);
    expect(turns.every((turn) => turn.defaultPrevented)).toBe(true);
    expect(scales).toHaveLength(turns.length);
    expect(scales.at(-1)).toBeCloseTo(last);
  });
});
