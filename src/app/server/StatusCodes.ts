export const StatusCodes = {
  RESPONSE_OK: 605,
  RESPONSE_NOT_OK: 606,
  INVALID_CREDENTIALS: 602,
  USER_ALREADY_REGISTERED: 611,
  TOKEN_EXPIRED_INVALID: 604,
  AMOUNT_INVALID: 1010,
  CUSTOM_INVALID_ERR_MSG: 1014,
  // Values of Data.IntegrationStatus
  INTEGRATION_NO_DATA: 204,
  INTEGRATION_INVALID_REQUEST: 400,
  INTEGRATION_TIME_OUT: 408,
  // Statuses of an outstanding amount that is not available
  STATUS_MINUS_97: -97,
  STATUS_MINUS_98: -98,
  STATUS_MINUS_99: -99,
  STATUS_MINUS_100: -100,
} as const;

const withoutData: number[] = [
  StatusCodes.INTEGRATION_NO_DATA,
  StatusCodes.INTEGRATION_INVALID_REQUEST,
  StatusCodes.INTEGRATION_TIME_OUT,
];

export const hasNoData = (integrationStatus: number | string) => withoutData.includes(Number(integrationStatus));
