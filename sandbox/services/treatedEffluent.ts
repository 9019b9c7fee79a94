import { done, NOT_OK, refuse } from '../answers';
import { waterAccountId } from '../areas/accounts';
import { customersIn } from '../erp/customers';
import { row } from '../requests/lists';
import { processDataOf } from '../requests/saving';
import type { Service, Values } from '../requests/Service';

const CODE = 'WWRTE';

const namedInEnglishToo = (rows: ReturnType<typeof row>[]) =>
  rows.map((one) => ({ ...one, DisplayNameEn: one.DisplayName }));

const contractor = (ContractorId: number, ContractorName: string, ContractorMobile: string, host: string) => ({
  ContractorId,
  ContractorCode: `TE-${ContractorId}`,
  ContractorName,
  ContractorMobile,
  ContractorEmail: `office@${host}.example.com`,
});

const codesAsTexts = (sent: Values) =>
  Object.fromEntries(
    ['TERequestType', 'TEPropertyType', 'TEUsage'].flatMap((name) =>
      name in sent ? [[name, String(sent[name])]] : [],
    ),
  );

/** About a hundred metres. */
const isNear = (one: unknown, other: unknown) => Math.abs(Number(one) - Number(other)) < 0.001;

export const treatedEffluent: Service = {
  code: CODE,
  name: { EN: 'Request Treated Effluent', AR: 'طلب المياه المعالجة' },
  listsNeedToken: true,
  lists: {
    'Request Type': [
      row(1049, 'New Supply', 'إمداد جديد'),
      row(1050, 'Reactivation', 'إعادة تفعيل'),
      row(1051, 'Disconnection', 'فصل الخدمة'),
    ],
    'Property Type': namedInEnglishToo([
      row(1231, 'Farm', 'مزرعة'),
      row(1232, 'Building Site', 'موقع بناء'),
      row(1233, 'Park', 'حديقة'),
    ]),
    Usage: namedInEnglishToo([
      row(1239, 'Irrigation', 'الري'),
      row(1240, 'Cooling', 'التبريد'),
      row(1242, 'Other', 'أخرى'),
    ]),
    Contractor: [
      contractor(301, 'Falaj Pipelines', '92301301', 'falaj'),
      contractor(302, 'Wadi Irrigation Works', '92302302', 'wadi'),
    ],
  },

  // A new request names its water account by the old number, an edit by its id.
  saves: (sent, { store, user }) => {
    const account = store.accounts.find((one) =>
      [one.OldAccountNo, waterAccountId(store, one)].some((name) => name === sent.AccountNumberSearch),
    );
    return {
      ...codesAsTexts(sent),
      CustomerName: user?.profile.UserName,
      Newcrnumber: user?.profile.CRNumber || user?.profile.NationalID,
      Newgsmnumber: user?.profile.MobileNumber.slice(-8),
      newemailid: user?.profile.EmailID,
      AccountNumber: account?.NewAccountNo ?? '',
      ...(sent.TERequestType === 1049 && { TEAccountNo: '0' }),
    };
  },

  duplicates: (sent, { data, number }) =>
    isNear(sent.Latitude, data.Latitude) && isNear(sent.Longitude, data.Longitude)
      ? {
          EN: `There is a request for this place already (${number}). Do you want to go on?`,
          AR: `يوجد طلب سابق لهذا الموقع (${number}). هل تريد المتابعة؟`,
        }
      : undefined,

  answers: {
    // One request about a site at a time.
    VALIDATE_SITE: (call) => {
      const { SiteID } = processDataOf(call);
      const isKnown = customersIn(call.store).some(({ shipTo }) => shipTo.some(({ Location }) => Location === SiteID));
      const isTaken = call.store.requests.some(
        ({ serviceCode, data, status }) =>
          serviceCode === CODE && data.ShipToLocation === SiteID && status === 'Pending Review by CSR Team',
      );
      return isKnown && !isTaken ? done : refuse(NOT_OK, 'This site takes no request now.');
    },
  },
};
