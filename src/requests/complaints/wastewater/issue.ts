import { textOf } from '@/app/helpers/JsonHelpers';
import type { ListRow, Lists } from '@/app/replies/lists';
import type { SavedRequest } from '@/app/replies/savedRequest';
import { findRow } from '@/requests/common/listRows';

/** The type and the sub-type are rows of the server's lists. */
export type Issue = { type?: ListRow; subType?: ListRow; comments: string };

export const noIssue: Issue = { comments: '' };

const SUB_TYPES_WITH_COMMENTS = [21, 23];

export const needsComments = (subType?: ListRow) => SUB_TYPES_WITH_COMMENTS.includes(Number(subType?.Code));

export const typesIn = (lists: Lists) => lists['Generic Complaint Issue Type'] ?? [];

/** A sub-type names its type in English. */
export function subTypesOf(lists: Lists, type?: ListRow) {
  const all = lists['Generic Complaint Issue SubType'] ?? [];
  return type ? all.filter(({ IssueType }) => IssueType === type.DisplayName) : [];
}

export const withType = (issue: Issue, type: ListRow): Issue =>
  type.Code === issue.type?.Code ? issue : { ...noIssue, type };

export const withSubType = (issue: Issue, subType: ListRow): Issue => ({
  ...issue,
  subType,
  comments: needsComments(subType) ? issue.comments : '',
});

/** As much of it as the lists still know. The type was saved by its English name, the sub-type by its code. */
export function savedIssue(lists: Lists, { IssueType, IssueSubType, Comments2 }: SavedRequest): Issue {
  const type = typesIn(lists).find(({ DisplayName }) => DisplayName === IssueType);
  return { type, subType: findRow(subTypesOf(lists, type), IssueSubType), comments: textOf(Comments2) };
}
