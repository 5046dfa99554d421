import { TestBed } from '@angular/core/testing';
import { StorageService } from './storage.service';

describe('StorageService', () => {
  let storage: StorageService;
  beforeEach(() => (storage = TestBed.inject(StorageService)));

  it.each([
    { value: [{ key: 'chat', enabled: false }], stored: [{ key: 'chat', enabled: false }] },
    { value: new Date(0), stored: '1970-01-01T00:00:00.000Z' },
    { value: undefined, stored: null },
  ])('gives $value back as $stored', async ({ value, stored }) => {
    await storage.set('key', value);
    expect(await storage.get('key')).toEqual(stored);
  });

  it('reads a value that was cut short as none', async () => {
    await storage.set('key', {});
    localStorage.setItem(localStorage.key(0)!, '{');
    expect(await storage.get('key')).toBeNull();
  });

  it('clears what it and its older versions have stored, and nothing else', async () => {
    await storage.set('themeConfig', {});
    localStorage.setItem('_cap_themeConfig', '{}');
    localStorage.setItem('is-zuno-only', 'true');
    await storage.clear();
    expect(await storage.get('themeConfig')).toBeNull();
    expect({ ...localStorage }).toEqual({ 'is-zuno-only': 'true' });
  });

  it('removes all that belongs to the operator, wherever it lies', async () => {
    await storage.set('operator.themeConfig', {});
    localStorage.setItem('operator.search', 'wine');
    localStorage.setItem('noticeboard-search', 'fire');
    await storage.set('feature-tab', 'Home');
    await storage.removeOperatorData();
    expect(Object.values(localStorage)).toEqual(['"Home"']);
  });
});
