import { buildForBrowser } from './lib/build.mjs';

buildForBrowser();
