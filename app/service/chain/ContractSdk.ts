import type { Address } from 'viem';
import { getContractConfig } from '../ChainConfig';
import { approveLmr, readAllowance } from './allowance';
import type { Whole } from './ContractCall';
import { getWallet, type Signer } from './getWallet';
import { payLmr } from './payLmr';
import { purchases } from './purchaseOnce';
import { readContract } from './readContract';

/** The price of a service NFT, in minimal units of LMR. */
const getMintUseMlr = (stage: Whole) =>
  readContract('proxy', getContractConfig().Proxy, 'priceOf', [BigInt(stage)]);
const getpointRecords = (owner: string) =>
  readContract('cell', getContractConfig().NFT, 'pointRecords', [owner as Address]);
/** What a service NFT of a stage takes in points. */
const getPointCost = async (stage: Whole) =>
  (await readContract('cell', getContractConfig().NFT, 'stageRecords', [BigInt(stage)]))[2];

/** The part of the SDK that needs no account. */
export const getReadOnlySdk = () => ({
  getMintUseMlr,
  getCellContract: () => ({ getpointRecords, getPointCost }),
});

function contractSdk(signer: Signer) {
  const { NFT, Proxy, lmr } = getContractConfig();
  const getLMRContract = () => ({
    getBlance: () => readContract('erc20', lmr, 'balanceOf', [signer.address]),
    allowanceProxy: () => readAllowance(signer.address, Proxy),
    approveProxy: (amount: bigint) => approveLmr(signer, Proxy, amount),
  });
  const mint = (stage: Whole) =>
    signer.send('proxy', Proxy, 'mint', [BigInt(stage)], purchases.package(stage));
  return {
    getMintUseMlr,
    getLMRContract,
    getMLRContract: getLMRContract,
    getCellContract: () => ({
      getpointRecords,
      lock: (tokenId: Whole, orderId: Whole) =>
        signer.send('cell', NFT, 'lock', [BigInt(tokenId), BigInt(orderId)]),
      unLock: (tokenId: Whole) => signer.send('cell', NFT, 'unlock', [BigInt(tokenId)]),
    }),
    getProxyContract: () => ({
      mint,
      /** Lets the proxy take the price, or `most`, and mints. Gives what was paid. */
      buy: (stage: Whole, cost: { price: bigint; most: bigint }, onAllowed: () => void) =>
        payLmr(signer, { spender: Proxy, ...cost, needsFees: true }, () => {
          onAllowed();
          return mint(stage);
        }),
      mintWithPoints: (stage: Whole) =>
        signer.send('proxy', Proxy, 'mintWithPoints', [BigInt(stage)], purchases.exchange(stage)),
    }),
  };
}

/** The service NFTs, their proxy and LMR, for one account. A write resolves with its receipt, and every failure rejects. */
export type ContractSdk = ReturnType<typeof contractSdk>;

export const getSDK = async (password: string, address: string): Promise<ContractSdk> =>
  contractSdk(await getWallet(password, address));
