// Makes the icon font, the drawn pictures and the platform icons from assets/source.
// The results are committed: run this after changing a source.
import { buildIconFont } from './build/iconFont.mjs';

buildIconFont();
