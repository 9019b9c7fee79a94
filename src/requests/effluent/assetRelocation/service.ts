import { MyNavigation } from '@/app/navigation/MyNavigation';
import { MENU_IDS } from '@/app/navigation/serviceMenu';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import type { Service } from '@/services/Service';

export const assetRelocation: Service = {
  code: SERVICE_CODES.assetRelocation,
  menuId: MENU_IDS.ASSET_RELOCATION,
  picture: 'asset_relocation',
  start: (caller) => MyNavigation.goToAssetRelocationReqDetails(caller),
  reopen: (caller, task) => MyNavigation.goToAssetRelocationReqDetails(caller, task, true),
  screens: {
    AssetRelocationReqDetails: () => import('./AssetRelocationReqDetails'),
    AssetRelocationApplicationDetails: () => import('./AssetRelocationApplicationDetails'),
    AssetRelocationPropertyDetails: () => import('./AssetRelocationPropertyDetails'),
    AssetRelocationAttachments: () => import('./AssetRelocationAttachments'),
  },
};
