import { parseAbi } from 'viem/utils';

/** Makes the collections of institutions and mints their NFTs. */
const factory = [
  'constructor(uint256 amount_, address token_, address oracle_, address foundation1_, address foundation2_, uint256 stakeRatio_, uint256 mintRatio_)',
  'struct CollectionDetail { address collection; uint256 stakeAmount; uint256 expireTime; string symbol; string name; }',
  'error DuplicateCreate(address)',
  'error DuplicateSymbol(string)',
  'error InvalidSymbolOrNameLength()',
  'error NotReachExpireTime()',
  'error SymbolContainsInvalidCharacters()',
  'error ZeroStakeAmount()',
  'event AddStageMaxCount(address owner, address collection, uint256 stage, uint256 count)',
  'event AddStageRecord(address owner, address collection, string name, uint256 price, uint256 stage)',
  'event CreateCollection(address collection, address owner, uint256 stakeAmount, uint256 expireTime, string name, string symbol)',
  'event OwnershipTransferred(address indexed previousOwner, address indexed newOwner)',
  'event StageMint(address collection, address receipt, uint256 stage, uint256 tokenId, uint256 costAmount)',
  'event UpdateFoundationAddress(address owner, uint256 index, address foundation)',
  'event UpdateOracle(address owner, address oracle)',
  'event UpdateStakeAmount(address owner, uint256 amount)',
  'function StakeRange() view returns (uint256)',
  'function collectionDetails(address) view returns (address collection, uint256 stakeAmount, uint256 expireTime, string symbol, string name)',
  'function foundations(uint256) view returns (address)',
  'function impl() view returns (address)',
  'function mintRatio() view returns (uint256)',
  'function oracle() view returns (address)',
  'function owner() view returns (address)',
  'function ownerToCollection(address) view returns (address collection, uint256 stakeAmount, uint256 expireTime, string symbol, string name)',
  'function lmr() view returns (address)',
  'function stakeAmount() view returns (uint256)',
  'function stakeRatio() view returns (uint256)',
  'function symbolToCollection(bytes32) view returns (address)',
  'function addStageRecord(string _name, address _collection, uint256 _price)',
  'function createCollection(string name_, string symbol_)',
  'function mint(address _collection, uint256 _stage)',
  'function queryCollectionByIndex(uint256 index_) returns (address)',
  'function queryCollectionLength() returns (uint256)',
  'function queryDetailByCollectionAddress(address addr_) returns (CollectionDetail)',
  'function release(uint256 amount)',
  'function renounceOwnership()',
  'function stakeStage(address _collection, uint256 _stage, uint256 _amount)',
  'function transferOwnership(address newOwner)',
  'function unstake()',
  'function updateFoundationAddress(uint256 index_, address foundation_)',
  'function updateMintRatio(uint256 ratio_)',
  'function updateOracleAddress(address oracle_)',
  'function updateStakeAmount(uint256 amount_)',
  'function updateStakeRatio(uint256 ratio_)',
] as const;

/** The service NFTs. Their status is 0 when free, 1 when reserved, 2 when used. */
const cell = [
  'constructor(string initURI, address _proxyer)',
  'event AddProxyer(address proxyer)',
  'event AddSigner(address signer)',
  'event AddStageRecord(address user, uint256 stage, uint256 maxCount, uint256 costPoint, uint256 incPoint, bool valid)',
  'event Approval(address indexed owner, address indexed approved, uint256 indexed tokenId)',
  'event ApprovalForAll(address indexed owner, address indexed operator, bool approved)',
  'event Lock(address user, uint256 tokenId, uint256 orderId)',
  'event OwnershipTransferred(address indexed previousOwner, address indexed newOwner)',
  'event RemoveProxyer(address proxyer)',
  'event RemoveSigner(address signer)',
  'event Transfer(address indexed from, address indexed to, uint256 indexed tokenId)',
  'event Unlock(address user, uint256 tokenId, uint256 orderId)',
  'event UpdateStageRecordCostPoint(uint256 stage, uint256 costPoint)',
  'event UpdateStageRecordIncPoint(uint256 stage, uint256 incPoint)',
  'event UpdateStageRecordMaxCount(uint256 stage, uint256 maxCount)',
  'event UpdateStageRecordValid(uint256 stage, bool valid)',
  'event Use(address user, uint256 tokenId, uint256 orderId)',
  'function IsActive(uint256 tokenId) view returns (bool)',
  'function balanceOf(address owner) view returns (uint256)',
  'function getApproved(uint256 tokenId) view returns (address)',
  'function getDetailByTokenId(uint256 tokenId) view returns (address owner, uint256 status, uint256 stage)',
  'function isApprovedForAll(address owner, address operator) view returns (bool)',
  'function name() view returns (string)',
  'function nextOwnerToExplicitlySet() view returns (uint256)',
  'function orders(uint256) view returns (uint256)',
  'function owner() view returns (address)',
  'function ownerOf(uint256 tokenId) view returns (address)',
  'function pointRecords(address) view returns (uint256)',
  'function proxyers(address) view returns (bool)',
  'function signerSets(address) view returns (bool)',
  'function stageRecords(uint256) view returns (uint256 maxCount, uint256 currentCount, uint256 costPoint, uint256 incPoint, bool valid)',
  'function supportsInterface(bytes4 interfaceId) view returns (bool)',
  'function symbol() view returns (string)',
  'function tokenByIndex(uint256 index) view returns (uint256)',
  'function tokenOfOwnerByIndex(address owner, uint256 index) view returns (uint256)',
  'function tokenURI(uint256 tokenId) view returns (string)',
  'function totalSupply() view returns (uint256)',
  'function usedHashes(bytes32) view returns (bool)',
  'function addProxyer(address _proxyer)',
  'function addSigner(address _signer)',
  'function addStageRecord(uint256 _stage, uint256 _maxCount, uint256 _costPoint, uint256 _incPoint)',
  'function approve(address to, uint256 tokenId)',
  'function lock(uint256 tokenId, uint256 orderId)',
  'function mint(address receiver, uint256 stage)',
  'function mintWithPoints(address receiver, uint256 stage)',
  'function mintWithSignature(address receiver, uint256 salt, uint256 stage, bytes token)',
  'function removeProxyer(address _proxyer)',
  'function removeSigner(address _signer)',
  'function renounceOwnership()',
  'function safeTransferFrom(address from, address to, uint256 tokenId)',
  'function safeTransferFrom(address from, address to, uint256 tokenId, bytes _data)',
  'function setApprovalForAll(address operator, bool approved)',
  'function setURI(string newuri)',
  'function transferFrom(address from, address to, uint256 tokenId)',
  'function transferOwnership(address newOwner)',
  'function unlock(uint256 tokenId)',
  'function updateStageRecordCostPoint(uint256 _stage, uint256 _costPoint)',
  'function updateStageRecordIncPoint(uint256 _stage, uint256 _incPoint)',
  'function updateStageRecordMaxCount(uint256 _stage, uint256 _maxCount)',
  'function updateStageRecordValid(uint256 _stage, bool _valid)',
  'function use(uint256 tokenId)',
] as const;

const erc20 = [
  'function name() view returns (string)',
  'function approve(address _spender, uint256 _value) returns (bool)',
  'function totalSupply() view returns (uint256)',
  'function transferFrom(address _from, address _to, uint256 _value) returns (bool)',
  'function decimals() view returns (uint8)',
  'function balanceOf(address _owner) view returns (uint256 balance)',
  'function symbol() view returns (string)',
  'function transfer(address _to, uint256 _value) returns (bool)',
  'function allowance(address _owner, address _spender) view returns (uint256)',
  'fallback() external payable',
  'event Approval(address indexed owner, address indexed spender, uint256 value)',
  'event Transfer(address indexed from, address indexed to, uint256 value)',
] as const;

/** Service NFTs that are offered at a fixed price. */
const ask = [
  'function createAsk(address nft, uint256 tokenId, uint256 price, address currency, address seller)',
  'function fillAsk(address nft, uint256 tokenId, address currency, uint256 price)',
  'function cancelAsk(address nft, uint256 tokenId)',
] as const;

/** Knows which modules may move an owner's tokens. */
const manager = [
  'function isModuleApproved(address owner, address module) view returns (bool)',
  'function setApprovalForModule(address module, bool approved)',
] as const;

/** The collection of one institution. */
const collection = [
  'function lock(uint256 tokenId, uint256 orderId)',
  'function unlock(uint256 tokenId)',
] as const;

/** Sells the service NFTs. This ABI is not published anywhere, so verify it against the deployed contract. */
const proxy = [
  'function priceOf(uint256 stage) view returns (uint256)',
  'function mint(uint256 stage)',
  'function mintWithPoints(uint256 stage)',
] as const;

const parseAll = () => ({
  factory: parseAbi(factory),
  cell: parseAbi(cell),
  erc20: parseAbi(erc20),
  ask: parseAbi(ask),
  manager: parseAbi(manager),
  collection: parseAbi(collection),
  proxy: parseAbi(proxy),
});

let parsed: ReturnType<typeof parseAll> | undefined;

/** The interfaces of the marketplace's contracts. They are read when first needed, not while the app starts. */
export const marketplaceAbis = () => (parsed ??= parseAll());
