import { createServer } from 'node:http';
import { siteHandler } from './site.ts';

createServer(siteHandler('dist/app')).listen(Number(process.env['PORT'] ?? 4300));
