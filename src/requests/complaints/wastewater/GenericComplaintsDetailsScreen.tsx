/*
 * Collects what is wrong: an issue type, a sub-type of it, comments where the sub-type calls for
 * them, documents and a description. The rows for both pickers come from one call for the lists,
 * whose answer goes through _onLists into the state; for a reopened complaint the same method
 * rebuilds the saved issue from those rows. Each pick replaces the issue as a whole, by the rules
 * in ./issue. On the way out, goOn() and _apiCallSubmitNewDetails() decide between them when the
 * duplicate check runs, and the sending itself is left to the inherited step.
 */
import type { Lists } from '@/app/replies/lists';
import { Strings } from '@/app/texts/Strings';
import { checkForDuplicate } from '@/requests/common/duplicates';
import { ListField } from '@/requests/common/fields/ListField';
import { coordinatesOf } from '@/requests/common/fields/place';
import { keepIn, unset } from '@/requests/common/keepIn';
import { listsCall } from '@/requests/common/listRows';
import { DocumentsStep, documentsStepState } from '@/requests/common/steps/DocumentsStep';
import { isGuest } from '@/requests/common/wizard';
import { Section } from '@/ui/components/content/Section';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import { fieldsOf, type Check } from '@/ui/forms/checks';
import type { FileRules } from '@/ui/forms/fileRules';
import { Needed } from '@/ui/screen/Needed';

import { needsComments, noIssue, savedIssue, subTypesOf, typesIn, withSubType, withType, type Issue } from './issue';
import { GenericComplaints, wastewaterComplaint, type Entries } from './wizard';

const issueFields = fieldsOf<Issue>('issue');

const start = { ...documentsStepState, lists: unset<Lists>(), issue: unset<Issue>(), complaintDescription: '' };

/** What the problem is. A new complaint goes out only when the utility doesn't know of it yet. */
export class GenericComplaintsDetailsScreen extends DocumentsStep<Entries, typeof start> {
  state = start;

  readonly wizard = wastewaterComplaint;
  readonly remarks = 'none';
  readonly fileRules: FileRules = { isComingFromGC: true };
  /**
   * The description is tied to its field in the saved request as well as to its place in the
   * shared section. The issue is merely kept: it consists of list rows, so a saved one can't be
   * rebuilt before the lists are in, and _onLists does that.
   */
  readonly kept = keepIn(GenericComplaints, {
    texts: { complaintDescription: ['complaintDescription', 'ComplaintDescription'] },
    values: ['issue'],
    slots: 'arrayOfAttachments',
  });

  private readonly lists = new Needed(this, () => ({
    ...listsCall(this.wizard, (lists) => this._onLists(lists)),
    failures: 'plain',
  }));

  /**
   * Code that reads the issue gets noIssue while nothing is chosen. The state itself stays unset
   * until then, because _onLists takes a set issue to mean that there is nothing left to restore.
   */
  private get issue() {
    return this.state.issue ?? noIssue;
  }

  componentDidMount() {
    super.componentDidMount();
    this.lists.load();
  }

  needs() {
    return [this.lists];
  }

  private _onLists(lists: Lists) {
    this.setState({ lists });
    // The lists are stored for new and reopened complaints alike. Past this line only a reopened
    // one without an issue goes on, so lists that arrive late don't overwrite a choice already
    // made or kept.
    if (!this.hasSaved || this.state.issue) return;
    const issue = savedIssue(lists, this.request.saved);
    this.setState({ issue });
    // The sub-type is looked for among the rows of the saved type, so it is missing when either of
    // the two has left the lists. The user is told, as a new choice is then needed.
    if (!issue.subType) this._showErrorDialog(false);
  }

  /** A saved type can't be changed, unless the lists say that it is no more. */
  private get isTypeLocked() {
    const { lists } = this.state;
    // Until the lists arrive nobody can tell whether the saved type still exists, so it stays
    // locked. Once they are in, a type that finds no row comes back undefined and the field opens
    // up.
    return this.hasSaved && (!lists || !!savedIssue(lists, this.request.saved).type);
  }

  /**
   * Lets the sub-type picker open only when it has rows to show. The lists are read from the state
   * after the wait, since that is where _onLists puts what ensure() may have fetched. Having no
   * type chosen and having a type without sub-types both end in the message at the type field.
   */
  private hasSubTypes = async () => {
    if (!(await this.lists.ensure())) return false;
    const isEmpty = !subTypesOf(this.state.lists ?? {}, this.issue.type).length;
    return this.passes([[isEmpty, Strings.err_msg_select_issue_type, issueFields.type]]);
  };

  /**
   * In each entry the first value is true when the check fails. Comments are asked for by the
   * sub-type's code: 21 or '21' both become the number 21 and make them mandatory, while a missing
   * sub-type becomes NaN and doesn't.
   */
  checks(): Check[] {
    const { type, subType, comments } = this.issue;
    return [
      [!type, Strings.err_msg_select_issue_type, issueFields.type],
      [!subType, Strings.err_msg_select_issue_sub_type, issueFields.subType],
      [needsComments(subType) && !comments, Strings.err_msg_enter_comments, issueFields.comments],
    ];
  }

  entries() {
    return this.enter({ issue: this.issue, complaintDescription: this.state.complaintDescription });
  }

  /**
   * Asks about the codes and the coordinates, so the place must already be among the request's
   * entries. A message in the answer means a duplicate: it is shown and goOn is never called.
   */
  private unlessDuplicate(goOn: () => void) {
    const { type, subType } = this.issue;
    const about = { IssueType: type?.Code, IssueSubType: subType?.Code, ...coordinatesOf(this.request.entries.place) };
    return checkForDuplicate(this, this.wizard.serviceCode, about, (duplicateMsg) =>
      duplicateMsg ? this._showErrorDialog(false, duplicateMsg) : goOn(),
    );
  }

  /**
   * A reopened complaint skips the check. A guest's is sent on unchecked here because
   * _apiCallSubmitNewDetails makes the check later; a signed-in customer's new complaint is
   * checked now and not again there.
   */
  goOn() {
    if (this.request.task || isGuest(this.request)) this.send();
    else this.unlessDuplicate(() => this.send());
  }

  /** A guest is told of a duplicate only after the one-time password. */
  _apiCallSubmitNewDetails() {
    // It has to be an arrow function: super keeps its meaning inside one, even when the duplicate
    // check calls it later.
    const submit = () => super._apiCallSubmitNewDetails();
    return isGuest(this.request) ? this.unlessDuplicate(submit) : submit();
  }

  /**
   * Picking the same type again leaves the issue as it is, while another type drops the sub-type
   * and the comments. Going from sub-type 21 to 23 keeps the comments; going to one that needs
   * none empties them.
   */
  private _renderIssue() {
    const { issue } = this;
    const { lists = {} } = this.state;
    return (
      <Section>
        <ListField
          field={issueFields.type}
          label={Strings.issue_type}
          isMandatory
          rows={typesIn(lists)}
          code={issue.type?.Code}
          disabled={this.isTypeLocked}
          mayOpen={() => this.lists.ensure()}
          onChange={(_, type) => this.setState({ issue: withType(issue, type) })}
        />
        <ListField
          field={issueFields.subType}
          label={Strings.issue_sub_type}
          isMandatory
          rows={subTypesOf(lists, issue.type)}
          code={issue.subType?.Code}
          mayOpen={this.hasSubTypes}
          onChange={(_, subType) => this.setState({ issue: withSubType(issue, subType) })}
        />
        {needsComments(issue.subType) && (
          <LabeledTextInput
            field={issueFields.comments}
            placeholder={Strings.comments}
            isMandatory
            maxLength={200}
            value={issue.comments}
            onTextChange={(comments) => this.setState({ issue: { ...issue, comments } })}
          />
        )}
      </Section>
    );
  }

  renderContent() {
    return (
      <>
        {this._renderIssue()}
        <Section title={Strings.upload_documents}>
          {this.renderDocuments()}
          <LabeledTextInput
            {...this.input('complaintDescription')}
            placeholder={Strings.complaint_description}
            isMultiline
            lines={4}
            maxLength={200}
          />
        </Section>
      </>
    );
  }
}
