// The server's codes of what a new water connection can be.
export const CONNECTION_TYPE_TEMPORARY = '203';
export const CONNECTION_TYPE_PERMANENT = '204';
export const PROPERTY_TYPE_NEW = '201';
