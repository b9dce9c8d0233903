const TEST_CHAIN = 97;

export const DappUrlHelper = {
  getApiHostByChainId: (
    chainId: string | number | undefined,
    testHost: string,
    mainHost: string,
    forceTest = false,
  ): string => (forceTest || Number(chainId) === TEST_CHAIN ? testHost : mainHost),
};
