import { createServer } from 'node:http';
import { siteHandler } from './site.ts';

createServer(siteHandler('dist/gallery')).listen(Number(process.env['PORT'] ?? 4400));
