// Makes the icon font, the drawn pictures and the app icons from assets/source.
// The results are committed: run this after changing a source.
import { buildAppIcons } from './build/appIcons.mjs';
import { buildIconFont } from './build/iconFont.mjs';
import { buildPictures } from './build/pictures.mjs';

buildIconFont();
buildPictures();
buildAppIcons();
