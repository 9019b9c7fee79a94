/**
 * The values of a request that was sent back, under the names that the server saved them by. These are the ones that
 * several services read. A service declares its own beside its entries.
 */
export interface SavedRequest {
  // The request
  CaseID?: any;
  CaseId?: any;
  ServiceRequestNo?: any;
  ReviewStatus?: any;
  CreatedDateTime?: any;
  ReasonType?: any;
  ServiceType?: any;
  CSRComments?: any;
  InitiatorCommentLog?: any;
  Remarks?: any;
  Comments2?: any;
  AttachmentURL?: any;
  ServiceFees?: any;
  PayMethod?: any;
  NocType?: any;
  ProjectName?: any;

  // The account and its holder
  AccountNumber?: any;
  LegacyID?: any;
  AccountId?: any;
  AccountNumberSearch?: any;
  PersonId?: any;
  CustomerType?: any;
  CustomerClass?: any;
  TariffType?: any;
  CustomerName?: any;
  CustomerNameArabic?: any;
  NationalID?: any;
  CRNumber?: any;
  Newcrnumber?: any;
  GSMNumber?: any;
  EmailID?: any;

  // Whom the utility may ask
  ContactPersonName?: any;
  SecondContact?: any;
  ContactEmailAddress?: any;

  // The premise
  PremiseId?: any;
  PremiseType?: any;
  Governorate?: any;
  Villayath?: any;
  area?: any;
  PostalCode?: any;
  WayNumber?: any;
  BuildingNumber?: any;
  PlotNumber?: any;
  PlotArea?: any;
  PlotSerialNumber?: any;
  KrookyNumber?: any;
  Landmark?: any;
  NearestElectricityConnection?: any;
  EnvironmentalCondition?: any;
  Location?: any;
  Latitude?: any;
  Longitude?: any;
  XCoordinate?: any;
  YCoordinate?: any;

  // The meter
  MeterNumber?: any;
  Servicepoint?: any;
  CurrentReading?: any;
  CurrentReadingDate?: any;
  LastMeterReading?: any;
  LastReadingType?: any;
  PreviousMeterReading?: any;
  PreviousMeterReadingDate?: any;
}
