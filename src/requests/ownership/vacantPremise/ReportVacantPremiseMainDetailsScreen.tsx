import { formatTimeByOffset, getTodayDate, SERVER_DATE_FORMAT } from '@/app/helpers/DateFormatter';
import { isSame, textOf } from '@/app/helpers/JsonHelpers';
import type { Lists } from '@/app/replies/lists';
import type { SavedRequest } from '@/app/replies/savedRequest';
import { Strings } from '@/app/texts/Strings';
import { ListField } from '@/requests/common/fields/ListField';
import { findRow, rowName } from '@/requests/common/listRows';
import { AccountStep, accountStepState } from '@/requests/common/steps/AccountStep';
import { RadioQuestion } from '@/ui/components/fields/RadioQuestion';
import type { Check } from '@/ui/forms/checks';

import { vacantPremise, type Entries } from './wizard';

const CODE_VACANT_PREMISE = '309';
const CODE_TEMPORARY_DISCONNECTION = '310';
/** Listed by the server, but never offered. */
const CODE_MOVE_OUT = '755';

const SERVICE_TYPES = 'Service Type SimpleSelection';
const LENGTHS = 'Length Of Vacency';

const start = { ...accountStepState, serviceType: CODE_VACANT_PREMISE, lengthOfVacancy: '', moveOutDate: '' };

export class ReportVacantPremiseMainDetailsScreen extends AccountStep<Entries, typeof start> {
  state = { ...start, moveOutDate: getTodayDate(SERVER_DATE_FORMAT) };

  readonly wizard = vacantPremise;

  areListsWhole(lists: Lists) {
    return Array.isArray(lists[SERVICE_TYPES]) && !!lists[LENGTHS]?.length;
  }

  private get serviceTypes() {
    return (this.request.lists[SERVICE_TYPES] ?? []).filter(({ Code }) => !isSame(Code, CODE_MOVE_OUT));
  }

  /** The first of the list, until another one is chosen. */
  private get length() {
    const lengths = this.request.lists[LENGTHS];
    return findRow(lengths, this.state.lengthOfVacancy) ?? lengths?.[0];
  }

  private get asksLength() {
    return this.state.serviceType === CODE_TEMPORARY_DISCONNECTION;
  }

  _setAlreadySavedValuesForEditMode(saved: SavedRequest) {
    super._setAlreadySavedValuesForEditMode(saved);
    this.setState({
      serviceType: textOf(saved.TypeOfService),
      lengthOfVacancy: textOf(saved.LengthOfVacency),
      moveOutDate: formatTimeByOffset(saved.MoveOutDate, SERVER_DATE_FORMAT),
    });
  }

  checks(): Check[] {
    const { serviceTypes } = this;
    const lacksType = !!serviceTypes.length && !findRow(serviceTypes, this.state.serviceType);
    return [
      ...this.numberChecks(),
      [lacksType, Strings.err_msg_select_service_type, this.fields.serviceType],
      ...this.accountChecks(),
    ];
  }

  entries() {
    const { serviceType, moveOutDate } = this.state;
    return this.enter({
      serviceType,
      moveOutDate,
      selectedLengthOfVacancies: this.asksLength ? this.length?.Code : '',
    });
  }

  renderAccount() {
    const { serviceTypes } = this;
    return (
      <>
        {serviceTypes.length > 0 && (
          <RadioQuestion
            field={this.fields.serviceType}
            label={Strings.service_type}
            isMandatory
            answers={serviceTypes.map((row) => [String(row.Code), rowName(row) ?? ''])}
            value={this.state.serviceType}
            onChange={(serviceType) => this.setState({ serviceType })}
          />
        )}
        {super.renderAccount()}
        {this.asksLength && (
          <ListField
            label={Strings.length_of_vacancy_months}
            isMandatory
            {...this.list(LENGTHS)}
            code={this.length?.Code}
            onChange={(lengthOfVacancy) => this.setState({ lengthOfVacancy })}
          />
        )}
      </>
    );
  }
}
