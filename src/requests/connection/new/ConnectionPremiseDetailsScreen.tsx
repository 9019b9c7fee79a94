/*
 * Records where the premise is: the site plan, the place on the map, and the details of the plot.
 * Place and plot values live in one site object, which the plan reader, the map field and the plot
 * inputs all replace through the same handler. Going on runs in stages: the general checks, for
 * prepaid service a question to the server about the region, and last the checks on typed plot
 * details. In the meter replacement mode the step shows fewer fields and opens nothing after it.
 */
import { pointOf, type LatLng } from '@/app/device/mapLocation';
import { isSame, isSet } from '@/app/helpers/JsonHelpers';
import type { SavedRequest } from '@/app/replies/savedRequest';
import { PREPAID } from '@/app/tables/accountCodes';
import { MODES } from '@/app/tables/modes';
import { Strings } from '@/app/texts/Strings';
import { coordinatesOf } from '@/requests/common/fields/place';
import { PlaceField } from '@/requests/common/fields/PlaceField';
import { PlotInput } from '@/requests/common/fields/PlotInput';
import {
  noSite,
  plotPlaceChecks,
  savedSite,
  typedPlotChecks,
  withPickedPlace,
  type Site,
} from '@/requests/common/fields/site';
import { SitePlanReader } from '@/requests/common/fields/SitePlanReader';
import { keepIn } from '@/requests/common/keepIn';
import { stepState, WizardStep } from '@/requests/common/steps/WizardStep';
import { prepaidRegionCall } from '@/shared/accounts/accountCalls';
import { Section } from '@/ui/components/content/Section';
import { LabeledTextInput } from '@/ui/components/fields/LabeledTextInput';
import type { Check } from '@/ui/forms/checks';

import type { Entries } from './entries';
import { NewConnectionDataStore } from './NewConnectionDataStore';
import { connectionWizard, type StepParams } from './wizard';

/**
 * The site starts as the shared noSite value, so changes must replace it with a new object and not
 * alter it in place.
 */
const start = { ...stepState, site: noSite, wayNumber: '', PlotSerialNumber: '', landmarkValue: '' };

/** Where the premise is. The server reads that from the Krooki; when it can't, the customer types it. */
export class ConnectionPremiseDetailsScreen extends WizardStep<Entries, typeof start, StepParams> {
  state = start;

  readonly wizard = connectionWizard(this.params);
  /** The early form of a meter replacement borrows this step for the map and the plot, and ends here. */
  readonly isDraft = this.params.mode === MODES.MODE_METER_REPLACEMENT;
  readonly fileRules = { isAllowFiveMbDoc: true };
  readonly kept = keepIn(NewConnectionDataStore.buildingPremiseDetails, {
    texts: {
      wayNumber: ['wayNumber', 'WayNumber'],
      PlotSerialNumber: ['PlotSerialNumber', 'PlotSerialNumber'],
      landmarkValue: ['landmarkValue', 'Landmark'],
    },
    values: ['site'],
    slots: 'arrayAttachmentss',
  });

  _setAlreadySavedValuesForEditMode(saved: SavedRequest) {
    // The saved request names the coordinates Latitude and Longitude, while they are given to
    // savedSite() as X and Y. They stand after the spread so that they win over fields of the same
    // name in the saved request.
    const { Latitude: XCoordinate, Longitude: YCoordinate } = saved;
    this.setState({ site: savedSite({ ...saved, XCoordinate, YCoordinate }) });
  }

  /**
   * Expects the whole site; a caller that passed only the changed part would lose the rest.
   */
  _onSiteChange = (site: Site) => this.setState({ site });

  /**
   * Leaves out the checks on typed plot details, which openNext() makes once the region has been
   * settled.
   */
  checks(): Check[] {
    return [...this.documentChecks(), ...plotPlaceChecks(this.state.site)];
  }

  goOn() {
    if (this.isDraft) return;
    // The region is asked about only for prepaid service with a usable point. Another service
    // type, or a place that gives no point, goes directly to openNext().
    const point = pointOf(this.state.site.place);
    if (isSame(this.request.entries.ServiceType, PREPAID) && point) this._apiCallIsRegionPrepaidEnabled(point);
    else this.openNext();
  }

  /** What was typed in place of an unread plan is judged last, after the region. */
  openNext() {
    // Both ways on, with and without the region call, lead through here, so the typed details
    // can't be skipped. If they fail, the next step stays closed.
    if (this.passes(typedPlotChecks(this.state.site))) super.openNext();
  }

  _apiCallIsRegionPrepaidEnabled({ latitude, longitude }: LatLng) {
    this.callServer({
      ...prepaidRegionCall(latitude, longitude),
      latest: 'region',
      failed: 'some error',
      // A set status opens the next step. Otherwise the server's own message is shown and the
      // customer stays, free to pick another place or go back and change the service type.
      onSuccess: ({ status, ErrorMsg }) => {
        if (isSet(status)) this.openNext();
        else this._showErrorDialog(false, ErrorMsg);
      },
    });
  }

  /**
   * The plot number, area and plan number are taken from the site, whereas the way, serial number
   * and landmark are plain text fields of the state.
   */
  entries() {
    const { state } = this;
    const { site } = state;
    return this.enter({
      WayNumber: state.wayNumber,
      PlotSerialNumber: state.PlotSerialNumber,
      PlotNumber: site.plotNumber,
      PlotArea: site.plotArea,
      Landmark: state.landmarkValue,
      ...coordinatesOf(site.place, this.request.saved),
      MeterNumber: '',
      SubArea: '',
      SubAreaID: '',
      PlotType: '',
      Arrayattachmentsend: state.arrayAttachments,
      KrookyNumber: site.krookiNumber,
    });
  }

  renderContent() {
    const { site } = this.state;
    // Bundles the site with its handler, so that the reader and each plot input edit the same
    // object. In the map field a change swaps the place alone, while a pick goes through
    // withPickedPlace(), which works on the whole site.
    const plan = { value: site, onChange: this._onSiteChange };
    return (
      <>
        <Section>
          <SitePlanReader {...this.slots} {...plan} isEdit={!!this.request.task} />
        </Section>
        <Section>
          <PlaceField
            screen={this}
            label={Strings.location}
            value={site.place}
            locked={!site.krookiEditable}
            onChange={(place) => this._onSiteChange({ ...site, place })}
            onPick={(place) => this._onSiteChange(withPickedPlace(site, place))}
          />
          {!this.isDraft && (
            <>
              <LabeledTextInput placeholder={Strings.way_number1} maxLength={60} {...this.input('wayNumber')} />
              <LabeledTextInput
                placeholder={Strings.plot_serial_number}
                maxLength={60}
                {...this.input('PlotSerialNumber')}
              />
              <LabeledTextInput placeholder={Strings.landmark} maxLength={60} {...this.input('landmarkValue')} />
            </>
          )}
          <PlotInput name="plotNumber" {...plan} />
          <PlotInput name="plotArea" {...plan} />
          {!this.isDraft && (
            <>
              <PlotInput name="krookiNumber" {...plan} />
              <PlotInput name="xCoordinate" {...plan} />
              <PlotInput name="yCoordinate" {...plan} />
            </>
          )}
        </Section>
      </>
    );
  }
}
