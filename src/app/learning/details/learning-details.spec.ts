import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { BreadcrumbService, FileService } from '@app/core';
import {
  answer,
  controlNamed,
  provideServer,
  provideTexts,
  refuse,
  toasts,
  useFeatures,
} from '@app/core/testing';
import { firstValueFrom } from 'rxjs';
import { openPage, provideLearningPages } from '../testing/learning-pages';

const ITEM = '/v2/lxp/additional-learning/5';
const LAUNCH = '/v1/lxp/additional-learning/5/launch';

describe('The page of a learning item', () => {
  beforeEach(() => {
    TestBed.configureTestingModule({ providers: [provideServer(), provideTexts(), provideLearningPages()] });
    useFeatures('zuno', 'bitesizeContent');
  });

  const reply = (sub_resource_type: string | null, details: object = {}) => ({
    id: 5,
    title: 'Latte art',
    resource_type: 'additional_learning',
    sub_resource_type,
    ...details,
  });
  const launch = (launch_url: string) => ({ optional_learning: 5, trainee: 1, launch_url });
  const answerFile = (type?: string) =>
    TestBed.inject(HttpTestingController)
      .expectOne(({ url }) => url.endsWith(LAUNCH))
      .flush(new Blob(['A file'], { type }));

  it.each([
    { type: 'video', url: 'https://films.example/1', shown: ['https://films.example/1'] },
    { type: 'LINK', url: 'https://words.example/', shown: [] },
    { type: 'soundcloud', url: '', shown: [] },
    { type: null, url: '', shown: [] },
  ])('shows of $type with "$url": $shown', async ({ type, url, shown }) => {
    const { texts } = await openPage('/learning/explore/5/a');
    answer(ITEM, reply(type, { video_url: url, link_url: url }));
    await texts('h1');
    answer(LAUNCH, launch(url));
    expect(await texts('.media a, orvel-sound-cloud-player')).toEqual(shown);
  });

  it('waits for the address of a link, and asks again when it is lost', async () => {
    const { page, texts } = await openPage('/learning/explore/5/a');
    answer(ITEM, reply('link'));
    await texts('h1');
    refuse(LAUNCH);
    await texts('h1');
    controlNamed('Try again', page).click();
    answer(LAUNCH, launch('https://words.example/'));
    expect(await texts('.media a')).toEqual(['https://words.example/']);
  });

  it('fetches a file once, says so when it is lost or cannot be saved, and goes on', async () => {
    const { page, texts } = await openPage('/learning/explore/5/a');
    answer(ITEM, reply('PowerPoint', { file_name: 'Plating.pptx' }));
    await texts('h1');
    TestBed.inject(HttpTestingController)
      .expectOne(({ url }) => url.endsWith(LAUNCH))
      .error(new ProgressEvent('error'));
    await texts('h1');
    expect(toasts().at(-1)).toBe('common.error');
    controlNamed('Try again', page).click();
    answerFile();
    expect(await texts('.media h3')).toEqual(['Download powerpoint']);

    const save = vi.spyOn(TestBed.inject(FileService), 'saveFileWebPlatform').mockReturnValue();
    controlNamed('Plating.pptx', page).click();
    await vi.waitFor(() => expect(save).toHaveBeenCalledWith('Plating.pptx', expect.any(Blob), undefined));
  });

  it('saves a picture as one, whatever its ending', async () => {
    vi.spyOn(URL, 'createObjectURL').mockReturnValue('blob:1');
    const { page, texts } = await openPage('/learning/explore/5/a');
    answer(ITEM, reply('image', { file_name: 'Team.JPEG' }));
    await texts('h1');
    answerFile('image/jpeg');
    await texts('h1');
    const save = vi.spyOn(TestBed.inject(FileService), 'saveFileWebPlatform').mockReturnValue();
    controlNamed('Team.JPEG', page).click();
    await vi.waitFor(() => expect(save).toHaveBeenCalledWith('Team.JPEG', expect.any(Blob), 'image/jpeg'));
  });

  it('opens a module in the tap, and asks again for an address that was lost', async () => {
    const { page, texts } = await openPage('/learning/explore/5/a');
    answer(ITEM, reply('module'));
    await texts('h1');
    const button = controlNamed('Launch module', page);
    button.click();
    refuse(LAUNCH);
    await texts('h1');
    expect(toasts()).toEqual([]); // the address was still on its way
    button.click();
    await vi.waitFor(() => expect(toasts().at(-1)).toBe('An error occurred launching the module.'));
    answer(LAUNCH, launch('https://modules.example/5'));
    await texts('h1');
    const openWindow = vi.spyOn(window, 'open').mockReturnValue(window);
    button.click();
    await vi.waitFor(() => expect(toasts().at(-1)).toBe('The module has been launched.'));
    expect(openWindow.mock.calls[0][0]).toContain('https://modules.example/5?access_code=');
  });

  it.each([
    { previousUrl: '/learning/collections/collections/2/b', steps: ['Coffee', 'Latte art'] },
    { previousUrl: '//elsewhere.example', steps: ['Latte art'] },
  ])('has a trail through $previousUrl', async ({ previousUrl, steps }) => {
    const query = new URLSearchParams({ previousUrl, collectionTitle: 'Coffee', isBitesizeLearning: 'true' });
    const { texts } = await openPage(`/learning/collections/explore/5/a?${query}`);
    answer('/v1/lxp/bitesize-content/5', reply('optional'));
    await texts('h1');
    const trail = await firstValueFrom(TestBed.inject(BreadcrumbService).breadcrumbs$);
    expect(trail.slice(2).map(({ name }) => name)).toEqual(steps);
  });
});
