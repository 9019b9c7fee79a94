import type { Detail } from '@/requests/common/blocks/Details';
import { nameIn, premise } from '@/requests/common/premise';
import { BillHistoryStep } from '@/requests/common/steps/BillHistoryStep';

import type { Entries } from './entries';
import { savedRecord } from './processData';
import { meterReplacement } from './wizard';

export class RequestForMeterReplacementPremiseDetailsScreen extends BillHistoryStep<Entries> {
  readonly wizard = meterReplacement;

  readonly details: Detail[] = [
    premise.governorate,
    premise.wilayat,
    ['area', 'area', (_, request) => savedRecord(request).area],
    premise.plotNumber,
    premise.plotArea,
    premise.premiseType,
    ['tarrif_type', 'tariffTypeName', nameIn('New Tariff', 'TariffType')],
    premise.latitude,
    premise.longitude,
  ];
}
