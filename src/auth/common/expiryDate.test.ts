import { expiryDateOf } from './expiryDate';

test.each(['05/03/2035', '05-03-2035', '2035-03-05', '3/5/2035 12:00:00 AM'])(
  '%s is the 5th of March',
  (ExpiryDate) => {
    expect(expiryDateOf({ ExpiryDate })).toEqual(new Date(2035, 2, 5));
  },
);
