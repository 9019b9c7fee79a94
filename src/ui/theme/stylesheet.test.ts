import { CommonStyles } from './CommonStyles';
import { FONTS_AR, FONTS_EN } from './Fonts';
import { FontSizes } from './FontSizes';
import { Margins } from './Margins';
import { buildStyles, rem } from './stylesheet';

test('shared styles follow the language and the window, also those that were read before', () => {
  buildStyles(false, 1, 414);
  expect(CommonStyles.semiBoldText).toMatchObject({ fontSize: 13, fontFamily: FONTS_EN.FONT_SEMI_BOLD });
  expect([FontSizes.fontSize28, Margins.marginTop65]).toEqual([{ fontSize: 28 }, { marginTop: 65 }]);

  buildStyles(true, 1, 414);
  expect(CommonStyles.semiBoldText).toMatchObject({ fontSize: 13 * 1.2, fontFamily: FONTS_AR.FONT_SEMI_BOLD });
  expect([FontSizes.fontSize28, Margins.marginTop65]).toEqual([{ fontSize: 28 * 1.2 }, { marginTop: 65 * 1.2 }]);
  expect(CommonStyles.countryCodeText.fontFamily).toBe(FONTS_EN.FONT_NORMAL);

  buildStyles(true, 1, 390);
  expect(rem(24)).toBe(24);
});
