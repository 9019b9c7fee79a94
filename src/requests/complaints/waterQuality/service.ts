/*
 * Describes the water quality complaint as a service, with its code, menu entry, way to start and
 * screens.
 */
import { MyNavigation } from '@/app/navigation/MyNavigation';
import { MENU_IDS } from '@/app/navigation/serviceMenu';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { Service } from '@/services/Service';

/**
 * Shares its name with the wizard in `wizard.ts` but is another object; check which one an import
 * refers to.
 */
export const waterQuality: Service = {
  code: SERVICE_CODES.waterQuality,
  menuId: MENU_IDS.REPORT_WATER_QUALITY,
  picture: 'ic_report_water_quality',
  guests: ['catalogue'],
  start: (caller) => MyNavigation.goToReportWaterQualityScreen(caller),
  screens: {
    // Dynamic imports: a screen's module is requested when its function is called.
    ReportWaterQualityComplaintDetailsScreen: () => import('./ReportWaterQualityComplaintDetailsScreen'),
    ReportWaterQualityMainScreen: () => import('./ReportWaterQualityMainScreen'),
    ReportWaterQualityPremiseDetailsScreen: () => import('./ReportWaterQualityPremiseDetailsScreen'),
  },
};
