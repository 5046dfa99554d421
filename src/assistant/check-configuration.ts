import { AssistantConfiguration, QzvAILanguages, QzvAIProducts } from './vocabulary';

const removeSlash = (address: string) => address.replace(/\/$/, '');

/** Refuses what the assistant doesn't know, and brings the addresses into one form. */
export function checkConfiguration(configuration: AssistantConfiguration): void {
  const { app, lang, auth, apiBaseUrl } = configuration;
  if (!Object.values(QzvAIProducts).includes(app)) throw new Error(`Invalid product: ${app}`);
  if (!Object.values(QzvAILanguages).includes(lang)) throw new Error(`Invalid language: ${lang}`);
  const assetsBaseUrl = configuration.assetsBaseUrl ?? `${location.origin}/assistant-webcomponents/assets`;
  configuration.assetsBaseUrl = removeSlash(assetsBaseUrl);
  configuration.apiBaseUrl = removeSlash(apiBaseUrl);
  auth.issuer = removeSlash(auth.issuer);
}
