import type { FailurePolicy } from '../../ui/serverCall';

/** The ERP's words are not for customers, and a call that doesn't get through is passed over. */
export const erpPolicy: FailurePolicy = { offline: 'silent', failures: 'plain', failed: 'silent' };
