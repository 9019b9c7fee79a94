// Every service, by the alphabet. These files export nothing but services.
export * from './additionalConnection';
export * from './changeOwnership';
export * from './disconnectionComplaint';
export * from './highBill';
export * from './illegalConnection';
export * from './instantBill';
export * from './meterReplacement';
export * from './newConnection';
export * from './paymentPlan';
export * from './permanentDisconnection';
export * from './reconnection';
export * from './selfMeterReading';
export * from './tariffChange';
export * from './treatedEffluent';
export * from './vacantPremise';
export * from './vehicleComplaint';
export * from './waterLeak';
