import { initializeAssistant } from './start';
import { QzvAILanguages, QzvAIProducts } from './vocabulary';

const configuration = () => ({
  apiBaseUrl: 'https://assistant.example/',
  lang: QzvAILanguages.EN,
  app: QzvAIProducts.ORVEL_PAVO,
  auth: { issuer: 'https://identity.example/', tokenFactory: 'token' },
});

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

  // Names of elements are taken for good, and the other tests have the same page.
  const define = vi.spyOn(customElements, 'define').mockReturnValue();
  vi.stubGlobal('XMLHttpRequest', undefined); // so nobody knows what the user may do
  const accepted = configuration();
  await initializeAssistant(accepted);
  expect(accepted).toMatchObject({
    apiBaseUrl: 'https://assistant.example',
    assetsBaseUrl: `${location.origin}/assistant-webcomponents/assets`,
    auth: { issuer: 'https://identity.example' },
  });
  expect(define).toHaveBeenCalledTimes(5);
  vi.spyOn(customElements, 'get').mockReturnValue(HTMLElement);
  await expect(initializeAssistant(accepted)).rejects.toThrow(
    'There is a qzv-ai-full-assistant-button already',
  );
  expect(define).toHaveBeenCalledTimes(5);
});
