import { namehash, normalize } from 'viem/ens';

// For `import()`, which would bring all of the package's actions along if it named the package itself.
export { namehash, normalize };
