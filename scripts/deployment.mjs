// The settings of a deployment, checked against the schema before they go into a build.
import { readFileSync } from 'node:fs';

/** Reads a settings file; unknown keys and values of the wrong type are named together in one error. */
export async function readDeployment(file) {
  const settings = JSON.parse(readFileSync(file, 'utf8'));
  const { tsImport } = await import('tsx/esm/api');
  const schemaFile = '../src/app/core/settings/settings.schema.ts';
  const { SETTINGS_SCHEMA: schema } = await tsImport(schemaFile, import.meta.url);
  const faults = Object.entries(settings).flatMap(([key, value]) => {
    if (!Object.hasOwn(schema, key)) return [`  ${key}: no such setting`];
    const wanted = typeof schema[key];
    return typeof value === wanted ? [] : [`  ${key}: must be a ${wanted}`];
  });
  if (faults.length) throw new Error(`${file} does not fit the app:\n${faults.join('\n')}`);
  return settings;
}

/** The option that hands the settings to `ng build` and `ng serve`. */
export const deploymentOption = (settings) => `--define=DEPLOYMENT=${JSON.stringify(settings)}`;
