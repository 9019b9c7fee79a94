import type { Service } from '../services/Service';

/** The catalogue asks first whether the visit is a new one, and goes on from there. */
export const wetlandVisit: Service = {
  code: 'WETLBKN',
  picture: 'AI_Wetland_Icon',
  screens: {},
};
