/** Screens that the route table names and the app does not have yet. Their routes open nothing. */
export const missingScreens = {
  marketplace: `RuZhu
    Mechanism ZhiYA AgencyCert Productlaunch InstitutAuth`,
  account: `PublishGood ViewMessage detail shouhouTousu
    KeldaConnect`,
  community: `myInvite Agent
    Details`,
  send: 'Send PaymentRequest PaymentRequestSuccess',
  dapp: 'ConnectQRHardware OfflineMode WalletConnectSessionsView',
  swaps: 'SwapsAmountView SwapsQuotesView',
};
