import { TestBed } from '@angular/core/testing';
import { VideoService } from './video.service';

describe('VideoService', () => {
  it.each([
    ['', 'NOT_VALID', null],
    ['youtube.com/watch?v=aqz-KE-bpKQ', 'NOT_VALID', null],
    ['https://www.youtube.com/watch?t=1&v=aqz-KE-bpKQ', 'YOUTUBE', 'aqz-KE-bpKQ'],
    ['https://www.youtube.com/watch', 'YOUTUBE', null],
    ['https://m.youtube.com/shorts/aqz-KE-bpKQ?feature=share', 'YOUTUBE', 'aqz-KE-bpKQ'],
    ['https://www.youtube-nocookie.com/embed/aqz-KE-bpKQ', 'YOUTUBE', 'aqz-KE-bpKQ'],
    ['https://youtube.com/live/aqz-KE-bpKQ', 'YOUTUBE', 'aqz-KE-bpKQ'],
    ['https://youtu.be/aqz-KE-bpKQ?si=1', 'NOT_VALID', 'aqz-KE-bpKQ'],
    ['https://example.com/?next=https://youtu.be/aqz-KE-bpKQ', 'NOT_VALID', null],
    ['https://vimeo.com/1084537?share=copy', 'VIMEO', '1084537'],
    ['https://player.vimeo.com/video/1084537', 'VIMEO', 'video/1084537'],
    ['https://youtube.vimeo.example/', 'VIMEO', null],
    ['https://uploaded.example/dinner.mp4', 'UPLOADED', null],
  ])('finds in "%s" the source %s and the identifier %s', (address, source, id) => {
    const videos = TestBed.inject(VideoService);
    expect(videos.getVideoSource(address)).toBe(source);
    expect(videos.getVideoId(address)).toBe(id);
  });

  it.each([
    ['http://www.Vimeo.com/1084537/details?share=copy', 'https://player.vimeo.com/video/1084537'],
    [
      'https://vimeo.com/1084537/0c8e5b0a7d?share=copy',
      'https://player.vimeo.com/video/1084537?h=0c8e5b0a7d',
    ],
    ['https://player.vimeo.com/video/1084537', null],
  ])('frames %s as %s', (address, playerAddress) => {
    expect(TestBed.inject(VideoService).parseVimeoUrl(address)).toBe(playerAddress);
  });
});
