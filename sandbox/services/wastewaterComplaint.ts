import { forGuestsToo } from '../answers';
import { takeRequest } from '../requests/lifeCycle';
import { row } from '../requests/lists';
import type { Service } from '../requests/Service';

const subTypesOf = (IssueType: string, ...rows: ReturnType<typeof row>[]) => rows.map((one) => ({ ...one, IssueType }));

const codeAndName = (sent: unknown) => String(sent).split('###');

/** In degrees: about fifty metres. */
const NEARBY = 0.0005;
const isNear = (one: unknown, other: unknown) => Math.abs(Number(one) - Number(other)) < NEARBY;

export const wastewaterComplaint: Service = {
  code: 'BRELTGC',
  name: { EN: 'Wastewater Complaint', AR: 'شكوى الصرف الصحي' },
  forGuests: true,
  lists: {
    'Generic Complaint Issue Type': [row('1', 'Sewer network', 'شبكة الصرف الصحي'), row('2', 'Odour', 'روائح')],
    'Generic Complaint Issue SubType': [
      ...subTypesOf(
        'Sewer network',
        row('11', 'Overflow', 'طفح'),
        row('12', 'Broken manhole cover', 'غطاء غرفة تفتيش مكسور'),
        row('21', 'Other', 'أخرى'),
      ),
      ...subTypesOf('Odour', row('13', 'Near a pumping station', 'قرب محطة ضخ'), row('23', 'Elsewhere', 'مكان آخر')),
    ],
  },

  saves: ({ AccountSearchID: number, IssueType, IssueSubType, Latitude, Longitude }, { store }) => {
    const account = store.accounts.find((one) => number && [one.OldAccountNo, one.NewAccountNo].includes(`${number}`));
    return {
      AccountNumber: account?.record.accountId ?? '',
      LegacyID: account?.OldAccountNo ?? '',
      IssueType: codeAndName(IssueType)[1],
      IssueSubType: codeAndName(IssueSubType)[0],
      Latitude: String(Latitude),
      Longitude: String(Longitude),
    };
  },

  duplicates: ({ IssueSubType, Latitude, Longitude }, { data, number }) =>
    data.IssueSubType === IssueSubType && isNear(data.Latitude, Latitude) && isNear(data.Longitude, Longitude)
      ? {
          EN: `This problem has been reported already, under the number ${number}.`,
          AR: `سبق الإبلاغ عن هذه المشكلة برقم ${number}.`,
        }
      : undefined,

  sentBack: {
    100: ({ comments }) => ({ ValidationTeamComments: comments }),
    // From the crew that went to see.
    101: ({ comments }) => ({ ValidationTeamComments: '', WorkOrderComments: comments }),
  },

  answers: { REPORT_WASTWATER_SUBMIT_DETAILS: forGuestsToo((call) => takeRequest(wastewaterComplaint, call)) },
};
