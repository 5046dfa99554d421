// The settings of a deployment and the build that carries them.
import { execFileSync } from 'node:child_process';
import { readFileSync, renameSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { finishSite } from './finish-site.mjs';
import { ng, root } from './setup.mjs';

const UNFINISHED = join(root, 'dist/unfinished'); // as in angular.json
const SITE = join(root, 'dist/app');

/** Reads a settings file; unknown keys and values that won't do are named together in one error. */
export async function readDeployment(file) {
  const settings = readRecord(file);
  const { tsImport } = await import('tsx/esm/api');
  const schemaFile = '../src/app/core/settings/settings.schema.ts';
  const { SETTINGS_SCHEMA: schema } = await tsImport(schemaFile, import.meta.url);
  // Paths that begin with a slash follow these.
  const isBaseAddress = (key) =>
    key === 'visitComplianceUrl' ||
    (schema[key] === '' && key.endsWith('Endpoint') && key !== 'resetPasswordEndpoint');
  const faults = Object.entries(settings).flatMap(([key, value]) => {
    if (!Object.hasOwn(schema, key)) return [`  ${key}: no such setting`];
    const wanted = typeof schema[key];
    if (typeof value !== wanted) return [`  ${key}: must be a ${wanted}`];
    return isBaseAddress(key) && value.endsWith('/') ? [`  ${key}: must not end in a slash`] : [];
  });
  if (faults.length) throw new Error(`${file} does not fit the app:\n${faults.join('\n')}`);
  return settings;
}

function readRecord(file) {
  let content;
  try {
    content = JSON.parse(readFileSync(file, 'utf8').replace(/^\uFEFF/, '')); // some editors put a mark there
  } catch (error) {
    throw new Error(`${file} cannot be read: ${error.message}`);
  }
  if (!content || typeof content !== 'object' || Array.isArray(content))
    throw new Error(`${file} must hold one record: { "setting": "value" }`);
  return content;
}

/** The option that hands the settings to `ng build` and `ng serve`. */
export const deploymentOption = (settings) => `--define=DEPLOYMENT=${JSON.stringify(settings)}`;

/** Builds a project into `dist`. Standard output stays free for a caller's results. */
export const build = (...options) =>
  execFileSync(process.execPath, [ng, 'build', ...options], { cwd: root, stdio: ['inherit', 2, 2] });

/** Builds the app and the assistant into `dist/app`. The former site stays there until the new one is whole. */
export async function buildSite(settings) {
  rmSync(UNFINISHED, { recursive: true, force: true });
  build('app', deploymentOption(settings));
  build('assistant');
  await completeSite();
}

/** Finishes what Angular has built, and puts it in the place of the former site. */
export async function completeSite() {
  await finishSite(UNFINISHED);
  rmSync(SITE, { recursive: true, force: true });
  renameSync(UNFINISHED, SITE);
}
