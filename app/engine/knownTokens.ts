type KnownToken = { address: string; symbol: string; name: string; decimals: number };

const list = (rows: string): KnownToken[] =>
  rows
    .trim()
    .split('\n')
    .map(row => {
      const [address, symbol, decimals, ...name] = row.trim().split(' ');
      return { address, symbol, name: name.join(' '), decimals: Number(decimals) };
    });

/** The tokens that everybody knows, by chain id. */
export const knownTokens: Record<string, KnownToken[]> = {
  '1': list(`
    0xdAC17F958D2ee523a2206206994597C13D831ec7 USDT 6 Tether USD
    0xA0b86991c6218b36c1d19D4a2e9Eb0cE3606eB48 USDC 6 USD Coin
    0x6B175474E89094C44Da98b954EedeAC495271d0F DAI 18 Dai Stablecoin
    0x89d24A6b4CcB1B6fAA2625fE562bDD9a23260359 SAI 18 Sai Stablecoin
    0xC02aaA39b223FE8D0A0e5C4F27eAD9083C756Cc2 WETH 18 Wrapped Ether
    0x2260FAC5E5542a773Aa44fBCfeDf7C193bc2C599 WBTC 8 Wrapped BTC
    0x514910771AF9Ca656af840dff83E8264EcF986CA LINK 18 Chainlink
    0x1f9840a85d5aF5bf1D1762F925BDADdC4201F984 UNI 18 Uniswap
    0x7Fc66500c84A76Ad7e9c93437bFc5Ac33E2DDaE9 AAVE 18 Aave
    0x9f8F72aA9304c8B593d555F12eF6589cC3A579A2 MKR 18 Maker
    0x95aD61b0a150d79219dCF64E1E6Cc01f0B64C4cE SHIB 18 Shiba Inu
  `),
  '56': list(`
    0xbb4CdB9CBd36B01bD1cBaEBF2De08d9173bc095c WBNB 18 Wrapped BNB
    0x55d398326f99059fF775485246999027B3197955 USDT 18 Tether USD
    0x8AC76a51cc950d9822D68b83fE1Ad97B32Cd580d USDC 18 USD Coin
    0xe9e7CEA3DedcA5984780Bafc599bD69ADd087D56 BUSD 18 BUSD Token
    0x1AF3F329e8BE154074D8769D1FFa4eE058B1DBc3 DAI 18 Dai Token
    0x2170Ed0880ac9A755fd29B2688956BD959F933F8 ETH 18 Ethereum Token
    0x7130d2A12B9BCbFAe4f2634d864A1Ee1Ce3Ead9c BTCB 18 BTCB Token
    0x0E09FaBB73Bd3Ade0a17ECC321fD13a19e81cE82 CAKE 18 PancakeSwap Token
  `),
};
