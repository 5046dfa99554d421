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
