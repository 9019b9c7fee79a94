// Codes of the new water connection that its first step and the navigation defaults share.
export const CONNECTION_TYPE_TEMPORARY = '203';
export const PROPERTY_TYPE_NEW = '201';
