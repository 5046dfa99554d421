import { initializeAssistant } from '../../assistant/start';
import { QzvAILanguages, QzvAIProducts } from '../../assistant/vocabulary';

const USER = 'jonas.lindqvist@casa-alameda.com'; // may ask about everything

let started: Promise<void> | undefined;

/** A page has one assistant, whoever asks for it. */
export const startAssistant = () =>
  (started ??= initializeAssistant({
    apiBaseUrl: '/services/assistant',
    lang: QzvAILanguages.EN,
    app: QzvAIProducts.ORVEL_PAVO,
    auth: {
      issuer: '/services/single-sign-on',
      tokenFactory: fetch(`/services/control/token?email=${USER}`).then((reply) => reply.text()),
    },
  }));
