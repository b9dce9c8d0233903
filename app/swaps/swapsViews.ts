// Both screens come behind one import: what two lazy modules share would be loaded by everybody.
export { SwapsAmountView } from './amount/SwapsAmountView';
export { SwapsQuotesView } from './quotes/SwapsQuotesView';
