// Builds the site into `dist/app`: node scripts/build.mjs [settings.json]
import { buildSite, readDeployment } from './deployment.mjs';
import { installPackages } from './setup.mjs';

installPackages();
const [file] = process.argv.slice(2);
await buildSite(file ? await readDeployment(file).catch(refuse) : {});

function refuse(error) {
  console.error(error.message);
  process.exit(1);
}
