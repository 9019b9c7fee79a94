import { Pressable, View } from 'react-native';

import formatDate, { DISPLAY_DATE_FORMAT } from '@/app/helpers/DateFormatter';
import { MyNavigation, type ParamsOf } from '@/app/navigation/MyNavigation';
import type { SmrHistoryRow } from '@/app/replies/readings';
import { Form } from '@/app/server/Form';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { Strings } from '@/app/texts/Strings';
import { FactGrid } from '@/readings/FactGrid';
import { IconButton } from '@/ui/components/buttons/IconButton';
import { rippling } from '@/ui/components/buttons/rippling';
import { EmptyStateMessage } from '@/ui/components/content/EmptyStateMessage';
import { Text } from '@/ui/components/Text';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { toldAtTap } from '@/ui/screen/serverCall';
import { colorLightestGrey, colorMainBlue, colorMainWhite, colorRippleBlueLight } from '@/ui/theme/Colors';
import { CommonStyles } from '@/ui/theme/CommonStyles';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { SmrAccountHeader } from './SmrAccountHeader';
import { SmrDetailsSheet, statusOf, type SmrInfo } from './SmrDetailsSheet';
import { SmrNoteDialog, SmrNotePreference } from './SmrNoteDialog';

const ROWS_SHOWN = 6;

const start = {
  ...dialogState,
  /** The newest first; missing while they are on their way. */
  arrayReadingHistory: undefined as SmrHistoryRow[] | undefined,
  isSmrDialogVisible: false,
  /** The reading whose details are open. */
  smrInfo: undefined as SmrInfo | undefined,
};

/** The customer's last readings, and the way to a new one. A reading that was sent back only passes through. */
export class SelfMeterReadingInfoScreen extends Screen<ParamsOf<'SelfMeterReadingInfoScreen'>, typeof start> {
  state = start;

  componentDidMount() {
    AttachmentsTemps.resetAllData();
    if (this.params.isEditMode) {
      this._onFocus(() => MyNavigation.gobacktoMaHome(this.caller, 1));
      this._goToAddSmrScreen();
    }
    this._apiCallSMRHistoryget();
  }

  async _apiCallSMRHistoryget() {
    let rows: SmrHistoryRow[] = [];
    await this.callServer({
      operation: 'GET_HISTORY_SMR_NEW',
      offline: 'silent',
      // Its dialogs would lie over the correction.
      ...(this.params.isEditMode && { loading: 'none', failures: 'quiet', expired: 'silent' }),
      onSuccess: (data) => (rows = Array.isArray(data) ? data : []),
    });
    this.setState({ arrayReadingHistory: rows.slice(-ROWS_SHOWN).reverse() });
  }

  _apiCallGetSmrDocument(row: SmrHistoryRow) {
    this.callServer({
      operation: 'GET_SMR_DOCUMENT',
      form: new Form().text('ProcessId', row.ProcessId).text('Token', row.token),
      latest: 'photo',
      ...toldAtTap,
      onSuccess: (SMRImagePath) => this.setState({ smrInfo: { row, SMRImagePath } }),
    });
  }

  _onImageClick = (imageData: string) =>
    this.closeThen({ smrInfo: undefined }, () => MyNavigation.goToMyImageEnlargedScreen(this.caller, imageData));

  _decideSelfMeterPopUpDontShowChecked = async () => {
    if (await SmrNotePreference.isDontShowChecked()) this._goToAddSmrScreen();
    else this.setState({ isSmrDialogVisible: true });
  };

  _onNoteRead = (isChecked: boolean) => {
    if (isChecked) SmrNotePreference.setDontShowAgainChecked();
    this.closeThen({ isSmrDialogVisible: false }, this._goToAddSmrScreen);
  };

  _goToAddSmrScreen = () => {
    const { selectedAccountObj, isEditMode, item, sendBackItem } = this.params;
    const newest = this.state.arrayReadingHistory?.[0];
    MyNavigation.goToSelfMeterReadingAddScreen(this.caller, selectedAccountObj, newest, isEditMode, item, sendBackItem);
  };

  renderRow = (row: SmrHistoryRow, position: number) => (
    <Pressable
      key={row.ID ?? position}
      role="button"
      onPress={() => this._apiCallGetSmrDocument(row)}
      {...rippling({ color: colorRippleBlueLight }, styles.row, styles.pressed)}
    >
      <FactGrid
        columns={3}
        facts={[
          ['account_number', row.AccountNumber],
          ['request_no', row.ServiceRequestNO],
          ['group_name', row.GroupName],
          ['reading_date', formatDate(row.ReadingDate, DISPLAY_DATE_FORMAT)],
          ['status', statusOf(row)],
        ]}
      />
    </Pressable>
  );

  render() {
    const { arrayReadingHistory, isSmrDialogVisible, smrInfo } = this.state;
    return (
      <ScreenFrame
        screen={this}
        state={this.state}
        title={Strings.self_meter_read}
        background={colorLightestGrey}
        footer={
          <View style={styles.footer}>
            <IconButton
              iconName="ios-add-circle-outline"
              btnText={Strings.add_self_meter_read}
              btnClickEvent={this._decideSelfMeterPopUpDontShowChecked}
              backgroundColor={colorMainBlue}
              customWidth={rem(190)}
              marginTop={0}
            />
          </View>
        }
        dialogs={
          <>
            <SmrNoteDialog
              isVisible={isSmrDialogVisible}
              onOkClick={this._onNoteRead}
              onBackdropPress={() => this.setState({ isSmrDialogVisible: false })}
            />
            <SmrDetailsSheet
              isVisible={!!smrInfo}
              smrInfo={smrInfo}
              onImageClick={this._onImageClick}
              onBackdropPress={() => this.setState({ smrInfo: undefined })}
            />
          </>
        }
      >
        <SmrAccountHeader selectedAccountObj={this.params.selectedAccountObj} />
        <View style={styles.list}>
          <Text role="heading" aria-level={2} style={CommonStyles.semiBoldText}>
            {Strings.self_meter_reading_history.toUpperCase()}
          </Text>
          {arrayReadingHistory?.map(this.renderRow)}
          {arrayReadingHistory?.length === 0 && <EmptyStateMessage msg={Strings.msg_empty_smr_entries} />}
        </View>
      </ScreenFrame>
    );
  }
}

const styles = createStyles(() => ({
  list: { gap: rem(10), paddingTop: rem(7), paddingHorizontal: rem(15) },
  row: {
    paddingVertical: rem(10),
    paddingStart: rem(10),
    borderStartWidth: rem(4),
    borderRadius: rem(5),
    borderColor: colorMainBlue,
    backgroundColor: colorMainWhite,
  },
  pressed: { backgroundColor: colorRippleBlueLight },
  footer: { flexDirection: 'row', paddingHorizontal: rem(15), paddingVertical: rem(8) },
}));
