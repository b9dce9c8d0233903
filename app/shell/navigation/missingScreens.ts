/** Screens that the route table names and the app does not have yet. Their routes open nothing. */
export const missingScreens = {
  marketplace: `RuZhu
    Mechanism ZhiYA AgencyCert Productlaunch InstitutAuth`,
  account: `MyArticle EditInfo updatePwd setting PublishGood ViewMessage detail shouhouTousu
    KeldaConnect`,
  community: `KeldaCreate KeldaShequ ArticleDetail searchArticle PersonDetail myInvite Agent
    Details ProfileEdit`,
  send: 'Send PaymentRequest PaymentRequestSuccess',
  dapp: 'ConnectQRHardware OfflineMode WalletConnectSessionsView',
  swaps: 'SwapsAmountView SwapsQuotesView',
};
