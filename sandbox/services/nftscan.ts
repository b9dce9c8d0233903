/*
 * Lists what an address owns, grouped by contract, with the name and picture of each piece. The
 * ledger supplies the pieces, each is described by a contract call followed by a fetch of its
 * metadata, and the results are then gathered under their contracts.
 */
import { decodeFunctionResult, encodeFunctionData, parseAbi } from 'viem';
import type { Piece } from '../Ledger';
import type { Service, ServiceRequest } from '../Service';
import type { World, WorldChain } from '../World';

/**
 * Both functions take an id and return a string, so one code path can serve either standard.
 */
const abi = parseAbi([
  'function tokenURI(uint256 id) view returns (string)',
  'function uri(uint256 id) view returns (string)',
]);

/**
 * ERC721 pieces are asked for tokenURI and all others for uri.
 */
async function describe(chain: WorldChain, { contract, id, standard }: Piece) {
  const functionName = standard === 'ERC721' ? 'tokenURI' : 'uri';
  const data = encodeFunctionData({ abi, functionName, args: [id] });
  const result = await chain.rpc('eth_call', { to: contract, data }, 'latest');
  const address = decodeFunctionResult({ abi, functionName, data: result });
  // Metadata that cannot be fetched or parsed becomes an empty object, so the piece is still
  // listed with an empty name and picture. A failing contract call is not caught here and rejects
  // the whole request.
  const metadata = await fetch(address)
    .then(response => response.json())
    .catch(() => ({}));
  return {
    contract_address: contract,
    token_id: String(id),
    name: metadata.name ?? '',
    image_uri: metadata.image ?? '',
    erc_type: standard.toLowerCase(),
  };
}

/** Collectibles by their contract, with names and pictures; one address for each chain: `/nftscan/56`. */
export function nftscan({ chains }: World): Service {
  const own = async ({ params }: ServiceRequest) => {
    // The route without a chain in its path means chain 56. An unknown chain gives no pieces, so
    // the later use of chain.collectibles is never reached.
    const chain = chains[Number(params.chain ?? 56)];
    const pieces = (await chain?.ledger.piecesOf(params.address)) ?? [];
    const assets = await Promise.all(pieces.map(piece => describe(chain, piece)));
    // The set keeps first-seen order, so contracts appear in the order of the ledger's pieces.
    const contracts = [...new Set(assets.map(asset => asset.contract_address))];
    const data = contracts.map(address => ({
      contract_name: chain.collectibles.find(collectible => collectible.address === address)?.name ?? '',
      contract_address: address,
      assets: assets.filter(asset => asset.contract_address === address),
    }));
    return { code: 200, data };
  };
  return {
    headers: 'accept, cache-control, user-agent, x-api-key',
    routes: {
      'GET /api/v2/account/own/all/:address': own,
      'GET /:chain/api/v2/account/own/all/:address': own,
    },
  };
}
