// Only browsers have an eye of their own in a password field.
export {};
