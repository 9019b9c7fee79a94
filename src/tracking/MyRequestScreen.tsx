/*
 * Loads the customer's requests once, pages through them ten at a time, narrows them by service,
 * number or dates, and opens the document of a row. The full reply stays in arrayOfMyRequests, and
 * what the list draws is arrayOfRequestsTemp, which is set through _showFirst while paging and
 * through _showAll once a filter is used. The service and date filters also leave their result in
 * arrayOfFilteredData, from which the next filter starts. Service names load separately, so the
 * list can appear without them.
 */
import { CommonActions } from '@react-navigation/native';
import dayjs from 'dayjs';
import { FlatList, View } from 'react-native';

import { formatTimeByOffset } from '@/app/helpers/DateFormatter';
import { isRealText } from '@/app/helpers/JsonHelpers';
import { MyNavigation, type ParamsOf } from '@/app/navigation/MyNavigation';
import type { MyRequestRow, RequestDocument, ServiceNameRow } from '@/app/replies/tracking';
import { Form } from '@/app/server/Form';
import { AttachmentsTemps } from '@/app/session/AttachmentsTemps';
import { UserManager } from '@/app/session/UserManager';
import { SERVICE_CODES } from '@/app/tables/serviceCodes';
import { byLanguage } from '@/app/texts/byLanguage';
import { Strings } from '@/app/texts/Strings';
import { RippleButton } from '@/ui/components/buttons/RippleButton';
import { EmptyStateMessage } from '@/ui/components/content/EmptyStateMessage';
import { Needed } from '@/ui/screen/Needed';
import { dialogState, Screen } from '@/ui/screen/Screen';
import { ScreenFrame } from '@/ui/screen/ScreenFrame';
import { createStyles, rem } from '@/ui/theme/stylesheet';

import { LinkButton } from './LinkButton';
import { RequestCard } from './RequestCard';
import { RequestFilterPanel } from './RequestFilterPanel';
import { between, hasDocument, ofService, withNumber } from './requestFilters';

/**
 * Both the size of the first page and the step by which "view more" grows the list.
 */
const PAGE = 10;

/**
 * Kept apart from the rest of the state so that clearing the filters can spread it over the state
 * and leave the loaded requests alone.
 */
const noFilters = {
  selectedServiceName: '',
  referenceNumber: '',
  fromDate: undefined as Date | undefined,
  toDate: undefined as Date | undefined,
  /** What the service and the dates have left; empty while neither is chosen. */
  arrayOfFilteredData: [] as MyRequestRow[],
};

/**
 * Starts with nothing shown and no button; showViewMore turns true only when a page leaves rows
 * over.
 */
const firstState = {
  ...noFilters,
  /** False until it is known which requests there are. */
  isLoaded: false,
  arrayOfMyRequests: [] as MyRequestRow[],
  arrayOfRequestsTemp: [] as MyRequestRow[],
  arrayOfServicesName: [] as ServiceNameRow[],
  showViewMore: false,
  isFilterLayoutVisible: false,
};

/** Every request that the customer has sent. Stands in a tab, or on the stack when it was opened from a link. */
export class MyRequestScreen extends Screen<ParamsOf<'MyRequestScreen'>, typeof firstState> {
  state = { ...dialogState, ...firstState };

  /** A guest has none. An error dialog would lead the customer away from his requests. */
  private readonly services = new Needed(
    this,
    () =>
      !AttachmentsTemps.isLoggedInUser || {
        operation: 'GET_MY_SERVICE_NAMES',
        offline: 'silent',
        // Shows the server's own words when Data holds real text, and the general message
        // otherwise.
        refused: ({ Data }) => this._showError(isRealText(Data) ? Data : Strings.err_msg_some_error_occurred),
        failed: () => this._showError(Strings.err_msg_some_error_occurred),
        isHelpful: true,
        onSuccess: (arrayOfServicesName) => this.setState({ arrayOfServicesName }),
      },
  );

  /**
   * The names of the services are asked for at once, but the filter panel can ask again through
   * ensure() if they are needed and still absent.
   */
  componentDidMount() {
    this._fetchUserDetailsAndSetData();
    this._onFocus(this._fetchUserDetailsAndSetData);
    this.services.load();
  }

  /** What hasn't arrived is asked for again when the customer comes back to the tab. */
  _fetchUserDetailsAndSetData = () => {
    // After a successful load this does nothing, so coming back keeps the filters and the rows as
    // they were. A failed load leaves isLoaded false, and the next focus tries again.
    if (AttachmentsTemps.isLoggedInUser && !this.state.isLoaded) this._apiCallGetMyRequest();
  };

  /**
   * The sendPropsdownload parameter decides which way back is taken. The header's back icon and
   * the closing of an error dialog both end here.
   */
  _leave = () => {
    if (this.params.sendPropsdownload) MyNavigation.goBack(this.caller);
    else this.props.navigation.dispatch(CommonActions.goBack());
  };

  _onErrorDialogClosed() {
    this._leave();
  }

  _apiCallGetMyRequest = () =>
    this.callServer({
      operation: 'GET_MY_REQUESTS',
      form: new Form().text('langCode', UserManager.languageCode),
      offline: 'silent',
      // An empty reply counts as loaded too, so it isn't asked for again on focus. The customer
      // then gets a dialog, and closing it leaves the screen.
      onSuccess: (arrayOfMyRequests) => {
        this._showFirst(PAGE, arrayOfMyRequests);
        this.setState({ arrayOfMyRequests, isLoaded: true });
        if (arrayOfMyRequests.length === 0) this._showErrorDialog(false, Strings.no_data_found);
      },
    });

  /**
   * With 25 rows and a count of 10, ten are shown and the button appears. A count of 30 shows all
   * 25 and hides it, as does a list of exactly 10 on the first page.
   */
  _showFirst(count: number, rows: MyRequestRow[]) {
    this.setState({ arrayOfRequestsTemp: rows.slice(0, count), showViewMore: rows.length > count });
  }

  /**
   * Grows from the number of rows now shown, so 10 becomes 20. Taking the unfiltered list is right
   * here because _showAll hides the button whenever a filter sets the rows.
   */
  _onViewMore = () => this._showFirst(this.state.arrayOfRequestsTemp.length + PAGE, this.state.arrayOfMyRequests);

  /** A filtered list is never paged. */
  _showAll(arrayOfRequestsTemp: MyRequestRow[]) {
    this.setState({ arrayOfRequestsTemp, showViewMore: false });
  }

  /** What the next filter narrows. */
  private get filteredSoFar() {
    // If a service has left 3 of 25 requests, the next filter looks through those 3; with nothing
    // stored it looks through all 25.
    const { arrayOfFilteredData, arrayOfMyRequests } = this.state;
    return arrayOfFilteredData.length > 0 ? arrayOfFilteredData : arrayOfMyRequests;
  }

  /**
   * Starts from all requests, so a second choice replaces the first instead of narrowing it. The
   * dates are reset because they haven't been applied to the new rows. Rows are matched by
   * ServiceName in either language; only the shown name follows the language of the app.
   */
  _onServiceSelected = (service: ServiceNameRow) => {
    const arrayOfFilteredData = ofService(this.state.arrayOfMyRequests, service.ServiceName);
    const selectedServiceName = byLanguage(service.ServiceName, service.ArabicName);
    this.setState({ arrayOfFilteredData, selectedServiceName, fromDate: undefined, toDate: undefined });
    this._showAll(arrayOfFilteredData);
  };

  _onTextChangeFilter = (referenceNumber: string) => {
    this.setState({ referenceNumber });
    // The result goes to the list but not into arrayOfFilteredData. Each keystroke therefore
    // searches the same rows, and deleting a character can bring rows back.
    this._showAll(withNumber(this.filteredSoFar, referenceNumber));
    if (referenceNumber === '') this.setState({ arrayOfFilteredData: [] });
  };

  /**
   * The panel sends one date at a time, under its own key, and the other one is taken from the
   * state.
   */
  _onFilterArrayasPerDate = (chosen: { fromDate?: Date; toDate?: Date }) => {
    const { fromDate, toDate } = { ...this.state, ...chosen };
    // Compared by day and only when both dates are set: from 18:00 to 09:00 on the same day isn't
    // crossed, but from the 6th to the 5th is.
    const areCrossed = !!fromDate && !!toDate && dayjs(fromDate).isAfter(toDate, 'day');
    this.passes([[areCrossed, `${Strings.err_from_date_max}\n${Strings.err_to_date_min}`]]);
    const arrayOfFilteredData = between(this.filteredSoFar, fromDate, toDate);
    this.setState({ fromDate, toDate, arrayOfFilteredData });
    this._showAll(arrayOfFilteredData);
  };

  /**
   * Shows the whole list at once, without going back to the first ten.
   */
  _onClearFilter = () => {
    this.setState({ ...noFilters, isFilterLayoutVisible: false });
    this._showAll(this.state.arrayOfMyRequests);
  };

  /**
   * The filters have been applied as they were chosen, so this just closes the panel.
   */
  _onOk = () => this.setState({ isFilterLayoutVisible: false });

  /**
   * One operation serves bills and letters. The library fields are added only when the row has
   * both a ProcessId and a library name; otherwise the bill fields go alone.
   */
  _onDownloadClick = (row: MyRequestRow) => {
    const { ProcessId, DownloadDocumentLibrary } = row;
    const document = new Form().cipher('ProcessID', ProcessId).cipher('LibraryName', DownloadDocumentLibrary);
    const bill = new Form()
      .cipher('AccNum', row.AccountNumber)
      .cipher('billID', row.BillId)
      .cipher('index', '0')
      .cipher('billMonth', '0')
      .cipher('xmlData', row.XmlData);
    return this.callServer({
      operation: 'GET_INSTANT_BILL_VIEW_DATE',
      form: ProcessId && DownloadDocumentLibrary ? bill.and(document) : bill,
      failures: 'sessionless',
      onSuccess: (data) => this._openDocument(row, data),
    });
  };

  _openDocument(row: MyRequestRow, data: RequestDocument) {
    // An array is a list of letters, anything else a bill, so exactly one of the two names is
    // filled.
    const [bill, letters] = Array.isArray(data) ? [undefined, data] : [data, undefined];
    // Only an explicit false stops here; a bill without this field goes on.
    if (bill?.Accountexist === false) return this._showErrorDialog(false, Strings.err_msg_account_info);
    // The row's service code, not the shape of the reply, decides where the file is read. An
    // instant bill answered with an array thus has no file and ends in the general error below.
    const isInstantBill = row.serviceCode === SERVICE_CODES.instantBill;
    const file = isInstantBill ? bill?.File64 : letters?.[0].IntegratedDocuments[0].DownloadAbsoluteURLExternal;
    if (!file) return this._showErrorDialog(false, Strings.err_msg_some_error_occurred);
    // For letters there is no bill, so the account name and month are passed as undefined.
    MyNavigation.goToPdfDownloadViewScreen(this.caller, file, bill?.AccountName, bill?.BillMonth);
  }

  _renderRequest = ({ item: row }: { item: MyRequestRow }) => (
    <RequestCard
      service={row.ServiceRequested}
      reference={row.RequestNumber}
      date={formatTimeByOffset(row.RequestedDate)}
      status={row.Status}
      statusText={byLanguage(row.CurrentStatusEn, row.CurrentStatusAR)}
    >
      {hasDocument(row) && (
        <LinkButton
          icon="picture-as-pdf"
          text={Strings.document}
          accessibilityLabel={`${Strings.document} ${row.RequestNumber}`}
          onPress={() => this._onDownloadClick(row)}
        />
      )}
    </RequestCard>
  );

  /**
   * The order of the tests matters: a guest never loads, so he must be caught before the loading
   * test, which shows nothing. The last message is reached only when requests exist but the
   * filters have left none.
   */
  _renderEmptyList() {
    const { isLoaded, arrayOfMyRequests } = this.state;
    if (!AttachmentsTemps.isLoggedInUser) return <EmptyStateMessage msg={Strings.my_requests_after_login} />;
    if (!isLoaded) return undefined;
    if (arrayOfMyRequests.length === 0) return <EmptyStateMessage msg={Strings.no_data_found} />;
    return <EmptyStateMessage msg={Strings.err_msg_no_search_results_found} iconName="search" />;
  }

  /**
   * The list keys join the request number with the row's index, so two rows with the same number
   * still get different keys.
   */
  render() {
    const { state } = this;
    return (
      <ScreenFrame
        screen={this}
        state={this.state}
        title={Strings.my_request}
        scrolls={false}
        header={{
          onFirstIconClick: this._leave,
          showSearchIcon: true,
          onSearchIconClick: () => this.setState({ isFilterLayoutVisible: !state.isFilterLayoutVisible }),
        }}
        footer={
          state.showViewMore && (
            <View style={styles.viewMore}>
              <RippleButton btnText={Strings.view_more} btnClickEvent={this._onViewMore} marginTop={0} />
            </View>
          )
        }
      >
        {state.isFilterLayoutVisible && (
          <RequestFilterPanel
            services={state.arrayOfServicesName}
            ensureServices={() => this.services.ensure()}
            serviceName={state.selectedServiceName}
            referenceNumber={state.referenceNumber}
            fromDate={state.fromDate}
            toDate={state.toDate}
            onService={this._onServiceSelected}
            onReference={this._onTextChangeFilter}
            onDate={this._onFilterArrayasPerDate}
            onClear={this._onClearFilter}
            onOk={this._onOk}
          />
        )}
        <FlatList
          data={state.arrayOfRequestsTemp}
          keyExtractor={({ RequestNumber }, index) => `${RequestNumber}-${index}`}
          renderItem={this._renderRequest}
          contentContainerStyle={styles.list}
          ListEmptyComponent={this._renderEmptyList()}
        />
      </ScreenFrame>
    );
  }
}

const styles = createStyles(() => ({
  list: { paddingBottom: rem(20) },
  viewMore: { alignItems: 'center', paddingVertical: rem(10) },
}));
