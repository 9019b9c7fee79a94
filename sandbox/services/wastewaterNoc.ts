import dayjs from 'dayjs';

import { NOT_OK, ok, refuse } from '../answers';
import { hasTask, openTask } from '../requests/lifeCycle';
import { row } from '../requests/lists';
import type { Service } from '../requests/Service';

/** By the sandbox's clock, which can be set. */
const SECONDS_UNTIL_FEE = 30;

const FEE = { ServiceFees: 20, AccountId: '' };

export const wastewaterNoc: Service = {
  code: 'BRELTNOC',
  name: { EN: 'Wastewater NOC', AR: 'عدم ممانعة للصرف الصحي' },
  lists: {
    RequestType: [
      { Code: 1, DisplayNameEn: 'Building Permit', DisplayNameAr: 'إباحة بناء' },
      { Code: 2, DisplayNameEn: 'Works near the Sewer', DisplayNameAr: 'أعمال قرب شبكة الصرف' },
    ],
    RequestSubType: [
      { ...row(11, 'New Building', 'مبنى جديد'), RequestType: 1 },
      { ...row(12, 'Extension', 'توسعة'), RequestType: 1 },
      { ...row(21, 'Crossing of a Main Line', 'عبور خط رئيسي'), RequestType: 2 },
    ],
    RequiredAttachments: [
      { RequestSubType: '11', AttachmentListEn: 'Krooki, title deed', AttachmentListAr: 'الكروكي، سند الملكية' },
      { RequestSubType: '21', AttachmentListEn: 'Route drawing', AttachmentListAr: 'مخطط المسار' },
    ],
    Disclimer: [
      row(
        1,
        'The certificate holds only for the works that are described here.',
        'تسري الشهادة على الأعمال الموضحة هنا فقط.',
      ),
    ],
  },
  savedNames: { AlternateContactNumber: 'AlternateContactNumber' },
  feeStatuses: ['330', ''],
  sentBack: { 330: FEE, '': FEE },

  // A special case pays nothing.
  onSubmit: (request, { now }) => {
    if (request.data.IsNOCMosqueRequest) return;
    const opensAt = dayjs(now).add(SECONDS_UNTIL_FEE, 'second').toDate();
    openTask(wastewaterNoc, request, { internalStatusId: 330, opensAt });
  },

  answers: {
    GET_TASK_ID: ({ fields, store, user: { profile }, now }) => {
      const request = store.requests.find(({ number }) => number === fields.RequestNumber);
      if (request?.userId !== profile.UserID || fields.UserId !== profile.UserGuid)
        return refuse(NOT_OK, 'There is no such request.');
      if (!hasTask(request, now)) return ok({ TaskId: null, ProcessId: null });
      const { task, processId } = request;
      return ok({ TaskId: task!.id, ProcessId: processId, InternalStatusID: task!.internalStatusId });
    },
  },
};
