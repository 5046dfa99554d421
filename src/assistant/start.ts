declare global {
  var initializeAssistant: (configuration: object) => Promise<void>;
}

globalThis.initializeAssistant = () => Promise.resolve();

export {};
