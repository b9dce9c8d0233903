// SPDX-License-Identifier: MIT
pragma solidity ^0.8.20;

import "ERC20.sol";
import "Vouchers.sol";

/// The NFTs of one institution, with a stage for each of its products. Its owner is the factory.
contract Collection is Vouchers {
    struct Stage {
        string name;
        uint256 price;
        uint256 maxCount;
        uint256 currentCount;
    }

    uint256 public stageCount;
    mapping(uint256 => Stage) public stageRecords;

    function init(string calldata name_, string calldata symbol_, string calldata uri) external {
        claim();
        (name, symbol, baseURI) = (name_, symbol_, uri);
    }

    function addStage(string calldata stageName, uint256 price) external onlyOwner returns (uint256) {
        stageRecords[++stageCount] = Stage(stageName, price, 0, 0);
        return stageCount;
    }

    function addStock(uint256 stage, uint256 count) external onlyOwner returns (uint256 price) {
        Stage storage record = known(stage);
        record.maxCount += count;
        return record.price;
    }

    function mint(address receiver, uint256 stage) external onlyOwner returns (uint256 tokenId, uint256 price) {
        Stage storage record = known(stage);
        require(record.currentCount++ < record.maxCount, "sold out");
        return (issue(receiver, stage), record.price);
    }

    function known(uint256 stage) private view returns (Stage storage) {
        require(stage > 0 && stage <= stageCount, "unknown stage");
        return stageRecords[stage];
    }
}

/// Gives each institution that pledges LMR a collection, and sells the NFTs in it.
contract Factory is Owned {
    struct CollectionDetail {
        address collection;
        uint256 stakeAmount;
        uint256 expireTime;
        string symbol;
        string name;
    }

    uint256 public constant StakeRange = 365 days;
    ERC20 public lmr;
    address public impl;
    /// The pledge for a collection.
    uint256 public stakeAmount;
    /// The pledge for stock, in hundredths of its price.
    uint256 public stakeRatio;
    mapping(address => CollectionDetail) public collectionDetails;
    mapping(bytes32 => address) public symbolToCollection;
    mapping(address => address) private collectionOf;
    mapping(address => address) private merchantOf;
    address[] private collections;
    string private baseURI;

    error DuplicateCreate(address);
    error DuplicateSymbol(string);
    error InvalidSymbolOrNameLength();
    error NotReachExpireTime();
    error SymbolContainsInvalidCharacters();
    error ZeroStakeAmount();

    event AddStageMaxCount(address owner, address collection, uint256 stage, uint256 count);
    event AddStageRecord(address owner, address collection, string name, uint256 price, uint256 stage);
    event CreateCollection(address collection, address owner, uint256 stakeAmount, uint256 expireTime, string name, string symbol);
    event StageMint(address collection, address receipt, uint256 stage, uint256 tokenId, uint256 costAmount);

    modifier onlyMerchant(address collection) {
        require(merchantOf[collection] == msg.sender, "caller does not own the collection");
        _;
    }

    function init(ERC20 lmr_, address impl_, uint256 amount, uint256 ratio, string calldata uri) external {
        claim();
        (lmr, impl, stakeAmount, stakeRatio, baseURI) = (lmr_, impl_, amount, ratio, uri);
    }

    function createCollection(string memory name, string memory symbol) external {
        if (collectionOf[msg.sender] != address(0)) revert DuplicateCreate(msg.sender);
        checkNames(bytes(name), bytes(symbol));
        if (symbolToCollection[keccak256(bytes(symbol))] != address(0)) revert DuplicateSymbol(symbol);
        lmr.transferFrom(msg.sender, address(this), stakeAmount);

        address collection = cloneImpl();
        Collection(collection).init(name, symbol, baseURI);
        uint256 expireTime = block.timestamp + StakeRange;
        collectionDetails[collection] = CollectionDetail(collection, stakeAmount, expireTime, symbol, name);
        symbolToCollection[keccak256(bytes(symbol))] = collection;
        collectionOf[msg.sender] = collection;
        merchantOf[collection] = msg.sender;
        collections.push(collection);
        emit CreateCollection(collection, msg.sender, stakeAmount, expireTime, name, symbol);
    }

    function addStageRecord(string calldata name, address collection, uint256 price) external onlyMerchant(collection) {
        emit AddStageRecord(msg.sender, collection, name, price, Collection(collection).addStage(name, price));
    }

    function stakeStage(address collection, uint256 stage, uint256 amount) external onlyMerchant(collection) {
        if (amount == 0) revert ZeroStakeAmount();
        uint256 pledge = (Collection(collection).addStock(stage, amount) * amount * stakeRatio) / 100;
        lmr.transferFrom(msg.sender, address(this), pledge);
        collectionDetails[collection].stakeAmount += pledge;
        emit AddStageMaxCount(msg.sender, collection, stage, amount);
    }

    function mint(address collection, uint256 stage) external {
        require(merchantOf[collection] != address(0), "unknown collection");
        (uint256 tokenId, uint256 price) = Collection(collection).mint(msg.sender, stage);
        lmr.transferFrom(msg.sender, merchantOf[collection], price);
        emit StageMint(collection, msg.sender, stage, tokenId, price);
    }

    function unstake() external {
        CollectionDetail storage detail = collectionDetails[collectionOf[msg.sender]];
        uint256 amount = detail.stakeAmount;
        if (amount == 0) revert ZeroStakeAmount();
        if (block.timestamp < detail.expireTime) revert NotReachExpireTime();
        detail.stakeAmount = 0;
        lmr.transfer(msg.sender, amount);
    }

    function ownerToCollection(address merchant) external view returns (address, uint256, uint256, string memory, string memory) {
        CollectionDetail storage detail = collectionDetails[collectionOf[merchant]];
        return (detail.collection, detail.stakeAmount, detail.expireTime, detail.symbol, detail.name);
    }

    /// Empty for an address that is none of this factory's collections.
    function queryDetailByCollectionAddress(address collection) external view returns (CollectionDetail memory) {
        return collectionDetails[collection];
    }

    function queryCollectionLength() external view returns (uint256) {
        return collections.length;
    }

    function queryCollectionByIndex(uint256 index) external view returns (address) {
        return collections[index];
    }

    function checkNames(bytes memory name, bytes memory symbol) private pure {
        if (name.length < 3 || name.length > 40 || symbol.length < 3 || symbol.length > 10) revert InvalidSymbolOrNameLength();
        for (uint256 i = 0; i < symbol.length; i++) {
            bytes1 c = symbol[i];
            bool plain = c == "_" || (c >= "0" && c <= "9") || (c >= "a" && c <= "z") || (c >= "A" && c <= "Z");
            if (!plain) revert SymbolContainsInvalidCharacters();
        }
    }

    /// A minimal proxy after EIP-1167.
    function cloneImpl() private returns (address clone) {
        bytes memory code = abi.encodePacked(hex"3d602d80600a3d3981f3363d3d373d3d3d363d73", impl, hex"5af43d82803e903d91602b57fd5bf3");
        assembly {
            clone := create(0, add(code, 32), mload(code))
        }
    }
}
