/** The keys of the disclaimer's texts. The section without points holds the tariff table. */
export const disclaimerSections = [
  { title: 'tariff', icon: 'ic_disclaimer_tarrif', points: [] },
  {
    title: 'payment',
    icon: 'ic_disclaimer_payment',
    points: ['payment_point_1', 'payment_point_2', 'payment_point_3', 'payment_point_4', 'payment_point_5'],
  },
  {
    title: 'meters',
    icon: 'ic_disclaimer_meters',
    points: ['meters_point_1', 'meters_point_2', 'meters_point_3', 'meters_point_4'],
  },
  {
    title: 'before_contacting_tarv',
    icon: 'ic_disclaimer_before_complaint',
    points: ['before_contacting_tarv_point_1'],
  },
  { title: 'complaints', icon: 'ic_disclaimer_complaint', points: ['complaints_point_1'] },
  { title: 'govt_subsidy', icon: 'ic_disclaimer_subsidy', points: ['govt_subsidy_point_1'] },
  {
    title: 'disclaimer',
    icon: 'ic_disclaimer_disclaimer',
    points: [
      'disclaimer_point_1',
      'disclaimer_point_2',
      'disclaimer_point_3',
      'disclaimer_point_4',
      'disclaimer_point_5',
      'disclaimer_point_6',
      'disclaimer_point_7',
      'disclaimer_point_8',
    ],
  },
] as const;
