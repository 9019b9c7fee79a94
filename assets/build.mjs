// Makes the icon font, the browser's fonts, the drawn pictures and the app icons from assets/source.
// The results are committed: run this after changing a source.
import { buildAppIcons } from './build/appIcons.mjs';
import { buildIconFont } from './build/iconFont.mjs';
import { buildPictures } from './build/pictures.mjs';
import { buildWebFonts } from './build/webFonts.mjs';

buildIconFont();
await buildWebFonts();
buildPictures();
buildAppIcons();
