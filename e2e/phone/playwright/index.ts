// Stands in for `@playwright/test`: as much of it as the flow tests use, on the phone's views.
export { expect } from './expect';
export { test } from './test';
