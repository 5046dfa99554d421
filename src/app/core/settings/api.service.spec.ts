import { TestBed } from '@angular/core/testing';
import { ApiService } from './api.service';
import { environment } from './environment';

it.each([
  { override: 'https://test.example', address: 'https://test.example' },
  { override: '', address: 'https://learning.example' },
])('sends learning requests to $address when the session says "$override"', ({ override, address }) => {
  vi.spyOn(environment, 'apiEndpoint', 'get').mockReturnValue('https://learning.example');
  sessionStorage.setItem('custom-orvel-apiEndpoint', override);
  expect(TestBed.inject(ApiService).getApiEndpoint()).toBe(address);
});

it.each([
  { ids: [138], path: '/posts/138/comments/' },
  { ids: ['a b/c', 7], path: '/posts/a%20b%2Fc/comments/7' },
  { ids: ['..%2F..%2Fvotes', '?x#'], path: '/posts/..%252F..%252Fvotes/comments/%3Fx%23' },
  { ids: ['..', '.'], path: '/posts/-/comments/-' },
])('never lets $ids lead to another path', ({ ids, path }) => {
  vi.spyOn(environment, 'engagementApiEndpoint', 'get').mockReturnValue('https://engagement.example');
  const address = TestBed.inject(ApiService).engagement('/posts/{id}/comments/{0}', ...ids);
  expect(new URL(address).href).toBe(`https://engagement.example${path}`);
});
