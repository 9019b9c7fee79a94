// Where the sandbox is found when no server is set: the machine that the simulator runs on.
export const defaultHost = 'http://localhost:8080';
