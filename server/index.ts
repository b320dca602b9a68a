import { serve } from './serve';
import { builtPages } from './web';

/** The folder with the web build. */
const folder = process.argv[2];
if (!folder) throw new Error('Name the folder with the web build, or run `npm start`.');
serve(builtPages(folder));
