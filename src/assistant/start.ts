// TODO: start the assistant's components, once there are any.
globalThis.initializeAssistant = () => Promise.resolve();
