import { Text, View } from 'react-native';

import { Form } from '../../app/Form';
import { textOf } from '../../app/JsonHelpers';
import { LocationHelper } from '../../app/LocationHelper';
import { delta, latLng, placeAt, type LatLng, type MapLocationState } from '../../app/mapLocation';
import { MyNavigation } from '../../app/MyNavigation';
import { Strings, type TextKey } from '../../app/Strings';
import { UserManager } from '../../app/UserManager';
import type { AttachmentSlot } from '../../app/attachments';
import type { Check } from '../../ui/checks';
import { AppButton } from '../../ui/components/buttons/AppButton';
import { DocumentSlots } from '../../ui/components/documents/DocumentSlots';
import { FieldLabel } from '../../ui/components/fields/FieldLabel';
import { LabeledTextInput } from '../../ui/components/fields/LabeledTextInput';
import { LocationField } from '../../ui/map/LocationField';
import { CommonStyles } from '../../ui/theme/CommonStyles';
import { documentParts } from '../common/documents';
import { keepIn } from '../common/keepIn';
import { Section } from '../common/Section';
import type { Row } from '../common/wizard';
import { stepState, WizardStep } from '../common/WizardStep';
import { PREPAID } from './codes';
import type { Entries } from './entries';
import { NewConnectionDataStore } from './NewConnectionDataStore';
import { connectionWizard } from './wizard';

/** What the Krooki says. Together they come with it and go with it. */
const noReading = {
  plotNumber: '',
  plotArea: '',
  krookiXcordinate: '',
  krookiYcordinate: '',
  KrookyNumber: '',
  curAddress: '',
};

type Field = keyof typeof noReading | 'wayNumber' | 'PlotSerialNumber' | 'landmarkValue';

const typed: [label: TextKey, field: Field][] = [
  ['way_number1', 'wayNumber'],
  ['plot_serial_number', 'PlotSerialNumber'],
  ['landmark', 'landmarkValue'],
];
const read: [label: TextKey, field: Field, isMandatory: boolean][] = [
  ['plot_number', 'plotNumber', false],
  ['plot_area', 'plotArea', false],
  ['krooky_number', 'KrookyNumber', true],
  ['krooky_xcordinate', 'krookiXcordinate', true],
  ['krooky_ycordinate', 'krookiYcordinate', true],
];

function pointOf(latitude: unknown, longitude: unknown): LatLng | undefined {
  const point = { latitude: Number(latitude), longitude: Number(longitude) };
  return point.latitude && point.longitude ? point : undefined;
}

const start = {
  ...stepState,
  ...noReading,
  ...placeAt(latLng, '', ''),
  wayNumber: '',
  PlotSerialNumber: '',
  landmarkValue: '',
  /** The customer types what the server could not read. */
  krookiEditable: false,
  /** The Krooki was changed since it was last read. */
  checkFirstattach: false,
};

/** Where the premise is. The server reads that from the Krooki; when it can't, the customer types it. */
export class ConnectionPremiseDetailsScreen extends WizardStep<Entries, typeof start> {
  state = start;

  readonly wizard = connectionWizard(this.params);
  readonly fileRules = { isAllowFiveMbDoc: true };
  readonly kept = keepIn(NewConnectionDataStore.buildingPremiseDetails, {
    texts: {
      wayNumber: ['wayNumber', 'WayNumber'],
      PlotSerialNumber: ['PlotSerialNumber', 'PlotSerialNumber'],
      landmarkValue: ['landmarkValue', 'Landmark'],
    },
    values: [
      'curLatLng',
      'curAddress',
      'countryCode',
      'plotNumber',
      'plotArea',
      'krookiXcordinate',
      'krookiYcordinate',
      'KrookyNumber',
      'krookiEditable',
    ],
    slots: 'arrayAttachmentss',
  });

  private lookUps = 0;

  componentDidMount() {
    super.componentDidMount();
    LocationHelper.initGeocoder();
    this.setState({}, () => {
      const { curLatLng, curAddress, krookiXcordinate } = this.state;
      this.moveTo(curLatLng);
      if (Number(krookiXcordinate) && !curAddress) this.lookUpAddress(curLatLng);
    });
  }

  _setAlreadySavedValuesForEditMode({ PlotNumber, PlotArea, KrookyNumber, Latitude, Longitude }: Row) {
    this.setState({
      plotNumber: textOf(PlotNumber),
      plotArea: textOf(PlotArea),
      KrookyNumber: textOf(KrookyNumber),
      krookiXcordinate: textOf(Latitude),
      krookiYcordinate: textOf(Longitude),
      curLatLng: pointOf(Latitude, Longitude) ?? latLng,
    });
  }

  private moveTo = (curLatLng: LatLng) => this.setState({ curLatLng, region: { ...curLatLng, ...delta } });

  private lookUpAddress({ latitude, longitude }: LatLng) {
    const turn = ++this.lookUps;
    const take = (curAddress: string, countryCode: string) => {
      if (turn === this.lookUps) this.setState({ curAddress, countryCode });
    };
    LocationHelper.getAddressFromLatLng(latitude, longitude, take, () => {});
  }

  _onDocumentPicked(slots: AttachmentSlot[]) {
    super._onDocumentPicked(slots);
    this.setState({ checkFirstattach: true });
  }

  _onDocumentRemoved(slots: AttachmentSlot[], token?: string) {
    super._onDocumentRemoved(slots, token);
    this.lookUps++;
    this.setState({ ...noReading, krookiEditable: false, checkFirstattach: true });
  }

  _onUpload = () => {
    const isRead = !!this.request.task && !this.state.checkFirstattach;
    if (this.passes([...this.documentChecks(), [isRead, Strings.upload_document_right]]))
      this._apiCallCheckKrookiDocument();
  };

  _apiCallCheckKrookiDocument() {
    this.callServer({
      operation: 'CHECK_KROOKI_DOCUMENT',
      form: new Form()
        .text('SourceType', 'Mobile')
        .and(documentParts(this.state.arrayAttachments.map((slot) => ({ ...slot, id: 'GetRedaviDoc' })))),
      offline: 'silent',
      failures: 'plain',
      failed: 'silent',
      onSuccess: (reading) => {
        this.setState({ checkFirstattach: false });
        if (Number(reading.isSuccess) !== 0) return this.takeReading(reading);
        this.setState({ krookiEditable: true });
        this._showErrorDialog(false, UserManager.isLangRTL() ? reading.errorMsgAR : reading.errorMsgEN);
      },
    });
  }

  private takeReading({ latitude, longitude, PlotNumber, Area, KrookyNumber }: Row) {
    const point = pointOf(latitude, longitude);
    if (!point) return this._showErrorDialog(false, Strings.err_msg_some_error_occurred);
    this.setState({
      plotNumber: textOf(PlotNumber),
      plotArea: textOf(Area),
      KrookyNumber: textOf(KrookyNumber),
      krookiXcordinate: String(latitude),
      krookiYcordinate: String(longitude),
      krookiEditable: false,
    });
    this.moveTo(point);
    this.lookUpAddress(point);
  }

  _openMap = () => {
    const { region, curLatLng, curAddress, countryCode } = this.state;
    MyNavigation.goToFullMapScreen(this.caller, { region, curLatLng, curAddress, countryCode }, this._onReturnData);
  };

  _onReturnData = ({ region, curLatLng, curAddress, countryCode }: MapLocationState) => {
    this.lookUps++;
    this.setState({
      region,
      curLatLng,
      curAddress,
      countryCode,
      krookiXcordinate: String(curLatLng.latitude),
      krookiYcordinate: String(curLatLng.longitude),
    });
  };

  get isPrepaid() {
    return this.request.entries.ServiceType == PREPAID;
  }

  checks(): Check[] {
    const { state, fields } = this;
    const { krookiEditable, curAddress } = state;
    return [
      ...this.documentChecks(),
      [!krookiEditable && !state.krookiXcordinate && !state.krookiYcordinate, Strings.upload_first],
      [
        !curAddress || curAddress === Strings.address_not_available,
        Strings.err_msg_select_current_location,
        fields.curAddress,
      ],
      [state.countryCode !== 'OM', Strings.err_msg_please_select_a_region_inside_oman, fields.curAddress],
      ...read.map(([, name, isMandatory]): Check => [
        krookiEditable && isMandatory && !state[name],
        Strings.err_msg_fileds_madnatory,
        fields[name],
      ]),
    ];
  }

  goOn() {
    if (this.isPrepaid) this._apiCallIsRegionPrepaidEnabled();
    else this.openNext();
  }

  _apiCallIsRegionPrepaidEnabled() {
    const { latitude, longitude } = this.state.curLatLng;
    this.callServer({
      operation: 'IS_REGION_PREPAID_ENABLED',
      form: new Form()
        .text('XCoordinate', latitude)
        .text('YCoordinate', longitude)
        .text('LangCode', UserManager.languageCode),
      offline: 'silent',
      failures: 'plain',
      failed: 'silent',
      onSuccess: ({ status, ErrorMsg }) => {
        if (Number(status) === 1) this.openNext();
        else this._showErrorDialog(false, ErrorMsg);
      },
    });
  }

  entries() {
    const { state } = this;
    return this.enter({
      WayNumber: state.wayNumber,
      PlotSerialNumber: state.PlotSerialNumber,
      PlotNumber: state.plotNumber,
      PlotArea: state.plotArea,
      Landmark: state.landmarkValue,
      Latitude: state.curLatLng.latitude,
      Longitude: state.curLatLng.longitude,
      MeterNumber: '',
      SubArea: '',
      SubAreaID: '',
      PlotType: '',
      Arrayattachmentsend: state.arrayAttachments,
      KrookyNumber: state.KrookyNumber,
    });
  }

  private renderField = ([label, field, isMandatory]: [TextKey, Field, boolean?], editable = true) => (
    <LabeledTextInput
      key={field}
      placeholder={Strings[label]}
      isMandatory={isMandatory && editable}
      editable={editable}
      maxLength={60}
      {...this.input(field)}
    />
  );

  renderContent() {
    const { region, curLatLng, curAddress, krookiEditable } = this.state;
    return (
      <>
        <Section>
          <DocumentSlots {...this.slots} oneDocument oncheckdocument />
          <AppButton btnText={Strings.upload} btnClickEvent={this._onUpload} />
        </Section>
        <Section>
          <LocationField
            field={this.fields.curAddress}
            region={region}
            curLatLng={curLatLng}
            curAddress={curAddress}
            disabled={!krookiEditable}
            onPress={this._openMap}
          />
          <View>
            <FieldLabel text={Strings.location} isMandatory />
            <Text style={CommonStyles.normalText}>{curAddress}</Text>
          </View>
          {typed.map((field) => this.renderField(field))}
          {read.map((field) => this.renderField(field, krookiEditable))}
        </Section>
      </>
    );
  }
}
