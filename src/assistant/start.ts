import type { AssistantConfiguration } from './vocabulary';

/** All that a page loads of the assistant before it is started. The rest comes with the first call. */
export async function initializeAssistant(
  configuration: AssistantConfiguration,
  furtherAttempts = 3,
): Promise<void> {
  try {
    const { bootstrapAssistant } = await import('./bootstrap');
    await bootstrapAssistant(configuration);
  } catch (error) {
    if (furtherAttempts > 0) return initializeAssistant(configuration, furtherAttempts - 1);
    console.error('Failed to bootstrap AI Assistant components', error);
    throw error;
  }
}

globalThis.initializeAssistant = initializeAssistant;
