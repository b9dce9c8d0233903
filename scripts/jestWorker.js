// Loaded into each of Jest's workers.

// When Node ends by itself, it first takes apart what every test file has left in
// memory. That lasts seconds, and after half of one Jest kills the worker and blames a timer. `process.exit` skips
// that work. A timer or socket that is really left open still gets its warning: `beforeExit` does not come then.
process.once('beforeExit', () => process.exit());

// Workers report in JSON. A failure that holds a BigInt would else end as another one, or not reach Jest, which waits for it.
BigInt.prototype.toJSON = function toJSON() {
  return `${this}n`;
};
