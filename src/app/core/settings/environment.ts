import { Environment, SETTINGS_SCHEMA } from './settings.schema';

/** The settings that the build was given; it has checked their names and types. */
declare const DEPLOYMENT: Partial<Environment>;

/** The deployment settings. Fixed when the app is built. */
export const environment: Environment = { ...SETTINGS_SCHEMA, ...DEPLOYMENT };
