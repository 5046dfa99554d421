import { restsNearWindow } from './near-window';

it('begins work on what is near the window only once nothing scrolls', async () => {
  vi.useFakeTimers();
  const work = vi.fn();
  void restsNearWindow(document.createElement('p')).then(work);
  await vi.advanceTimersByTimeAsync(149);
  document.dispatchEvent(new Event('scroll'));
  await vi.advanceTimersByTimeAsync(149);
  expect(work).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  expect(work).toHaveBeenCalledOnce();
});
