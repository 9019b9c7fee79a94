import type { ErpCustomerRecord } from '@/app/replies/erp';
import { Strings, type TextKey } from '@/app/texts/Strings';
import { firstFault } from '@/ui/forms/checks';

import {
  addressOf,
  billToChecks,
  registrationChecks,
  shipToChecks,
  siteEditorChecks,
  type Site,
} from './addresses/address';
import { isIncomplete, paperChecks, papersOf } from './documents/papers';
import { orderedSite } from './order/entries';
import { figuresOf } from './order/figures';
import { contactDataChecks, contactOf } from './profile/ContactData';

const told = (key?: TextKey) => key && Strings[key];

describe('the figures of an order', () => {
  const saved = { QuantityofBags: 200, PricePerBag: 1.5, TotalAmount: 290, TotalWithVAT: 304.5 };

  test.each([
    ['a new one', '200', 2, {}, [2, 400, 420]],
    ['one with a fraction', '333', 1.2, {}, [1.2, 399.6, 419.58]],
    ['no total without a price', '200', '', {}, ['', '', '']],
    ['a price of nothing is none', '200', 0, {}, ['', '', '']],
    ['a saved one keeps what it was offered', '200', 2, saved, [1.5, 290, '304.5']],
    ['another quantity at the saved price', '400', 2, saved, [1.5, 600, 630]],
    ['one that was saved without VAT', '200', 2, { ...saved, TotalWithVAT: 0 }, [1.5, 290, '']],
    ['one that was saved without a price', '200', 2, { QuantityofBags: '200', TotalAmount: 0 }, [2, 400, 420]],
  ])('%s', (_, quantity, itemPrice, saved, [netprice, totalPriceOMR, price]) => {
    expect(figuresOf({ quantity, itemPrice, vatPercent: '5', saved })).toEqual({ netprice, totalPriceOMR, price });
  });
});

test.each([
  ['its address', { Location: 'Ruwi', WayNumber: '44' }, 2],
  ['its way, where the address has changed', { Location: 'Sur', WayNumber: '44' }, 1],
  ['its way, where it has no address', { Location: '', WayNumber: '44' }, 1],
  ['nothing, where it has no way either', { Location: 'Sur', WayNumber: '' }, undefined],
])('the site of a returned order is found by %s', (_, saved, ElementId) => {
  const sites = [
    { Location: '1', ElementId: 0, MapLocation: '', WayNumber: '' },
    { Location: '2', ElementId: 1, MapLocation: 'Seeb', WayNumber: '44' },
    { Location: '3', ElementId: 2, MapLocation: 'Ruwi', WayNumber: '' },
  ];
  expect(orderedSite(sites, saved)?.ElementId).toBe(ElementId);
});

describe('addresses', () => {
  const site = { Address1: 'Box 1', PostalCode: '121', MapLocation: 'Seeb', Country: 'OM' };
  const forms = { siteEditorChecks, shipToChecks, billToChecks, registrationChecks };

  test.each<[keyof typeof forms, Site, TextKey | undefined]>([
    ['siteEditorChecks', { PostalCode: '' }, 'err_please_enter_po_box_number'],
    ['siteEditorChecks', { PostalCode: '1', Country: 'AE', MapLocation: '' }, undefined],
    ['siteEditorChecks', { PostalCode: 'PC 132' }, undefined],
    ['shipToChecks', { PostalCode: '132 Muscat' }, undefined],
    ['shipToChecks', { PostalCode: null }, 'err_please_enter_po_box_number'],
    ['shipToChecks', { PostalCode: '12' }, 'err_enter_valid_po_box'],
    ['shipToChecks', { Country: 'AE' }, 'err_msg_please_select_a_region_inside_oman'],
    ['billToChecks', { PostalCode: '' }, 'err_enter_valid_po_box'],
    ['billToChecks', { PostalCode: 'A', Address1: '' }, undefined],
    ['billToChecks', { Country: '' }, 'err_msg_please_select_a_region_inside_oman'],
    ['registrationChecks', { Address1: '' }, 'err_vemo_billing_address'],
    ['registrationChecks', { PostalCode: null }, 'err_Postal_Code'],
    ['registrationChecks', { PostalCode: 'PC 132' }, undefined],
    ['registrationChecks', { PostalCode: '12' }, 'err_Correct_Postal_Code'],
    ['registrationChecks', { MapLocation: 'Address not available' }, 'err_msg_location'],
    ['registrationChecks', { Country: 'AE' }, 'err_msg_please_select_a_region_inside_oman_vehichle'],
    ['registrationChecks', { Country: '' }, undefined],
  ])('%s of %j', (form, change, fault) => {
    expect(firstFault(forms[form](addressOf({ ...site, ...change })))?.message).toBe(told(fault));
  });
});

describe('documents', () => {
  const file = [{ Name: 'a.pdf', Token: 'a', Url: 'https://files.example.com/a' }];
  const person = { PersonType: 'IND' } as const;
  const company = { PersonType: 'COR' } as const;
  const record = (OwnFamilyData = {}, ResultDoc: ErpCustomerRecord['ResultDoc'] = { IDCard: file }) => ({
    OwnFamilyData: { IDCardExpiryDate: '2030-10-11', EmailID: 'a@example.com', ...OwnFamilyData },
    ResultDoc,
  });
  const ofCompany = { CommercialRegister: file, MuncipalityApproval: file, ChamberCertificate: file };

  test.each([
    ['a person with a card', person, record(), false],
    ['no documents', person, record({}, {}), true],
    ['a card without its date', person, record({ IDCardExpiryDate: '' }), true],
    ['no e-mail address', person, record({ EmailID: '' }), true],
    ['a company with all three', company, record({}, ofCompany), false],
    ['a company with two', company, record({}, { ...ofCompany, ChamberCertificate: [] }), true],
    ['a record that says nothing of documents', person, record({}, null), false],
  ])('before an order: %s', (_, user, customer, lacks) => {
    expect(isIncomplete(user, customer)).toBe(lacks);
  });

  test.each<[ErpCustomerRecord, TextKey | undefined]>([
    [record(), undefined],
    [record({ IDCardExpiryDate: '' }), 'err_select_mandetory_expiry_date'],
    [record({ IDCardExpiryDate: '' }, {}), 'err_msg_upload_documents'],
  ])('files are asked for before dates (%#)', (customer, fault) => {
    expect(firstFault(paperChecks(papersOf(person, customer)))?.message).toBe(told(fault));
  });
});

test.each<[object, TextKey | undefined]>([
  [{}, undefined],
  [{ EmailID: '', RequestingPerson: '' }, 'err_msg_enter_contact_email'],
  [{ EmailID: 'a@b' }, 'err_msg_invalid_contact_email'],
  [{ RequestingPerson: '' }, 'err_requestingperson_name'],
  [{ DeliveryContactNumber: '' }, 'err_delivery_contact_number'],
  [{ DeliveryContactNumber: '24123456' }, 'err_msg_invalid_Delivery_contact_number'],
  [{ ContactNumber: '' }, 'err_msg_invalid_contact_number'],
])('the contact data of the profile with %j', (change, fault) => {
  const numbers = { DeliveryContactNumber: '96891234567', ContactNumber: '71234567' };
  const contact = contactOf({ RequestingPerson: 'Maha', EmailID: 'a@example.com', ...numbers, ...change });
  expect(firstFault(contactDataChecks(contact))?.message).toBe(told(fault));
});
