import { initializeAssistant } from './start';
import { QzvAILanguages, QzvAIProducts } from './vocabulary';

const configuration = () => ({
  apiBaseUrl: 'https://assistant.example/',
  lang: QzvAILanguages.EN,
  app: QzvAIProducts.ORVEL_PAVO,
  auth: { issuer: 'https://identity.example/', tokenFactory: 'token' },
});

/** Names of elements are taken for good, so one test goes through all starts of a page. */
it('starts once, and tells of a failure after its last attempt only', async () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  const readProduct = vi.fn(() => 'menu' as QzvAIProducts);
  const refused = Object.defineProperty(configuration(), 'app', { get: readProduct });
  await expect(initializeAssistant(refused)).rejects.toThrow('Invalid product: menu');
  expect(readProduct).toHaveBeenCalledTimes(4);
  await expect(initializeAssistant(refused, 0)).rejects.toThrow('Invalid product: menu');
  expect(readProduct).toHaveBeenCalledTimes(5);
  expect(log).toHaveBeenCalledTimes(2);
  expect(log).toHaveBeenLastCalledWith('Failed to bootstrap AI Assistant components', expect.any(Error));

  const accepted = configuration();
  await initializeAssistant(accepted);
  expect(accepted).toMatchObject({
    apiBaseUrl: 'https://assistant.example',
    assetsBaseUrl: `${location.origin}/assistant-webcomponents/assets`,
    auth: { issuer: 'https://identity.example' },
  });
  expect(customElements.get('qzv-ai-permission-required')).toBeDefined();
  expect(log).toHaveBeenCalledTimes(2);
  await expect(initializeAssistant(accepted)).rejects.toThrow();
});
