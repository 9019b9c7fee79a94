import { takeRequest } from '../requests/lifeCycle';
import { row } from '../requests/lists';
import type { Service } from '../requests/Service';

export const operationalIssue: Service = {
  code: 'WLOPRISU',
  name: { EN: 'Operational Issues', AR: 'المشكلات التشغيلية' },
  lists: {
    'Type of Complaints': [
      row('1401', 'No water', 'انقطاع المياه'),
      row('1402', 'Low pressure', 'ضعف ضغط المياه'),
      row('1403', 'Broken valve', 'صمام مكسور'),
    ],
  },
  // Its form has both numbers in the one field, and the new one as the legacy id.
  saves: ({ AccountNumber, LegacyID }) => ({ AccountNumber: LegacyID, LegacyID: String(AccountNumber).split(' ')[0] }),
  answers: { SUBMIT_OPERATIONAL_ISSUES: (call) => takeRequest(operationalIssue, call) },
};
