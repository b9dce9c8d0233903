// All that the swaps controller loads on demand, behind one import.
export { fetchWithCache } from './fetchWithCache';
export { QuotePolling } from './QuotePolling';
export { fetchSwapsFeatureLiveness, fetchTokenMetadata } from './swapsService';
