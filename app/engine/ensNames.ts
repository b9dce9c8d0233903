import { namehash, normalize } from 'viem/ens';

// Re-exported for `import()`: importing `viem/ens` dynamically would bundle all of it.
export { namehash, normalize };
