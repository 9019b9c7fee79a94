import { answers, forGuestsToo, ok } from '../answers';

type Plot = { KrookyNumber: string; PlotNumber: string; Area: string; latitude: string; longitude: string };

/** The plots whose site plans the reader knows: in the capital, far from it, and abroad. */
const plots: Plot[] = [
  { KrookyNumber: '1-14-022-01-214', PlotNumber: '214', Area: '600', latitude: '23.5881', longitude: '58.4075' },
  { KrookyNumber: '5-02-117-03-060', PlotNumber: '60', Area: '850', latitude: '22.9333', longitude: '57.5333' },
  { KrookyNumber: '9-00-000-00-001', PlotNumber: '1', Area: '400', latitude: '25.2048', longitude: '55.2708' },
];

const unreadable = {
  isSuccess: 0,
  errorMsgEN: 'The Krooki could not be read. Please enter its details yourself.',
  errorMsgAR: 'تعذرت قراءة الكروكي. يرجى إدخال بياناته بنفسك.',
};

export const sites = answers({
  // It reads PDF files. One that names no plot it knows is taken for the first one's; pictures are too blurred.
  CHECK_KROOKI_DOCUMENT: forGuestsToo(({ files }) => {
    const file = files.find(({ type }) => type === 'application/pdf');
    if (!file) return ok(unreadable);
    return ok({ isSuccess: 1, ...(plots.find(({ KrookyNumber }) => file.content.includes(KrookyNumber)) ?? plots[0]) });
  }),

  // Prepaid meters are there for the capital.
  IS_REGION_PREPAID_ENABLED: ({ fields: { XCoordinate, YCoordinate, LangCode } }) => {
    const isOffered = Number(XCoordinate) > 23.4 && Number(YCoordinate) > 58;
    const reason =
      LangCode === 'AR'
        ? 'خدمة الدفع المسبق غير متوفرة في هذه المنطقة.'
        : 'Prepaid service is not available in this region.';
    return ok({ status: isOffered ? 1 : 0, ErrorMsg: isOffered ? '' : reason });
  },
});
