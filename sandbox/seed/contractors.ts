/** The firms that may work on the sewer. */
export const sewerContractors = [
  { id: 71, name: 'Al Wadi Pipeworks', phone: '92110071', email: 'office@wadi.example.com' },
  { id: 72, name: 'Coastal Drainage', phone: '92110072', email: 'works@coastal.example.com' },
];
