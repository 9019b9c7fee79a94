import { Form } from '@/app/server/Form';
import { Strings } from '@/app/texts/Strings';
import { addAccountRequest, refusalOfAccount, type AccountFormValues } from '@/shared/accounts/addAccountRequest';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { SheetHeader } from '@/ui/components/dialogs/SheetHeader';
import { FormScrollView } from '@/ui/components/fields/FormScrollView';
import { Needed } from '@/ui/screen/Needed';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { toldAtTap } from '@/ui/screen/serverCall';
import { SheetFrame } from '@/ui/screen/SheetFrame';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import {
  entryChecks,
  formValues,
  newGroupCheck,
  shownValues,
  withChange,
  type Entries,
  type Setting,
} from './accountEntries';
import { AccountFields } from './AccountFields';
import { DataSecurityOtpDialog } from './DataSecurityOtpDialog';
import { handOverToOtp, holderOf, holderOtpForm, type Holder } from './holderConsent';
import { userTypesCall, type UserTypes } from './userTypes';

const onConsentRoad = { ...toldAtTap, repeat: 'after reply' } as const;

type Props = Setting & {
  isVisible: boolean;
  onUserTypes: (types: UserTypes) => void;
  onSaved: (values: AccountFormValues) => void;
  onBackdropPress: () => void;
};

type State = {
  entries: Entries;
  /** While the customer is asked whether the code shall go to them. */
  holder?: Holder;
};

/** Adds an account to a group, or edits one. It takes the props of its screen, and a key for each account. */
export class AccountFormDialog extends Screen<object, State, Props> {
  state: State & typeof dialogState = { ...dialogState, entries: {} };

  private readonly userTypes = new Needed(this, () => !!this.props.userTypes || userTypesCall(this.props.onUserTypes));

  private get shown() {
    return shownValues(this.state.entries, this.props);
  }

  private get values() {
    return formValues(this.shown, this.props);
  }

  _onChange = (change: Entries) =>
    this.setState(({ entries }) => ({ entries: withChange(entries, change, this.props) }));

  _onClose = () => {
    this.props.onBackdropPress();
    this.setState({ entries: {} });
  };

  _onSubmit = async () => {
    if (!this.passes(entryChecks(this.shown, this.props))) return;
    if (this.props.account) return this._onUpdate();
    // Nothing is added before the server has said whether the holder has to agree.
    if (!(await this.userTypes.ensure())) return;
    if (this.props.userTypes?.needsConsent) this._apiCallGetCustomerInfoService();
    else this._onUpdate();
  };

  _onUpdate() {
    const { values, props } = this;
    if (!this.passes([newGroupCheck(values, props)])) return;
    this.callServer({
      operation: props.account ? 'EDIT_ACCOUNT_IN_GROUP' : 'ADD_ACCOUNT_IN_GROUP',
      form: addAccountRequest(values, props.user.userId),
      about: values.newAccountNo,
      failures: 'plain',
      onSuccess: (saved) => {
        const refusal = refusalOfAccount(saved ?? {});
        if (refusal) return this._showErrorDialog(false, refusal);
        props.onSaved(values);
        this.setState({ entries: {} });
      },
    });
  }

  _apiCallGetCustomerInfoService() {
    const { values } = this;
    this.callServer({
      operation: 'GET_CUSTOMER_INFO_SERVICE',
      form: new Form().text('accountNumber', values.newAccountNo).text('islegacy', '0'),
      ...onConsentRoad,
      onSuccess: (record) => {
        if (!record) this._showErrorDialog(false);
        else if (this.passes([newGroupCheck(values, this.props)])) this.setState({ holder: holderOf(record) });
      },
    });
  }

  _apiCallSendOTP = (holder: Holder) => {
    this.setState({ holder: undefined });
    this.callServer({
      operation: 'SEND_OTP_FOR_DATA_SECURITY',
      form: holderOtpForm(holder),
      ...onConsentRoad,
      onSuccess: () => {
        handOverToOtp(this.caller, holder, this.values, this.state.entries);
      },
    });
  };

  render() {
    const { isVisible, account, onBackdropPress } = this.props;
    const title = account ? Strings.edit_account : Strings.add_account;
    return (
      <SheetFrame
        screen={this}
        state={this.state}
        isVisible={isVisible}
        label={title}
        onBackdropPress={onBackdropPress}
      >
        <SheetHeader title={title} onClose={this._onClose} />
        <FormScrollView>
          <AccountFields
            shown={this.shown}
            setting={this.props}
            onChange={this._onChange}
            ensureUserTypes={() => this.userTypes.ensure()}
            passes={(checks) => this.passes(checks)}
          />
        </FormScrollView>
        <RippleButton btnText={Strings.submit} btnClickEvent={this._onSubmit} customStyle={styles.submit} />
        <DataSecurityOtpDialog
          holder={this.state.holder}
          onYesClick={this._apiCallSendOTP}
          onCancelClick={() => this.setState({ holder: undefined })}
        />
      </SheetFrame>
    );
  }
}

const styles = createStyles(() => ({ submit: { flexShrink: 0, marginBottom: rem(20) } }));
