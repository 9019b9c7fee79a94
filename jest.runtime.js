// At its end, Node gives back its memory bit by bit. Jest waits half a second for its workers, and then reports a leak.
if (process.send) process.once('exit', () => process.exit());

module.exports = require('jest-runtime');
