import { NOT_OK, ok, refuse } from '../answers';
import { waterAccountId } from '../areas/accounts';
import { row, tickedIds } from '../requests/lists';
import type { Service, Values } from '../requests/Service';
import { sewerContractors } from '../seed/contractors';
import type { Store } from '../store';

const FEE = { ServiceFees: 75 };

/** A choice comes as its code and its name. */
const codeOf = (choice: unknown) => String(choice ?? '').split('###')[0];

function asSaved({ ServiceType, Propertytype, PropertySubType, WaterSource, AccountSearchID }: Values, store: Store) {
  const account = store.accounts.find(({ OldAccountNo }) => OldAccountNo === AccountSearchID);
  return {
    NCSServiceType: codeOf(ServiceType),
    NCSPropertyType: codeOf(Propertytype),
    NCSPropertySubType: codeOf(PropertySubType),
    WaterSource: tickedIds(String(WaterSource).split(';;;').map(codeOf)),
    AccountNumber: AccountSearchID,
    AccountNumberSearch: account && waterAccountId(store, account),
  };
}

const paragraphs = (...items: string[]) => items.map((item) => `<p>${item}</p>`).join('');

export const sewageConnection: Service = {
  code: 'BRELTNC',
  name: { EN: 'Sewer Connection or Disconnection', AR: 'توصيل الصرف الصحي أو فصله' },
  lists: {
    'Service Type': [
      row(1, 'New Connection', 'توصيلة جديدة'),
      row(2, 'Disconnection', 'فصل'),
      row(3, 'Additional Connection', 'توصيلة إضافية'),
    ],
    'New Connection Sewage Property Type': [
      row(1, 'Residential', 'سكني'),
      row(2, 'Commercial', 'تجاري'),
      row(3, 'Government', 'حكومي'),
    ],
    'New Connection Sewage Property SubType': [
      row(21, 'Restaurant', 'مطعم'),
      row(22, 'Car Wash', 'مغسلة سيارات'),
      row(23, 'Offices', 'مكاتب'),
    ],
    'New Connection Sewage Activities': [
      row(
        1,
        paragraphs('Restaurants and kitchens', 'Car washes and workshops', 'Laundries', 'Clinics and laboratories'),
        paragraphs('المطاعم والمطابخ', 'مغاسل السيارات والورش', 'مغاسل الملابس', 'العيادات والمختبرات'),
      ),
    ],
    'Water Source': [row(801, 'Water Network', 'شبكة المياه'), row(802, 'Tanker', 'صهريج'), row(803, 'Well', 'بئر')],
    'NCS Contractors': sewerContractors.map(({ id, name, phone, email }) => ({
      ContractorId: id,
      ContractorName: name,
      ContractorMobile: phone,
      ContractorEmail: email,
    })),
  },
  storedNames: { MunicipalityBuildingCompletionCertificate: 'BuildingCompletion' },
  // The report of a payment sends none of these.
  saves: (sent, { store }) => (sent.FormsSelection ? asSaved(sent, store) : {}),
  feeStatuses: ['330', ''],
  sentBack: { 330: FEE, '': FEE },

  answers: {
    // Litres a day: 200 of each resident, 50 of each flat and 100 of each building.
    CALCULATE_EXPECTED_DISCHARGE_FLOW: ({ fields: { NumberOfResidents, NumberOfFlats, NumberOfBuildings } }) => {
      const litres = 200 * Number(NumberOfResidents) + 50 * Number(NumberOfFlats) + 100 * Number(NumberOfBuildings);
      return isNaN(litres) ? refuse(NOT_OK, 'These are no numbers.') : ok({ ExpectedDischargeFlow: litres / 1000 });
    },
  },
};
