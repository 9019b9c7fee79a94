// Only the controls of browsers need mending.
export {};
