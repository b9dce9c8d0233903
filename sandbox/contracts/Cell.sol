// SPDX-License-Identifier: MIT
pragma solidity ^0.8.20;

import "ERC20.sol";
import "Vouchers.sol";

/// The service NFTs of the official packages. Each purchase earns points, which buy further ones.
contract Cell is Vouchers {
    struct StageRecord {
        uint256 maxCount;
        uint256 currentCount;
        uint256 costPoint;
        uint256 incPoint;
        bool valid;
    }

    mapping(uint256 => StageRecord) public stageRecords;
    mapping(address => uint256) public pointRecords;
    mapping(address => bool) public proxyers;

    event AddProxyer(address proxyer);
    event AddStageRecord(address user, uint256 stage, uint256 maxCount, uint256 costPoint, uint256 incPoint, bool valid);
    event UpdateStageRecordMaxCount(uint256 stage, uint256 maxCount);
    event UpdateStageRecordValid(uint256 stage, bool valid);

    modifier onlyProxyer() {
        require(proxyers[msg.sender], "caller is not a proxyer");
        _;
    }

    function init(string calldata initURI, address proxyer) external {
        claim();
        (name, symbol, baseURI) = ("Lumacor Cell", "CELL", initURI);
        addProxyer(proxyer);
    }

    function addProxyer(address proxyer) public onlyOwner {
        proxyers[proxyer] = true;
        emit AddProxyer(proxyer);
    }

    function addStageRecord(uint256 stage, uint256 maxCount, uint256 costPoint, uint256 incPoint) external onlyOwner {
        require(stageRecords[stage].maxCount == 0, "stage exists");
        stageRecords[stage] = StageRecord(maxCount, 0, costPoint, incPoint, true);
        emit AddStageRecord(msg.sender, stage, maxCount, costPoint, incPoint, true);
    }

    function updateStageRecordMaxCount(uint256 stage, uint256 maxCount) external onlyOwner {
        stageRecords[stage].maxCount = maxCount;
        emit UpdateStageRecordMaxCount(stage, maxCount);
    }

    function updateStageRecordValid(uint256 stage, bool valid) external onlyOwner {
        stageRecords[stage].valid = valid;
        emit UpdateStageRecordValid(stage, valid);
    }

    function mint(address receiver, uint256 stage) external onlyProxyer {
        pointRecords[receiver] += take(receiver, stage).incPoint;
    }

    function mintWithPoints(address receiver, uint256 stage) external onlyProxyer {
        uint256 cost = take(receiver, stage).costPoint;
        require(pointRecords[receiver] >= cost, "not enough points");
        pointRecords[receiver] -= cost;
    }

    function take(address receiver, uint256 stage) private returns (StageRecord storage record) {
        record = stageRecords[stage];
        require(record.valid, "stage is not on sale");
        require(record.currentCount++ < record.maxCount, "sold out");
        issue(receiver, stage);
    }
}

/// Sells the service NFTs for LMR, which goes to its owner.
contract CellProxy is Owned {
    Cell private cell;
    ERC20 private lmr;
    mapping(uint256 => uint256) private prices;

    /// The prices are those of the stages from 1 on.
    function init(Cell cell_, ERC20 lmr_, uint256[] calldata prices_) external {
        claim();
        (cell, lmr) = (cell_, lmr_);
        for (uint256 i = 0; i < prices_.length; i++) prices[i + 1] = prices_[i];
    }

    function priceOf(uint256 stage) public view returns (uint256 price) {
        price = prices[stage];
        require(price > 0, "stage is not on sale");
    }

    function mint(uint256 stage) external {
        lmr.transferFrom(msg.sender, owner, priceOf(stage));
        cell.mint(msg.sender, stage);
    }

    function mintWithPoints(uint256 stage) external {
        cell.mintWithPoints(msg.sender, stage);
    }
}
