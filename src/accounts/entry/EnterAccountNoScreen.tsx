import { createRef, type ReactNode } from 'react';

import { namesAnother } from '@/app/helpers/accountNumbers';
import { isSet } from '@/app/helpers/JsonHelpers';
import { MyNavigation, type ParamsOf } from '@/app/navigation/MyNavigation';
import type { AccountRow } from '@/app/replies/accounts';
import type { PanelData, Permission } from '@/app/replies/requests';
import { MODES } from '@/app/tables/modes';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import { Strings } from '@/app/texts/Strings';
import { ownAccountOf } from '@/requests/common/accountValues';
import { neededAccounts, serviceStatusForm } from '@/shared/accounts/accountCalls';
import { AccountNumberField } from '@/shared/accounts/AccountNumberField';
import { AccountSearchField } from '@/shared/accounts/AccountSearchField';
import { lookUpTyped, PREPAID_SERVICE } from '@/shared/bills/accountLookup';
import { savedRequestForm } from '@/shared/tasks/savedRequestForm';
import type { SuggestionList } from '@/ui/components/fields/SuggestionField';
import { Needed } from '@/ui/screen/Needed';
import { dialogState, Screen, type DialogState, type ScreenProps } from '@/ui/screen/Screen';
import { onlyRefusals } from '@/ui/screen/serverCall';

import { AccountEntryPage } from './AccountEntryPage';

type Params = Partial<ParamsOf<'EnterAccountNoScreen'>>;

type State = {
  /** The number that is typed to pay its bill. */
  accountId: string;
  arrayAccounts: AccountRow[];
  /** The account whose meter is read, and what stands in the box in its place while another is searched. */
  selectedAccountObj: AccountRow | undefined;
  typedAccount: string | undefined;
  /** The reading that was sent back. */
  panelData: PanelData | undefined;
  /** A call of the select mode is under way. */
  isBusy: boolean;
};

const firstState: State & DialogState = {
  ...dialogState,
  accountId: '',
  arrayAccounts: [],
  selectedAccountObj: undefined,
  typedAccount: undefined,
  panelData: undefined,
  isBusy: false,
};

/** Anybody types an account's number to pay it; or a customer picks an account of his own to read its meter. */
export class EnterAccountNoScreen extends Screen<Params, State> {
  state = firstState;

  private readonly accountList = createRef<SuggestionList>();

  private readonly accounts = neededAccounts(
    this,
    (arrayAccounts) => this.setState({ arrayAccounts }),
    () => ({ ...this.manner, isHelpful: !this.isSelectMode }),
  );

  private readonly savedReading = new Needed(this, () => ({
    operation: 'GET_PANNEL_DATE',
    form: savedRequestForm(SERVICE_CODES.selfMeterReading, this.params.item?.ProcessId),
    offline: 'silent',
    ...this.manner,
    isWhole: (panelData) => !!this.accountOf(panelData),
    onSuccess: (panelData) => {
      this.setState({ panelData });
      this.pick(this.accountOf(panelData));
    },
  }));

  componentDidMount() {
    this._apiCallGetUserAccountsInfo();
  }

  /** Opened again from a screen above it, the screen begins anew: the mode may be the other one. */
  componentDidUpdate({ route }: ScreenProps<Params>) {
    if (route.params !== this.props.route.params) this.setState(firstState, () => this._apiCallGetUserAccountsInfo());
  }

  private get isSelectMode() {
    return this.params.mode === MODES.MODE_SELECT_ACCOUNT_NO;
  }

  private get isEditMode() {
    return !!this.params.isEditMode;
  }

  _onSuggestionClick = (row: AccountRow) => {
    if (row.Servicetype !== PREPAID_SERVICE) return this._apiCallCheckServiceStatus(row);
    this.accountList.current?.open();
    this._showErrorDialog(false, Strings.prepaid_not_valid);
  };

  private pick(selectedAccountObj?: AccountRow) {
    this.setState({ selectedAccountObj });
    if (!selectedAccountObj) this.accountList.current?.open();
  }

  _onSubmit = () => lookUpTyped(this, this.accounts, 'typed', Strings.err_msg_enter_account_no);

  /** Needs the accounts, and then the reading that is found among them. */
  _onContinue = async () => {
    if (this.state.isBusy || !(await this.accounts.ensure())) return;
    if (this.isEditMode && !(await this.savedReading.ensure())) return;
    const { arrayAccounts, selectedAccountObj, typedAccount, panelData } = this.state;
    if (!selectedAccountObj || namesAnother(arrayAccounts, selectedAccountObj, typedAccount))
      return this._showError(Strings.err_msg_select_account_number, this.fields.selectedAccountObj);
    const task = this.isEditMode ? this.params.item : undefined;
    MyNavigation.goToSelfMeterReadingInfoScreen(this.caller, selectedAccountObj, this.isEditMode, panelData, task);
  };

  /** One call at a time counts. The select mode shows a spinner in place of the loading dialog. */
  private get manner() {
    return { latest: 'entry', loading: this.isSelectMode ? 'none' : 'dialog' } as const;
  }

  private async whileBusy<Result>(work: () => Promise<Result>) {
    const isNewest = this.replaceEarlier('busy');
    this.setState({ isBusy: this.isSelectMode });
    const result = await work();
    if (isNewest()) this.setState({ isBusy: false });
    return result;
  }

  _apiCallGetUserAccountsInfo() {
    this.savedReading.hasCome = false;
    this.whileBusy(async () => {
      if (!(await this.accounts.load())) return;
      this.accountList.current?.open();
      if (!this.isEditMode) return;
      await this.drawn();
      await this.savedReading.load();
    });
  }

  /** A reading has a name of its own for the old number. */
  private accountOf({ ResultData }: PanelData) {
    const { AccountNumber, LegacyID, LegacyAccountNo } = ResultData ?? {};
    return ownAccountOf({ AccountNumber, LegacyID: LegacyID || LegacyAccountNo }, this.state.arrayAccounts);
  }

  /** A pick falls when the server says no. Where no answer comes, the reading itself will be judged there. */
  _apiCallCheckServiceStatus(row: AccountRow) {
    this.pick(row);
    return this.whileBusy(() =>
      this.callServer({
        ...this.manner,
        operation: 'CHECK_SERVICE_STATUS',
        form: serviceStatusForm(SERVICE_CODES.selfMeterReading, row),
        ...onlyRefusals,
        onSuccess: (answer: Permission | null) => {
          if (!answer) return this._showErrorDialog(false);
          if (isSet(answer.status)) return;
          this.pick();
          this._showErrorDialog(false, Strings.meter_reading_err3);
        },
      }),
    );
  }

  _renderAccountBox(): ReactNode {
    const { arrayAccounts: accounts, selectedAccountObj } = this.state;
    const field = { label: Strings.account_id_account_no, hidesLabel: true, accounts, list: this.accountList };
    return this.isSelectMode ? (
      <AccountSearchField
        {...field}
        field={this.fields.selectedAccountObj}
        chosen={selectedAccountObj}
        editable={!this.isEditMode}
        needs={this.accounts}
        onSearch={(typedAccount) => this.setState({ typedAccount })}
        onSelect={this._onSuggestionClick}
      />
    ) : (
      <AccountNumberField {...field} {...this.input('accountId')} maxLength={80} most={6} />
    );
  }

  render() {
    const { isSelectMode, state } = this;
    return (
      <AccountEntryPage
        screen={this}
        state={state}
        isForReading={isSelectMode}
        today={state.arrayAccounts[0]?.CurrentDay}
        isBusy={state.isBusy}
        btnText={isSelectMode ? Strings.continue : Strings.submit}
        onSubmit={isSelectMode ? this._onContinue : this._onSubmit}
      >
        {this._renderAccountBox()}
      </AccountEntryPage>
    );
  }
}
