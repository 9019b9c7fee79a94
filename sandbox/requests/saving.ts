import { randomUUID } from 'node:crypto';

import type { CustomerInfo } from '@/app/replies/accounts';

import type { Call } from '../answers';
import type { Service, Values } from './Service';
import { recordOf } from '../meters/usage';
import type { ServiceRequest } from '../seed/requests';

/** Values that come back under another name, unless their service says otherwise. */
const savedNames: Record<string, string> = {
  AlternateContactNumber: 'SecondContact',
  CurrentMeterReading: 'CurrentReading',
  CurrentMeterReadingDate: 'CurrentReadingDate',
  GovernorateID: 'Governorate',
  VillayathID: 'Villayath',
  CaseID: 'CaseId',
  remarks: 'Remarks',
};

/** The same for documents. */
const storedNames: Record<string, string> = { Krooky: 'Koorky' };

/** What the server adds from its own record of the account: saved name, name in the record. */
const accountValues: [string, keyof CustomerInfo][] = [
  ['AccountId', 'accountId'],
  ['LegacyID', 'legacyId'],
  ['PersonId', 'personId'],
  ['PremiseId', 'premiseId'],
  ['PremiseType', 'premiseType'],
  ['CustomerClass', 'customerClass'],
  ['ServiceType', 'serviceTypeId'],
  ['AreaCode', 'areaCode'],
  ['area', 'area'],
  ['WayNumber', 'wayNumber'],
  ['LastMeterReading', 'latestMeterRead'],
  ['PreviousMeterReading', 'latestMeterRead'],
  ['PreviousMeterReadingDate', 'latestReadDateTime'],
  ['LastReadingType', 'readType'],
];

export const accountData = ({ store, now }: Call, accountId: unknown): Values => {
  const account = store.accounts.find(({ record }) => record.accountId === accountId);
  const record = account && recordOf(account, now);
  return record ? Object.fromEntries(accountValues.map(([saved, name]) => [saved, record[name]])) : {};
};

/** The request itself, as a form carries it. */
export const processDataOf = ({ fields }: Call): Values => JSON.parse(fields.ProcessData ?? '{}');

/** What was sent, as the server saves it. */
export function savedValues(service: Service, sent: Values, call: Call): Values {
  const names = { ...savedNames, ...service.savedNames };
  const { Initiatorcomments, ...values } = sent;
  return {
    ...Object.fromEntries(Object.entries(values).map(([name, value]) => [names[name] ?? name, value])),
    ...(sent.NationalID !== undefined && { CivilID: sent.NationalID }),
    ...service.saves?.(sent, call),
  };
}

/** The documents as a reply names them. */
export const linksTo = (documents: ServiceRequest['documents'], address: string) =>
  Object.fromEntries(
    Object.entries(documents).map(([key, files]) => [
      key,
      files.map(({ Name, Token }) => ({ Name, Token, Url: `${address}/documents/${Token}` })),
    ]),
  );

/** Drops the documents that a form names and adds its files. Those of one kind are numbered when there are several. */
export function saveDocuments(
  service: Pick<Service, 'storedNames'>,
  { documents }: Pick<ServiceRequest, 'documents'>,
  { fields, files }: Call,
) {
  const deleted = (fields.DeleteFiles ?? '').split(/, ?/);
  for (const key of Object.keys(documents)) {
    documents[key] = documents[key].filter(({ Token }) => !deleted.includes(Token));
  }
  const names = { ...storedNames, ...service.storedNames };
  for (const { name, type, content } of files) {
    const kind = name in names ? name : name.replace(/_?\d+$/, '');
    const stored = (documents[names[kind] ?? kind] ??= []);
    stored.push({ Name: `${kind}_${stored.length + 1}.${type.split('/')[1]}`, Token: randomUUID(), type, content });
  }
}
